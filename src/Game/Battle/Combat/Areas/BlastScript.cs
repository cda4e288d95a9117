using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>A ring that expands on the ground and hits the units around its creator.</summary>
public class BlastScript : Component
{
    private const float StartScale = 0.5f;
    private const float Flatness = 0.75f;
    private const float LastFade = 0.1f;

    public readonly Damage damage = new();

    /// <summary>Only the first of them is affected.</summary>
    public List<string> targetTeams = [];

    /// <summary>Used by subclasses that apply a modifier to the units that are hit.</summary>
    public Template? modifierEffectFrefab;
    public float modifierDuration;

    public Template floorEffectTemplate = null!;

    /// <summary>The attacker, who doesn't have to be in the center of the ring.</summary>
    public SceneObject damageSource = null!;

    /// <summary>Seconds until the hit.</summary>
    public float hitEffectDelay = 0.1f;
    public TargetType targetType = TargetType.All;

    protected World? world;

    private readonly List<TargetableBehaviour> targetList = [];
    private readonly Func<TargetableBehaviour, bool> collect;
    private readonly Action doAreaDamage;

    public BlastScript()
    {
        doAreaDamage = DoAreaDamage;
        collect = target =>
        {
            if (IsHit(target)) targetList.Add(target);
            return false; // continue
        };
    }

    public virtual void SetDamageTarget(Damage damage, List<string> targetTeams)
    {
        this.damage.SetDamage(damage);
        this.targetTeams = targetTeams;
    }

    public virtual void StartBlast(Vector3 position)
    {
        var ring = SpawnRing(position);
        var (size, time) = GetGrowth(ring);
        ring.Scale = new Vector3(StartScale, StartScale * Flatness, 1);
        Tween.Scale(ring.Object, new Vector3(2 * size, 2 * size * Flatness, 1) * StartScale, time).On(ring).Ease(Easing.SineOut);
        StrikeSoon();
        Tween.Alpha(ring.Object, 0.2f, time + 0.2f).From(1);
        Tween.Alpha(ring.Object, 0, LastFade).Delay(time + 0.2f).OnComplete(PoolManager.ReturnToPoolOrDestroy, ring.Object);
    }

    public virtual void DoAreaDamage()
    {
        if (world == null || targetTeams.Count == 0) return;
        targetList.Clear();
        world.GetQuadTree(targetTeams[0]).ProcessItems(Utils.BoundsFromRange(Centre, damage.areaDamageRange), collect);
        foreach (var target in targetList)
        {
            if (!target.IsAlive()) continue; // an earlier hit may have killed this one too
            var amount = damage.GetAreaDamage(target.GetPosition() - Centre);
            target.health!.doDamage(new DamageData(damageSource, amount, damage.damageType, damage.rangeType, damage.armorPenetration));
            if (target.IsAlive()) AddModifier(target);
        }
        targetList.Clear();
    }

    /// <summary>Called for each unit that is hit and survives.</summary>
    public virtual void AddModifier(TargetableBehaviour target) { }

    protected override void OnEnable()
    {
        if (world == null) world = UniqueGameObjects.GetWorld();
    }

    protected Sprite SpawnRing(Vector3 position)
    {
        var ring = PoolManager.Spawn(floorEffectTemplate)!;
        ring.Transform.Place(position);
        return ring.Get<Sprite>()!;
    }

    /// <summary>The final size of the ring, so that it covers the damaged area, and the time to get there.</summary>
    protected (float Scale, float Time) GetGrowth(Sprite ring)
    {
        ring.Scale = Vector3.One;
        var share = damage.areaDamageRange / ring.UntrimmedBounds.Size.X;
        return (2.2f * share, 0.5f * share);
    }

    protected void StrikeSoon() => Work.Call(this, hitEffectDelay, doAreaDamage);

    private Vector2 Centre => damageSource.Transform.Position.ToVector2();

    private bool IsHit(TargetableBehaviour target) =>
        target.IsActiveAndEnabled && target.health != null && target.IsAlive() && (target.targetType & targetType) != 0
        && Utils.IsInRange(Centre, target.GetPosition(), damage.areaDamageRange);
}
