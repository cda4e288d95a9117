using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Beams shoot out of the shocker in all directions: one at each enemy around it. Where there is no enemy, they end in the air.</summary>
[ClipEvents(nameof(attackAnimationName))]
public class PeripheralShockerLightningAttackController : Component, PeripheralLightningAttack
{
    /// <summary>The animator of the unit's model.</summary>
    public SpriteAnimator attackAnimator = null!;
    [NameOf("clip"), EndAwaited] public string attackAnimationName = "peripherals_shocker_attack";
    [NameOf("clip")] public string rayAnimationName = "fellwright_spitterbug_ray";
    [NameOf("sound")] public string attackSoundName = "";

    /// <summary>Shown on each enemy.</summary>
    public ProjectileHitConfiguration hitParticle = new();

    /// <summary>Where beams start while the shocker looks to the right, relative to this object.</summary>
    public List<Vector3> rayPositionOffsets = [];

    // For beams that don't hit anyone: their length, and how far their start can vary to the side.
    public readonly Interval fakeTargetsDistance = new(75, 100);
    public float randomRaysTargetPositionOffset = 10;

    private readonly List<TargetableBehaviour> targets = [];

    private bool[] rayPositionUsed = [];
    private Clip attackClip = null!;
    private EffectsController? effectsController;
    private IAudiable? attackSound;
    private SceneObject? damageSource;
    private List<string> targetTeams = [];
    private Damage damage = new();
    private bool attacking;

    public Event EventAttackEnd { get; } = new();

    /// <summary>The center of the picture. The unit itself is on the ground below it.</summary>
    private Vector2 Centre => Transform.Position.ToVector2();

    public void Reset() => attacking = false;

    public virtual void Configure(SceneObject damageSource, List<string> targetPlayers, Damage attackDamage) =>
        (this.damageSource, targetTeams, damage) = (damageSource, targetPlayers, attackDamage);

    public void Attack()
    {
        attacking = true;
        attackAnimator.PlayFromFrame(attackClip, 0);
        attackSound?.Play(Transform);
    }

    public void SubscribeAttackEnd(Action attackEnded) => EventAttackEnd.Add(attackEnded);

    public bool IsAttacking() => attacking;

    /// <summary>For stories that can't wait until the strike is over.</summary>
    public void SendEventEnd() => EventAttackEnd.Raise();

    protected override void OnCreate()
    {
        attackClip = SpriteCache.Instance.GetAnimation(attackAnimationName);
        if (attackSoundName.Length > 0) attackSound = new AudioHandlerSoundGroup(attackSoundName);
        rayPositionUsed = new bool[rayPositionOffsets.Count];
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
        attackAnimator.FrameEvent.Add(HandleAnimationEvent);
        attackAnimator.Completed.Add(HandleAnimationCompleted);
    }

    protected override void OnDestroy()
    {
        attackAnimator.FrameEvent.Remove(HandleAnimationEvent);
        attackAnimator.Completed.Remove(HandleAnimationCompleted);
    }

    protected virtual void HandleAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (!attacking || clip != attackClip) return;
        attacking = false;
        EventAttackEnd.Raise();
    }

    protected virtual void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (attacking && clip == attackClip) DoDamage();
    }

    protected virtual void DoDamage()
    {
        targets.Clear();
        Array.Clear(rayPositionUsed);
        var feet = Transform.Parent!.Position with { Z = 0 };
        Utils.CollectTargetsInArea(targetTeams, new TargetsFilter
        {
            areaCenter = feet.ToVector2(), range = damage.areaDamageRange, targets = targets,
            movementSpaceType = MovementSpaceType.All, targetType = TargetType.All,
        });
        if (targets.Count == 1) attackAnimator.Sprite!.FlipX = targets[0].GetPosition().X < Centre.X;
        foreach (var target in targets) Strike(target, feet);
        for (var i = 0; i < rayPositionOffsets.Count; i++)
            if (!rayPositionUsed[i]) ShowDecoy(SetFlip(rayPositionOffsets[i]).ToVector2());
        targets.Clear();
    }

    protected virtual void Hit(Vector3 position)
    {
        var shown = hitParticle.hitTemplate == null ? null : PoolManager.Spawn(hitParticle.hitTemplate);
        if (shown == null) return;
        var hit = shown.Get<ProjectileHitScript>()!;
        hit.Configure(hitParticle);
        hit.Hit(position, null, Vector2.Zero, hitOnTarget: true, hitOnGround: false, hitParticle.useProjectileDirection, Layer.LayerName.Bullets);
    }

    /// <summary>The starting positions are mirrored with the picture.</summary>
    protected virtual Vector3 SetFlip(Vector3 offset) => attackAnimator.Sprite!.FlipX ? offset with { X = -offset.X } : offset;

    private void Strike(TargetableBehaviour target, Vector3 from)
    {
        var place = target.GetTargetPoint3d();
        Utils.DoDirectDamage(damageSource, from, new DamageParameter { targetPlayers = targetTeams, target = target, damage = damage });
        var end = place.ProjectFrom3d();
        if (rayPositionOffsets.Count > 0) ShowRay(Centre + GetNearestOffset(end), end);
        Hit(place);
    }

    /// <summary>Several beams can start at the same position.</summary>
    private Vector2 GetNearestOffset(Vector2 end)
    {
        var (nearest, least) = (0, float.MaxValue);
        for (var i = 0; i < rayPositionOffsets.Count; i++)
        {
            var distance = Vector3.DistanceSquared(Centre.ToVector3() + SetFlip(rayPositionOffsets[i]), end.ToVector3());
            if (distance < least) (nearest, least) = (i, distance);
        }
        rayPositionUsed[nearest] = true;
        return SetFlip(rayPositionOffsets[nearest]).ToVector2();
    }

    /// <summary>Shows a beam that doesn't hit anyone.</summary>
    private void ShowDecoy(Vector2 offset)
    {
        var beside = Vector2.Normalize(new Vector2(offset.Y, -offset.X)) * (randomRaysTargetPositionOffset * Rng.Range(-1, 1));
        var way = offset + beside;
        ShowRay(Centre + way, Centre + way + Vector2.Normalize(way) * fakeTargetsDistance.Random());
    }

    private void ShowRay(Vector2 from, Vector2 to)
    {
        var ray = effectsController == null ? null : effectsController.CreateGenericParticle();
        if (ray == null) return;
        ray.PlayAnimation(rayAnimationName, randomStartTime: false);
        if (ray.layerScript != null) ray.layerScript.SetLayer(Layer.LayerName.Bullets);
        ray.Transform.Place(from.ToVector3());
        ray.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        var length = ray.sprite!.LocalBounds.Size.X;
        if (length > 0) ray.sprite.Scale = new Vector3(Vector2.Distance(from, to) / length, 1, 1);
    }
}
