using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

// The effect of its lightning, and what each level adds to it.
[Setting("range?.reload?", Into = "cooldown")]
public partial class PowerProximityBollardActionBehaviour
{
    private const float LatestSpark = 0.2f; // seconds

    [NameOf("clip")] public string enemyHitAnimationName = "power_proximity_bollard_shock";
    [NameOf("sound")] public string electricSoundName = "";

    /// <summary>The children are the places around the bollard where sparks burst.</summary>
    public SceneObject electricExplosionPositionsParent = null!;

    /// <summary>The look of a spark.</summary>
    public ProjectileHitConfiguration hitConfiguration = new();

    [Setting("damage?")] private readonly Damage damage = new();
    private readonly List<Vector3> explosionPositions = [];
    private readonly List<TargetableBehaviour> targetList = [];
    private AudioHandlerSoundGroup electricSound = null!;
    private Clip enemyHitClip = null!;
    private EffectsController? effectsController;
    private Configuration? upgradeDamageConfiguration;
    private float currentDamageMultiplier = 1;

    public Configuration? GetUpgradeDamageConfiguration() => upgradeDamageConfiguration;

    /// <summary>Levels start at 1. Setting the same level twice has no effect.</summary>
    public void SetDamageLevel(int currentLevel)
    {
        if (upgradeDamageConfiguration == null) return;
        var multiplier = upgradeDamageConfiguration.GetFloatFromArray("damageMultiplier", currentLevel - 1);
        damage.minDamage *= multiplier / currentDamageMultiplier;
        damage.maxDamage *= multiplier / currentDamageMultiplier;
        currentDamageMultiplier = multiplier;
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        upgradeDamageConfiguration = configuration.GetConfiguration("upgradeDamage");
        currentDamageMultiplier = 1;
    }

    private void PrepareDischarge()
    {
        enemyHitClip = SpriteCache.Instance.GetAnimation(enemyHitAnimationName);
        electricSound = new AudioHandlerSoundGroup(electricSoundName);
        var marks = electricExplosionPositionsParent.Transform;
        for (var i = 0; i < marks.ChildCount; i++) explosionPositions.Add(marks.Child(i).LocalPosition);
        electricExplosionPositionsParent.Destroy();
    }

    private void Discharge()
    {
        if (effectsController == null && UniqueGameObjects.GetWorld() is { } world) effectsController = world.EffectsController;
        Utils.CollectTargetsInArea(targetable.EnemyPlayers, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(),
            range = damage.areaDamageRange,
            targets = targetList,
            movementSpaceType = searcherParams.movementTargetType,
            targetType = searcherParams.targetType,
        });
        foreach (var target in targetList)
        {
            ShowShock(target); // comes first, because the target may be gone afterward
            Utils.DoDirectDamage(Object, target.GetTargetPoint3d(), new DamageParameter { target = target, damage = damage });
        }
        targetList.Clear();
        electricSound.Play(Transform);
        foreach (var offset in explosionPositions) Spark(Transform.Position + offset);
    }

    private void ShowShock(TargetableBehaviour target)
    {
        var shock = effectsController == null ? null : effectsController.CreateGenericParticle();
        if (shock == null) return;
        shock.Transform.Place(target.GetTargetPoint().ToVector3());
        shock.Get<LayerBehaviour>()!.SetLayer(Layer.LayerName.Bullets);
        shock.PlayAnimation(enemyHitClip);
    }

    private void Spark(Vector3 place)
    {
        if (hitConfiguration.hitTemplate == null) return;
        var spark = PoolManager.Spawn(hitConfiguration.hitTemplate);
        if (spark == null) return;
        var hit = spark.Get<ProjectileHitScript>()!;
        hit.Configure(hitConfiguration);
        hit.Hit(place with { Z = 0 }, null, Vector2.UnitX, hitOnTarget: false, hitOnGround: true, rotateToDirection: false, Layer.LayerName.Entities);
        if (effectsController != null) effectsController.DelayedActivation(spark, Rng.Range(0, LatestSpark), null);
    }
}
