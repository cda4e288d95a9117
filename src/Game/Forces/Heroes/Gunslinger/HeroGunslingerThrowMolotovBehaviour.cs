using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Throws a bottle at the nearest enemy and sets the ground there on fire. If nobody is in reach, it lands beside him. With upgrades, the
/// fire spreads, and he picks one of several mixtures.
/// </summary>
public sealed partial class HeroGunslingerThrowMolotovBehaviour : EventHeroPowerBehaviour
{
    private const float RingRadius = 80, SideOffset = 90; // radians
    private const int RingPoints = 10;

    [NameOf("text")] private const string NobodyNear = "REFUSED_NOBODY_NEAR";

    /// <summary>How much of the target's movement during the flight is taken into account, from 0 to 1.</summary>
    public float estimatedTimeFraction = 1;

    /// <summary>A projectile that flies in an arc, with a <see cref="HeroGunslingerBottleScript"/>.</summary>
    public Template molotovTemplate = null!;

    /// <summary>The same with other mixtures, in the order of <see cref="layerList"/>.</summary>
    public List<Template> extraProjectilesList = [];

    /// <summary>Where it leaves his hand when he looks to the right. The depth is the height.</summary>
    public Vector3 offset;

    // The bottles in his hand.
    public SceneObject layerMolotov = null!;
    public List<SceneObject> layerList = [];

    [Setting("molotov.damage?", Into = "Search")] private readonly AbilityAim aim = new();
    private readonly AttackTarget noTarget = new();
    [Setting("molotov.range", Into = "maxRange")] private readonly Range range = new();
    [Setting("molotov.damage?")] private readonly Damage projectileDamage = new() { rangeType = RangeType.Area };
    [Setting("molotov.areaEffect")] private GenericAreaDamageConfiguration areaDamageConfiguration;
    private readonly List<Vector2> pointListTemp = [];
    private World? world;
    private bool hasTarget;
    private Vector3 molotovPos; // where it lands without a target
    private int randomObjectIndex = -1; // the index of the mixture that he throws, if it isn't the normal one
    [Setting("molotov.special1Enabled", false)] private bool special1Enabled;
    [Setting("molotov.special2Enabled", false)] private bool special2Enabled;
    [Setting("molotov.hyper_combustion.expandRange")] private float fireExpandingExpandRange;
    [Setting("molotov.hyper_combustion.expandCooldown")] private float expandCooldown;
    [Setting("molotov.hyper_combustion.maxExpandings")] private int maxExpandings;

    private int Mixtures => special2Enabled ? Math.Min(layerList.Count, extraProjectilesList.Count) : 0;

    /// <summary>Only informs the player, who can throw it anyway.</summary>
    public override string Obstacle => IsPreparing || aim.Find(range) ? "" : NobodyNear;

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        if (targetable != null) aim.Init(targetable);
        if (layerList.Count != extraProjectilesList.Count)
            Log.Error($"{Object.Name}: layerList has {layerList.Count} bottles, extraProjectilesList {extraProjectilesList.Count}.", this);
    }

    protected override void StartPower()
    {
        base.StartPower();
        hasTarget = aim.Find(range);
        if (!hasTarget)
        {
            GetRandomPositionForMolotov();
            if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowRemark(molotovPos.ToVector2(), NobodyNear);
        }
        animator!.Sprite!.FlipX = (hasTarget ? aim.Target.GetTargetPosition() : molotovPos).X < Transform.Position.X;
        TakeBottle();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        aim.Target.Update();
    }

    /// <summary>The first free place on a ring around him; if there is none, his own.</summary>
    private void GetRandomPositionForMolotov()
    {
        var place = Transform.Position.ToVector2();
        if (world != null)
            world.FindValidPositionInCircle(place, RingRadius, RingPoints, pointListTemp, out place, animator!.Sprite!.FlipX ? -SideOffset : SideOffset);
        molotovPos = place.ToVector3();
    }

    private void TakeBottle()
    {
        randomObjectIndex = Mixtures > 0 ? Rng.Range(0, Mixtures) : -1;
        layerMolotov.SetActive(randomObjectIndex < 0);
        for (var i = 0; i < layerList.Count; i++) layerList[i].SetActive(i == randomObjectIndex);
    }

    protected override void Act()
    {
        var target = aim.Target.GetTarget();
        var isInAir = target != null && target.movementSpaceType == MovementSpaceType.Air;
        var bottle = PoolManager.Spawn(randomObjectIndex < 0 ? molotovTemplate : extraProjectilesList[randomObjectIndex]);
        if (bottle == null) return;
        var payload = bottle.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetable!.EnemyPlayers, null);
        payload.targetGround = !isInAir;
        var fire = bottle.Get<HeroGunslingerBottleScript>()!;
        fire.Configure(areaDamageConfiguration);
        fire.ConfigureSpread(fireExpandingExpandRange, expandCooldown, special1Enabled ? maxExpandings : 0);
        fire.SetShouldSpawnArea(!isInAir);

        var parabola = bottle.Get<ParabolaBehaviour>()!;
        var destination = hasTarget ? aim.Target.GetTargetEstimatedPosition(estimatedTimeFraction * parabola.t1) : molotovPos;
        if (!isInAir) destination.Z = 0;
        var hand = animator!.Sprite!.FlipX ? offset with { X = -offset.X } : offset;
        parabola.Fire(Transform.Position.ToVector2().ToVector3() + hand, destination, noTarget);
    }
}
