using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Hud;

namespace Quellmarch.Bosses;

/// <summary>
/// The body of the Peripherals' boss, a flying office: his health, his staff, his beams and the places that he uses.
/// <see cref="EnemyPeripheralBossAI"/> decides what he does with them.
/// </summary>
public sealed partial class EnemyPeripheralBossController : Component, MultipleTargetsProvider
{
    public EnemyPeripheralBossModel model = null!;

    /// <summary>If it isn't set, he says nothing.</summary>
    public UnitDialog? dialog;

    /// <summary>Where he flies when he isn't on a station.</summary>
    public SceneObject mainPositionReference = null!;

    /// <summary>The parent object of his stations.</summary>
    public SceneObject chargePositionsReference = null!;

    /// <summary>The parts that can be hit while he is flying.</summary>
    public SceneObject airTargets = null!;

    /// <summary>The parts that can be hit while he is on the ground.</summary>
    public SceneObject groundTargets = null!;

    /// <summary>Active while nobody can hit him: when he lands, takes off, or talks between two acts.</summary>
    public SceneObject? outOfReach;

    private readonly List<TargetableBehaviour> targetables = [];

    /// <summary>All parts of him share this health.</summary>
    [NotAuthored] public HealthBehaviour health = null!;

    /// <summary>Set by whoever shows the fight.</summary>
    public PeripheralBossFightView? BossFightView { get; set; }

    /// <summary>His enemies.</summary>
    public List<string> GetTargetTeams => targetables[0].EnemyPlayers;

    public List<TargetableBehaviour> GetMultipleTargets() => targetables;

    public void PrepareForLandingOrTakeOff() => EnableTargetables(MovementSpaceType.None);

    /// <summary>Only units that can reach that space can hit him.</summary>
    public void EnableTargetables(MovementSpaceType type)
    {
        airTargets.SetActive(type == MovementSpaceType.Air);
        groundTargets.SetActive(type == MovementSpaceType.Ground);
    }

    protected override void OnCreate()
    {
        health = GetInChildren<HealthBehaviour>(includeInactive: true)!;
        Object.GetAllInChildren(targetables, includeInactive: true);
        formation.ConfigureSlots(formationPositionsReference);
        blastPositionsReference = new PositionsReferenceGameObjectImpl(blastAttackPositionsReference, considerHeight: true);
    }

    // By now, everyone knows which player he belongs to.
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
        if (outOfReach != null) outOfReach.SetActive(!health.IsAlive() || !airTargets.ActiveSelf && !groundTargets.ActiveSelf);
        if (BossFightView != null) BossFightView.SetCurrentHealth(health.GetFactor());
    }

    protected override void OnLateFrame() => model.SetPosition(Transform.Shown.ToVector2());
}
