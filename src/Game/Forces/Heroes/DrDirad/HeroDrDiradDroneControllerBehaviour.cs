using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Throws capsules that drones hatch from, and keeps the drones around him. They change with his mood, and are destroyed when he dies.
/// </summary>
public partial class HeroDrDiradDroneControllerBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    private const float BetweenDrones = 0.5f;
    private const float CapsuleGravity = -900;
    private const float CapsuleTime = 0.6f;

    private static readonly AttackTarget noTarget = new();

    public Template droneTemplate = null!;

    /// <summary>Carries a drone to its place.</summary>
    public Template droneFakeProjectileTemplate = null!;

    // Relative to him when he looks to the right. The z value is a height.
    public Vector3 droneSpawnStartOffset;
    public Vector3 droneSpawnFinalOffset;
    public float randomLaunchRange = 60;
    public HeroDrDiradTransformationBehaviour transformationScript = null!;
    [NameOf("sound")] public string soundSpawnName = "";

    private readonly List<SceneObject> activeDrones = []; // oldest first
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onLanded;
    private readonly Action<HealthBehaviour> onDroneDeath, onDeath;
    private readonly Action<UnitTimeToLiveBehaviour> onTimeOver;
    private readonly Action<SceneObject> forget, onRecall;
    private readonly Action<bool> onChangedMood;
    private AudioHandlerSoundGroup soundSpawn = null!;
    private World? world;
    private RecallActionScript? recall;
    private SquadMemberBehaviour? squadMember;
    [Setting("special_drones?.duration")] private float droneDuration = 5;
    [Setting("special_drones?.dronesPerSpawn?")] private int dronesPerSpawn = 1;
    [Setting("special_drones?.maxDronCount?")] private int maxDronCount = 12;
    [Setting("special_drones?.patrolRange")] private float patrolRange = 80;
    [Setting("special_drones?.cooldownHappy")] private float cooldownHappy;
    [Setting("special_drones?.cooldownSad")] private float cooldownSad;
    [Setting("special_drones?.power2SpecialPrototype.enabled?")] private bool specialPrototypeEnabled;
    private bool specialHyperchargeEnabled, specialTwoDronesEnabled;
    [Setting("special_drones?.power2SpecialPrototype.chance")] private float prototypeChance;

    public HeroDrDiradDroneControllerBehaviour()
    {
        onLanded = OnLanded;
        onDroneDeath = OnDroneDeath;
        onTimeOver = static drone => drone.Get<HealthBehaviour>()!.ForceKill();
        forget = drone => activeDrones.Remove(drone);
        onDeath = _ => DestroyAllDrones();
        onRecall = _ => DestroyAllDrones();
        onChangedMood = happy => cooldown.total = happy ? cooldownHappy : cooldownSad;
    }

    private bool IsMirrored => animator!.Sprite!.FlipX;

    /// <summary>True if he is on the field and alive.</summary>
    private bool CanHaveDrones => IsActiveAndEnabled && targetable!.IsActiveAndEnabled && targetable.IsAlive()
        && squadMember != null && squadMember.squad is HeroSquadBehaviour { inRecallState: false };

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => maxDronCount >= activeDrones.Count + dronesPerSpawn;

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        soundSpawn.Play(Transform);
        for (var i = 0; i < dronesPerSpawn; i++)
        {
            PerformAbility();
            if (specialTwoDronesEnabled && maxDronCount >= activeDrones.Count + 2) PerformAbility();
            yield return Wait.Seconds(BetweenDrones);
        }
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        DestroyAllDrones();
        animator!.Sprite!.FlipX = false;
    }

    /// <summary>Adapts the drones to his mood. Overcharged ones keep their own.</summary>
    public void TransformDrones()
    {
        foreach (var drone in activeDrones) TransformDrone(drone.Get<HeroDrDiradDroneBehaviour>()!);
    }

    public bool HasDroneToOvercharge() => GetValidDroneToOvercharge() != null;

    /// <summary>Overcharges the oldest drone that isn't overcharged yet.</summary>
    public void OverchargeDrone()
    {
        var drone = GetValidDroneToOvercharge();
        if (drone != null) drone.Overcharge(specialHyperchargeEnabled);
    }

    /// <summary>Each drone removes itself from the list.</summary>
    public void DestroyAllDrones()
    {
        for (var i = activeDrones.Count - 1; i >= 0; i--) activeDrones[i].Get<HealthBehaviour>()!.ForceKill();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (!configuration.HasValue("special_drones")) return;
        cooldown.total = cooldownHappy;
        cooldown.Reset();
        var overcharge = configuration.GetConfiguration("special_overcharge");
        specialHyperchargeEnabled = overcharge.GetConfiguration("power1SpecialHypercharged").GetBool("enabled", specialHyperchargeEnabled);
        specialTwoDronesEnabled = overcharge.GetConfiguration("power1SpecialTwoDrones").GetBool("enabled", specialTwoDronesEnabled);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        squadMember = Get<SquadMemberBehaviour>();
        soundSpawn = new AudioHandlerSoundGroup(soundSpawnName);
        transformationScript.eventChangedMood.Add(onChangedMood);
        health!.EventDeath.Add(onDeath);
        recall = Get<RecallActionScript>();
        if (recall != null) recall.EventOnRecall.Add(onRecall);
    }

    protected override void OnDestroy()
    {
        transformationScript.eventChangedMood.Remove(onChangedMood);
        if (health != null) health.EventDeath.Remove(onDeath);
        if (recall != null) recall.EventOnRecall.Remove(onRecall);
        base.OnDestroy();
    }

    private void PerformAbility()
    {
        var capsule = PoolManager.Spawn(droneFakeProjectileTemplate);
        if (capsule == null) return;
        var offset = IsMirrored ? droneSpawnStartOffset with { X = -droneSpawnStartOffset.X } : droneSpawnStartOffset;
        var flight = capsule.Get<ParabolaBehaviour>()!;
        (flight.g, flight.t1) = (CapsuleGravity, CapsuleTime);
        flight.EventDestinationReached.Add(onLanded);
        flight.Fire(targetable!.GetPosition().ToVector3() + offset, GetDroneDestination(), noTarget);
    }

    /// <summary>In front of him if there is ground.</summary>
    private Vector3 GetDroneDestination()
    {
        var place = targetable!.GetPosition();
        var landing = place + new Vector2(
            (IsMirrored ? -droneSpawnFinalOffset.X : droneSpawnFinalOffset.X) + Rng.Range(-randomLaunchRange, randomLaunchRange),
            droneSpawnFinalOffset.Y + Rng.Range(-randomLaunchRange, randomLaunchRange));
        var isFree = world == null || world.IsValidPosition(landing);
        return new Vector3(isFree ? landing : place, droneSpawnFinalOffset.Z);
    }

    private void OnLanded(ProjectileBaseScript capsule, TargetableBehaviour? target)
    {
        capsule.EventDestinationReached.Remove(onLanded);
        if (CanHaveDrones) ActivateDrone(capsule.GetGroundPosition().ToVector2());
    }

    private void ActivateDrone(Vector2 position)
    {
        var drone = PoolManager.Spawn(droneTemplate);
        if (drone == null) return;
        drone.Transform.Place(position.ToVector3());
        drone.Get<PatrolZoneBaseActionBehaviour>()!.SetPatrolZone(Object, patrolRange, Vector2.Zero);
        // It has to be enabled while the actions are reloaded, otherwise it would be missing when the drone is overcharged later.
        var timeToLive = drone.Get<UnitTimeToLiveBehaviour>()!;
        timeToLive.Init(droneDuration);
        timeToLive.EventDestroyed.Add(onTimeOver);
        drone.Get<ActionsBehaviour>()!.ReloadActions();
        timeToLive.Enabled = false;

        drone.Get<HealthBehaviour>()!.EventDeath.Add(onDroneDeath);
        drone.Get<HeroDrDiradDroneOverchargeSuicideBehaviour>()!.suicideAction.Add(forget);
        activeDrones.Add(drone);
        var behaviour = drone.Get<HeroDrDiradDroneBehaviour>()!;
        TransformDrone(behaviour);
        if (specialPrototypeEnabled && Rng.Range(1f, 100f) <= prototypeChance) behaviour.SetPrototype();
        drone.Get<HeroDrDiradDroneSpawnBehaviour>()!.Deploy(transformationScript.IsHappy());
    }

    private void OnDroneDeath(HealthBehaviour drone)
    {
        drone.EventDeath.Remove(onDroneDeath);
        activeDrones.Remove(drone.Object);
    }

    private void TransformDrone(HeroDrDiradDroneBehaviour drone)
    {
        if (transformationScript.IsHappy()) drone.SetHappy();
        else drone.SetSad();
    }

    private HeroDrDiradDroneBehaviour? GetValidDroneToOvercharge()
    {
        foreach (var drone in activeDrones)
            if (drone.Get<HeroDrDiradDroneBehaviour>()! is var behaviour && !behaviour.IsOvercharged()) return behaviour;
        return null;
    }
}
