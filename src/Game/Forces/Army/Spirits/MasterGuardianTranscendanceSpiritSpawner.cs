using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>With this upgrade, the last master of a squad leaves a spirit when he dies.</summary>
public sealed partial class MasterGuardianTranscendanceSpiritSpawner : Component
{
    private const float VisionRange = 200, VisionSeconds = 1;
    private const float SpawnDelay = 0.1f;
    private const float AppearanceDelay = 0.966f, ParticleDelay = 0.7f;
    private const float PatrolRange = 80;

    public TargetableBehaviour targetable = null!;

    [Carries(typeof(DelayedObjectActivationWithParticle))] public Template delayedActivationTemplate = null!;
    public Template spiritSquadTemplate = null!;
    public Template armyVisionTemplate = null!;

    /// <summary>Announces the spirit. Without it, the spirit appears immediately.</summary>
    public ParticleConfigurationAsset? particleAsset;

    private readonly List<UnitScript> units = [];
    private readonly Action<HealthBehaviour> onDeath;
    private readonly Action<SquadBehaviour?, SquadBehaviour?> onChangeSquad;
    private SquadMemberBehaviour? squadMember;
    private SquadBehaviour? squad; // still needed after his death has removed him from the squad
    [Setting("spiritUpgrade.enabled?")] private bool enabledSpirit;

    public MasterGuardianTranscendanceSpiritSpawner()
    {
        onDeath = OnDeath;
        onChangeSquad = (_, joined) =>
        {
            if (joined != null) squad = joined;
        };
    }

    protected override void OnCreate()
    {
        squadMember = Get<SquadMemberBehaviour>();
        if (squadMember != null) squadMember.EventChangeSquad.Add(onChangeSquad);
        targetable.health!.EventDeath.Add(onDeath);
    }

    protected override void OnStart()
    {
        if (squadMember != null && squadMember.squad != null) squad = squadMember.squad;
    }

    protected override void OnDestroy()
    {
        if (squadMember != null) squadMember.EventChangeSquad.Remove(onChangeSquad);
        if (targetable != null && targetable.health != null) targetable.health.EventDeath.Remove(onDeath);
    }

    private void OnDeath(HealthBehaviour health)
    {
        if (!enabledSpirit || health.IsForcedKill || health.GetLastDamageData().instakill || squad == null || HasLivingComrades()) return;
        var place = Transform.Position.ToVector2();
        var vision = new PoolableGameObjectStructReference(
            Utils.CreateTemporaryVision(armyVisionTemplate, Players.PLAYER_0, VisionRange, place, VisionSeconds, fadeInTime: 0));
        var fallen = new PoolableStructReference<SquadBehaviour>(squad);
        // The call doesn't belong to any object, because the master is about to return to his pool.
        Work.Call(SpawnDelay, () =>
        {
            if (IsBack(fallen.Reference)) Utils.DestroyTemporaryVision(vision.Reference);
            else SpawnSpirit(place);
        });
    }

    private bool HasLivingComrades()
    {
        units.Clear();
        squad!.CollectUnits(units);
        return units.Exists(unit => unit.Object != Object && unit.Get<HealthBehaviour>() is { } health && health.IsAlive());
    }

    /// <summary>Whether the master has already been replaced.</summary>
    private static bool IsBack(SquadBehaviour? squad) => squad != null && squad.IsActiveAndEnabled
        && (squad.HasUnits() || squad.Get<ArmyUpgradeRespawnScript>() is { } respawn && respawn.Respawned);

    private void SpawnSpirit(Vector2 place)
    {
        var spawned = PoolManager.Spawn(spiritSquadTemplate);
        if (spawned == null) return;
        spawned.Transform.Place(place.ToVector3());
        var spirits = spawned.Get<SquadBehaviour>()!;
        spirits.maxUnits = 1;
        spirits.SpawnUnits();
        spirits.ForceRelocate(place);
        spirits.Init();
        var spirit = spirits.GetSquadUnit(0)!;
        spirit.Get<MasterGuardianTranscendanceSpiritScript>()!.Init();
        spirit.Get<UnitTimeToLiveBehaviour>()!.dismissSquadOnCompleted = true;
        var patrol = spirit.Get<PatrolZoneBaseActionBehaviour>();
        if (patrol == null) patrol = spirit.Add<PatrolZoneBaseActionBehaviour>();
        patrol.SetPatrolZone(spirit, PatrolRange, Vector2.Zero);
        spirit.Get<ActionsBehaviour>()!.ReloadActions();
        if (particleAsset != null) Announce(spirit, particleAsset);
    }

    private void Announce(SceneObject spirit, ParticleConfigurationAsset particle)
    {
        var delayed = PoolManager.Spawn(delayedActivationTemplate);
        if (delayed == null) return;
        var activation = delayed.Get<DelayedObjectActivationWithParticle>()!;
        activation.ConfigureActivationEffect(particle.configuration, ParticleDelay, onFloor: false);
        activation.DelayedActivation(spirit, AppearanceDelay, null);
    }
}
