using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>A blow on the ground: a ring runs outwards, and who stands near the one who struck is hurt.</summary>
public abstract class BlastScript : Component
{
    private const float FadeOutSeconds = 0.1f;
    private const float AlphaAtRim = 0.2f;
    private const float SecondsAtRim = 0.2f;

    /// <summary>Its area range is how far it reaches.</summary>
    public Damage damage = new();

    /// <summary>For what a kind of it does besides.</summary>
    public Template? modifierEffectFrefab;
    public float modifierDuration;

    /// <summary>The ring.</summary>
    public Template floorEffectTemplate = null!;

    /// <summary>Who strikes; he is the centre.</summary>
    [NotAuthored] public SceneObject damageSource = null!;

    /// <summary>Seconds from the beginning to the damage.</summary>
    public float hitEffectDelay = 0.1f;

    public TargetType targetType = TargetType.All;

    protected readonly List<TargetableBehaviour> targetList = [];

    private World? world;
    private Action doAreaDamage = null!; // from its creation on

    /// <summary>Only the first of them is hurt.</summary>
    public List<string> TargetTeams { get; private set; } = [];

    public virtual void SetDamageTarget(Damage damage, List<string> targetTeams)
    {
        this.damage.SetDamage(damage);
        TargetTeams = targetTeams;
    }

    public virtual void StartBlast(Vector3 position)
    {
        Work.Call(Object, hitEffectDelay, doAreaDamage);
        var ring = PoolManager.Spawn(floorEffectTemplate);
        if (ring == null) return;
        ring.Transform.Place(position);
        Work.Cancel(ring);
        var sprite = ring.Get<Sprite>()!;
        float width = sprite.UntrimmedBounds.Size.X, reach = damage.areaDamageRange, seconds = 0.5f * reach / width;
        ring.Transform.LocalScale = new Vector3(0.5f, 0.375f, 1);
        Tween.Scale(ring, new Vector3(new Vector2(0.5f, 0.375f) * (4.4f * reach / width), 1), seconds).Ease(Easing.SineOut);
        sprite.Alpha = 1;
        Tween.Alpha(ring, AlphaAtRim, seconds + SecondsAtRim).From(1);
        Tween.Alpha(ring, 0, FadeOutSeconds).Delay(seconds + SecondsAtRim).From(AlphaAtRim).OnComplete(PoolManager.ReturnToPoolOrDestroy, ring);
    }

    protected virtual void DoAreaDamage()
    {
        targetList.Clear();
        if (world == null || damageSource == null) return;
        var centre = damageSource.Transform.Position.ToVector2();
        Utils.CollectTargetsInArea(TargetTeams[0], new TargetsFilter
        {
            areaCenter = centre,
            range = damage.areaDamageRange,
            targets = targetList,
            movementSpaceType = MovementSpaceType.All,
            targetType = targetType,
        });
        foreach (var target in targetList)
        {
            if (target.health == null || !target.health.IsAlive()) continue;
            var amount = damage.GetAreaDamage(target.GetPosition() - centre);
            target.health.doDamage(new DamageData(damageSource, amount, damage.damageType, damage.rangeType, damage.armorPenetration, false, false));
            if (target.health.IsAlive()) AddModifier(target);
        }
    }

    /// <summary>To each who survives it.</summary>
    protected virtual void AddModifier(TargetableBehaviour target) { }

    protected override void OnCreate() => doAreaDamage = DoAreaDamage;

    protected override void OnEnable()
    {
        if (world == null) world = UniqueGameObjects.GetWorld();
    }
}
