using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Throws a sheep. With an upgrade, his death throws one too.</summary>
public sealed partial class HeroSparasThrowSheepPowerBehaviour : EventHeroPowerBehaviour
{
    private const float ThrowSheepRadius = 60, PatrolRange = 25;
    private const int LandingPoints = 10;
    private const float SideOfView = 90; // radians; the points are shuffled, so the sheep can land on any side

    /// <summary>The sheep in the air: a projectile that flies in an arc, with a <see cref="ProjectileActivateObjectOnHit"/>.</summary>
    public Template sheepProjectileTemplate = null!;
    public Template sheepTemplate = null!;

    /// <summary>The effect that the sheep comes out of, with an <see cref="AnimationActivateObjectOnEnd"/>.</summary>
    public Template sheepSpawnEffect = null!;

    /// <summary>The z value is a height.</summary>
    public Vector3 startPositionOffset = new(0, 0, 50);

    /// <summary>The gravity, and the flight time in seconds.</summary>
    public float gravity = -900, throwTime = 0.7f;

    [NameOf("sound")] public string sheepAppearSoundName = "";

    private readonly List<Vector2> pointListTemp = [];
    private readonly Action<HealthBehaviour> onDeath;
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onLanded;
    private readonly AttackTarget nobody = new();
    private IAudiable sheepAppearSound = null!;
    private World? world;
    private Sprite? sprite;
    [Setting("sheepTimeToLive")] private float sheepTimeToLive;
    [Setting("specialSheepStunDuration")] private float specialSheepStunDuration = 1;
    [Setting("specialSheepStunChance")] private float specialSheepStunChance;
    [Setting("specialSheepStunEnabled", false)] private bool specialSheepStunEnabled;
    [Setting("specialSheepOnDeathEnabled", false)] private bool specialThrowSheepOnDeathEnabled;

    public HeroSparasThrowSheepPowerBehaviour()
    {
        onDeath = EventDeath;
        onLanded = ParabolaOnEventDestinationReached;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        sprite = GetInChildren<Sprite>();
        sheepAppearSound = new AudioHandlerSoundGroup(sheepAppearSoundName);
        health!.EventDeath.Add(onDeath);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        health!.EventDeath.Remove(onDeath);
    }

    protected override void Act() => StartThrowingSheep();

    private void EventDeath(HealthBehaviour hero)
    {
        if (specialThrowSheepOnDeathEnabled) StartThrowingSheep();
    }

    private void StartThrowingSheep()
    {
        var place = Transform.Position.ToVector2();
        pointListTemp.Clear();
        Utils.GetPointsInCircle(ThrowSheepRadius, LandingPoints, pointListTemp, sprite!.FlipX ? -SideOfView : SideOfView);
        pointListTemp.Shuffle();
        var destination = place;
        foreach (var point in pointListTemp)
        {
            if (world == null || !world.IsValidPosition(place + point)) continue;
            destination = place + point;
            break;
        }
        sprite.FlipX = destination.X < place.X;
        var sheep = SpawnUnit(destination);
        if (sheep != null) ThrowSheep(sheep, destination);
    }

    private SceneObject? SpawnUnit(Vector2 position)
    {
        var sheep = PoolManager.Spawn(sheepTemplate);
        if (sheep != null) sheep.Transform.Place(position.ToVector3());
        return sheep;
    }

    private void ThrowSheep(SceneObject sheep, Vector2 destination)
    {
        Prepare(sheep);
        SceneObject? thrown = PoolManager.Spawn(sheepProjectileTemplate), effect = PoolManager.Spawn(sheepSpawnEffect);
        if (thrown == null || effect == null) return;
        effect.Transform.Place(destination.ToVector3());
        effect.Get<AnimationActivateObjectOnEnd>()!.AddObjectToActivate(sheep);
        var carrier = thrown.Get<ProjectileActivateObjectOnHit>()!;
        carrier.UseProjectilePosition = false;
        carrier.AddObjectToActivate(effect);

        var from = Transform.Position.ToVector2().ToVector3();
        thrown.Transform.Place(from);
        var parabola = thrown.Get<ParabolaBehaviour>()!;
        (parabola.g, parabola.t1) = (gravity, throwTime);
        parabola.EventDestinationReached.Add(onLanded);
        parabola.Fire(from + startPositionOffset, destination.ToVector3(), nobody);
    }

    /// <summary>The sheep can't be hurt, and stays where it lands.</summary>
    private void Prepare(SceneObject sheep)
    {
        var targetable = sheep.GetTargetable()!;
        targetable.CanBeTarget = false;
        targetable.health!.Invulnerable = true;
        sheep.Get<UnitTimeToLiveBehaviour>()!.Init(sheepTimeToLive);
        var attack = sheep.Get<HeroSparasSheepRicochetRangeAttackBehaviour>()!;
        attack.LockModifiers();
        (attack.specialStunEnabled, attack.specialStunDuration, attack.specialStunChance) =
            (specialSheepStunEnabled, specialSheepStunDuration, specialSheepStunChance);
        sheep.AddComponentIfNotExist<PatrolZoneBaseActionBehaviour>();
        sheep.Get<ActionsBehaviour>()!.ReloadActions();
        sheep.Get<PatrolZoneBaseActionBehaviour>()!.SetPatrolZone(sheep, PatrolRange, Vector2.Zero);
    }

    private void ParabolaOnEventDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        projectile.EventDestinationReached.Remove(onLanded);
        sheepAppearSound.Play(projectile.Transform);
    }
}
