using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// Launches bombs at where the Rarozira will be: the first one slightly in front of her, and others around that point. They follow each
/// other at increasing intervals.
/// </summary>
public partial class RaadBossPowerProjectileAttackScript : RaadBossPowerAttack
{
    private const float GlowTime = 0.08f; // seconds before each bomb
    private const float SoundTime = 0.5f; // seconds before it lands
    private const float AdjustDistance = 300;
    private const float RoomBeforeWall = 85; // from its middle, for its stones and half of a mark
    private const int Sides = 12; // where a bomb can fall instead

    /// <summary>From the charge to where its bombs start, and how far that point can vary.</summary>
    public Vector3 spawnOffset;
    public Vector2 spawnRandomOffset;

    [Carries(typeof(BossBombScript))] public Template projectileTemplate = null!;

    /// <summary>Gravity in world units per s². With a higher value, the bomb flies higher.</summary>
    public float projectileGravity = ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_G;

    /// <summary>The duration of each flight in seconds. With 0, the bomb uses its own.</summary>
    [Setting("projectileTime?")] public float projectileTime;

    /// <summary>The number of bombs after the first.</summary>
    [Setting("extraBombs?")] public int extraBombs;

    /// <summary>The distance from the first bomb's target.</summary>
    [Setting("extraBombsDistance?")] public float extraBombsDistance = 150;

    /// <summary>How far in front of her the first bomb lands.</summary>
    [Setting("offsetFromTarget?")] public float offsetFromTarget = 100;

    [Setting("minDistanceFromBoss?")] public float minDistanceFromBoss = 250;

    /// <summary>
    /// The distance from her position when the bomb is thrown, and from where she is going. Bombs that can kill with a single hit must leave her a way out.
    /// </summary>
    [Setting("minDistanceFromTarget?")] public float minDistanceFromTarget;

    /// <summary>Seconds between the first and the second bomb. Each further interval is longer by the same amount.</summary>
    public float delayBetweenBombs = 0.2f;

    /// <summary>The glow where a bomb starts.</summary>
    public ParticleConfigurationAsset? glowParticle;

    /// <summary>While it stands, all bombs land in front of it: nobody could see a mark behind it.</summary>
    public RaadBossWallScript? wall;

    /// <summary>The players that the bombs hit. If content doesn't set any, they are the enemies of the charge.</summary>
    [NameOf("player")] public List<string> enemyPlayers = [];

    [NameOf("sound")] public string soundNameProjectileTravel = "RaadBossPowerProjectileTravelSound";

    [Setting("damage?")] protected readonly Damage damage = new();

    private readonly AttackTarget attackTarget = new();
    private readonly Action playTravelSound;
    private TargetableBehaviour targetable = null!;
    private IAudiable soundProjectileTravel = null!;
    private RaadBossScript? boss;
    private int fireRoutine;

    public RaadBossPowerProjectileAttackScript() => playTravelSound = () => soundProjectileTravel.Play(Transform);

    private Vector2 Place => Transform.Position.ToVector2();

    private float WallFront => wall!.Transform.Position.Y - RoomBeforeWall;

    public override void DoAttack()
    {
        attackTarget.SetTarget(RaadBossStage.FindRarozira());
        if (!attackTarget.HasTarget())
        {
            EventDoAttackCompleted.Raise(this);
            return;
        }
        var predicted = attackTarget.GetTargetEstimatedPosition(projectileTime).ToVector2();
        var way = predicted - Place;
        if (way != Vector2.Zero) way = Vector2.Normalize(way);
        fireRoutine = Work.Start(this, Fire(PreprocessDestination(predicted - way * offsetFromTarget)));
    }

    public override void OnStartLoading() { }
    public override void OnStopLoading() { }
    public override void DestroyPower() => Work.Cancel(fireRoutine);
    public override float GetAttackDuration() => (delayBetweenBombs + GlowTime) * extraBombs + GlowTime;
    public override void SetHidden(bool hidden) { }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        soundProjectileTravel = new AudioHandlerSoundGroup(soundNameProjectileTravel);
    }

    protected virtual List<string> GetEnemyPlayers() => enemyPlayers.Count > 0 ? enemyPlayers : targetable.EnemyPlayers;

    protected virtual void ConfigureProjectile(SceneObject bomb)
    {
        var flight = bomb.Get<ParabolaBehaviour>()!;
        flight.g = projectileGravity;
        if (projectileTime > 0) flight.t1 = projectileTime;
    }

    private IEnumerator<Wait> Fire(Vector2 destination)
    {
        var origin = Glow();
        yield return Wait.Seconds(GlowTime);
        SpawnBomb(origin, destination);
        for (var i = 1; i <= extraBombs; i++)
        {
            yield return Wait.Seconds(delayBetweenBombs * i - GlowTime);
            var extra = PreprocessDestination(destination + Rng.InUnitCircle().ApplyGamePerspective() * extraBombsDistance);
            origin = Glow();
            yield return Wait.Seconds(GlowTime);
            SpawnBomb(origin, extra);
        }
        EventDoAttackCompleted.Raise(this);
    }

    private Vector3 Glow()
    {
        var aside = spawnRandomOffset * new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
        var origin = (Place + aside).ToVector3() + spawnOffset;
        if (glowParticle != null) ParticleSystem.Instance.Spawn(Object, origin, -Vector3.UnitY, glowParticle);
        return origin;
    }

    private void SpawnBomb(Vector3 origin, Vector2 destination)
    {
        var bomb = PoolManager.Spawn(projectileTemplate);
        if (bomb == null) return;
        ConfigureProjectile(bomb);
        bomb.Get<BossBombScript>()!.Fire(Object, origin, KeepClearOfTarget(destination).ToVector3(), damage, GetEnemyPlayers());
        Work.Call(this, Math.Max(0, projectileTime - SoundTime), playTravelSound);
    }

    /// <summary>Moves the point to walkable ground. If it is too close to the boss, it is moved away from him, preferably in front of him.</summary>
    private Vector2 PreprocessDestination(Vector2 point)
    {
        if (IsBehindWall(point)) point.Y = 2 * WallFront - point.Y;
        var place = NavMesh2dUtils.AdjustsPositionToWorld(point, AdjustDistance, NavMeshAreaMasks.Walkable);
        var centre = GetBossPlace();
        if (!IsTooNear(place, centre, minDistanceFromBoss)) return place;
        var way = place == centre ? Vector2.UnitY : Vector2.Normalize(place - centre);
        return centre + (way.Y >= 0 ? -way : way) * minDistanceFromBoss;
    }

    /// <summary>
    /// Moves points that are too close to her or her way outward, by as much as they were too close, or to the next side with room for them.
    /// Otherwise all of them would end up on a ring around her.
    /// </summary>
    private Vector2 KeepClearOfTarget(Vector2 place)
    {
        attackTarget.Update();
        var her = FindNearestOnHerWay(place);
        if (!IsTooNear(place, her, minDistanceFromTarget)) return place;
        var way = (place - her).UndoGamePerspective();
        var distance = way.Length();
        way = (distance < 1 ? Vector2.UnitX : way / distance) * (2 * minDistanceFromTarget - distance);
        for (var side = 0; side < Sides; side++)
            if (her + way.Rotate(side * MathF.Tau / Sides).ApplyGamePerspective() is var found && IsFree(found)) return found;
        return her + way.ApplyGamePerspective();
    }

    private bool IsFree(Vector2 place) => !IsTooNear(place, FindNearestOnHerWay(place), minDistanceFromTarget)
        && !IsTooNear(place, GetBossPlace(), minDistanceFromBoss) && !IsBehindWall(place) && SceneGround.Current.Contains(place, NavMeshAreaMasks.Walkable);

    /// <summary>She is slow: an order from before the bomb must not lead her below it.</summary>
    private Vector2 FindNearestOnHerWay(Vector2 place) => attackTarget.GetTarget()?.Get<NavMovementPathImplementation>() is { } legs
        ? legs.FindNearestOnWay(place) : attackTarget.GetGroundTargetPosition().ToVector2();

    private bool IsBehindWall(Vector2 place) => wall is { Exists: true, IsStanding: true } && place.Y > WallFront;

    private Vector2 GetBossPlace()
    {
        if (boss == null) boss = SceneObject.FindFirst<RaadBossScript>();
        return boss == null ? Place : boss.Transform.Position.ToVector2();
    }

    private static bool IsTooNear(Vector2 place, Vector2 centre, float distance) => Utils.DistancePerspectiveSqr(place, centre) < distance * distance;
}
