using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// Lobs bombs to where the Rarozira will be: one just short of it, and others around that place. Each leaves a little later after the one
/// before.
/// </summary>
public class RaadBossPowerProjectileAttackScript : RaadBossPowerAttack, IConfigurationReceiver
{
    private const float GlowTime = 0.08f; // seconds before each bomb
    private const float SoundTime = 0.5f; // seconds before it lands
    private const float AdjustDistance = 300;

    /// <summary>From the charge to where its bombs begin, and how far aside they may.</summary>
    public Vector3 spawnOffset;
    public Vector2 spawnRandomOffset;

    [Carries(typeof(BossBombScript))] public Template projectileTemplate = null!;

    /// <summary>How hard it falls, in world units per s²: the harder, the higher it flies.</summary>
    public float projectileGravity = ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_G;

    /// <summary>Seconds of each flight; 0 leaves it to the bomb.</summary>
    public float projectileTime;

    /// <summary>After the first.</summary>
    public int extraBombs;

    /// <summary>From where the first lands.</summary>
    public float extraBombsDistance = 150;

    /// <summary>So far short of her the first one lands.</summary>
    public float offsetFromTarget = 100;

    public float minDistanceFromBoss = 250;

    /// <summary>From where she stands when the bomb is thrown: what kills at one blow must leave her a way out.</summary>
    public float minDistanceFromTarget;

    /// <summary>The gap before the second bomb, in seconds. Each further one is longer by as much.</summary>
    public float delayBetweenBombs = 0.2f;

    /// <summary>Where a bomb begins.</summary>
    public ParticleConfigurationAsset? glowParticle;

    /// <summary>Whom the bombs strike: if content names nobody, the enemies of the charge.</summary>
    [NameOf("player")] public List<string> enemyPlayers = [];

    [NameOf("sound")] public string soundNameProjectileTravel = "RaadBossPowerProjectileTravelSound";

    protected readonly Damage damage = new();

    private readonly AttackTarget attackTarget = new();
    private readonly Action playTravelSound;
    private TargetableBehaviour targetable = null!; // these from its creation on
    private IAudiable soundProjectileTravel = null!;
    private RaadBossScript? boss;
    private int fireRoutine;

    public RaadBossPowerProjectileAttackScript() => playTravelSound = () => soundProjectileTravel.Play(Transform);

    private Vector2 Place => Transform.Position.ToVector2();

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

    public virtual void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, damage, null);
        projectileTime = configuration.GetFloat("projectileTime", projectileTime);
        extraBombs = configuration.GetInt("extraBombs", extraBombs);
        extraBombsDistance = configuration.GetFloat("extraBombsDistance", extraBombsDistance);
        offsetFromTarget = configuration.GetFloat("offsetFromTarget", offsetFromTarget);
        minDistanceFromBoss = configuration.GetFloat("minDistanceFromBoss", minDistanceFromBoss);
        minDistanceFromTarget = configuration.GetFloat("minDistanceFromTarget", minDistanceFromTarget);
    }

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

    /// <summary>On walkable ground, and not too near to the boss: rather before him than behind him.</summary>
    private Vector2 PreprocessDestination(Vector2 point)
    {
        var place = NavMesh2dUtils.AdjustsPositionToWorld(point, AdjustDistance, NavMeshAreaMasks.Walkable);
        var centre = GetBossPlace();
        if (!IsTooNear(place, centre, minDistanceFromBoss)) return place;
        var way = place == centre ? Vector2.UnitY : Vector2.Normalize(place - centre);
        return centre + (way.Y >= 0 ? -way : way) * minDistanceFromBoss;
    }

    /// <summary>Farther out, by as much as it was too near: else they would all lie in one ring around her.</summary>
    private Vector2 KeepClearOfTarget(Vector2 place)
    {
        attackTarget.Update();
        var her = attackTarget.GetGroundTargetPosition().ToVector2();
        if (!IsTooNear(place, her, minDistanceFromTarget)) return place;
        var way = (place - her).UndoGamePerspective();
        var distance = way.Length();
        way = distance == 0 ? Vector2.UnitX : way / distance;
        var aside = way.ApplyGamePerspective() * (2 * minDistanceFromTarget - distance);
        return IsTooNear(her + aside, GetBossPlace(), minDistanceFromBoss) ? her - aside : her + aside;
    }

    private Vector2 GetBossPlace()
    {
        if (boss == null) boss = SceneObject.FindFirst<RaadBossScript>();
        return boss == null ? Place : boss.Transform.Position.ToVector2();
    }

    private static bool IsTooNear(Vector2 place, Vector2 centre, float distance) => Utils.DistancePerspectiveSqr(place, centre) < distance * distance;
}
