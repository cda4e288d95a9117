using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// The body of the Peripherals' boss, a flying office: his health, his staff, his beams and the places that he uses. What he does with
/// them is decided by <see cref="EnemyPeripheralBossAI"/>.
/// </summary>
public sealed partial class EnemyPeripheralBossController : Component, MultipleTargetsProvider, IConfigurationReceiver
{
    public EnemyPeripheralBossModel model = null!;

    /// <summary>Without it he says nothing.</summary>
    public UnitDialog? dialog;

    /// <summary>Where he flies between his landings.</summary>
    public SceneObject mainPositionReference = null!;

    /// <summary>His stations.</summary>
    public SceneObject chargePositionsReference = null!;

    /// <summary>With what can be hit while he flies.</summary>
    public SceneObject airTargets = null!;

    /// <summary>With what can be hit while he stands.</summary>
    public SceneObject groundTargets = null!;

    private readonly List<TargetableBehaviour> targetables = [];

    /// <summary>All parts of him share it.</summary>
    [NotAuthored] public HealthBehaviour health = null!; // from his creation on

    /// <summary>From whoever shows the fight.</summary>
    public PeripheralBossFightView? BossFightView { get; set; }

    /// <summary>His enemies.</summary>
    public List<string> GetTargetTeams => targetables[0].EnemyPlayers;

    public List<TargetableBehaviour> GetMultipleTargets() => targetables;

    public void PrepareForLandingOrTakeOff() => EnableTargetables(MovementSpaceType.None);

    /// <summary>Only who reaches that space can hit him.</summary>
    public void EnableTargetables(MovementSpaceType type)
    {
        airTargets.SetActive(type == MovementSpaceType.Air);
        groundTargets.SetActive(type == MovementSpaceType.Ground);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, beamDamage, null, "beamDamage");
        ConfigurationUtils.ConfigureDamage(configuration, blastDamage, blastAttack.searcherParameters, "blastDamage");
    }

    protected override void OnCreate()
    {
        health = GetInChildren<HealthBehaviour>(includeInactive: true)!;
        Object.GetAllInChildren(targetables, includeInactive: true);
        formation.ConfigureSlots(formationPositionsReference);
        blastPositionsReference = new PositionsReferenceGameObjectImpl(blastAttackPositionsReference, considerHeight: true);
    }

    // By now everybody knows whose he is.
    protected override void OnStart()
    {
        foreach (var attack in (ReadOnlySpan<CustomAttack>)[sacrificeMinionsAttack, blastAttack])
        {
            attack.searcherParameters._targetPlayersFlags = Players.GetPlayerFlags(GetTargetTeams);
            attack.Init(new ClosestTargetSearcher(), Transform);
        }
        EnableTargetables(MovementSpaceType.Air);
    }

    protected override void OnPhysicsStep()
    {
        sacrificeMinionsAttack.Update(Time.Delta);
        blastAttack.Update(Time.Delta);
        minions.RemoveUnreferenced();
        crawlers.RemoveUnreferenced();
        if (BossFightView != null) BossFightView.SetCurrentHealth(health.GetFactor());
    }

    protected override void OnLateFrame() => model.SetPosition(Transform.Shown.ToVector2());
}
