using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A missile that ends by firing the next one, which takes over its damage and its target.</summary>
public class SequentialMissileScript : MissileBehaviour
{
    public Template? nextMissileTemplate;

    /// <summary>Shown at the launch.</summary>
    public ProjectileHitConfiguration shootConfiguration = new();

    /// <summary>Shown where the next missile starts.</summary>
    public ProjectileHitConfiguration hitConfiguration = new();

    /// <summary>Rotates both effects to the direction of the flight.</summary>
    public bool rotateParticlesToDirection = true;
    public Vector3 shootParticlesOffset;

    /// <summary>Plays before the next missile starts; without it, the next missile starts immediately.</summary>
    [NameOf("clip")] public string finalAnimationClipName = "";

    protected Sprite? particleSprite;

    private MissileDamageScript? damageScript;
    private SpriteAnimator? animator;
    private Clip? finalAnimationClip;
    private Action fireNextMissile = null!;
    private bool playingFinalAnimation;
    private Vector3 nextMissileStartPosition, nextMissileDirection;

    public override void OnPooled()
    {
        base.OnPooled();
        playingFinalAnimation = false;
    }

    /// <summary>The position contains the point on the ground and the height above it.</summary>
    public void SpawnNextMissile(Vector3 startPosition, Vector2 direction)
    {
        if (playingFinalAnimation) return;
        (nextMissileStartPosition, nextMissileDirection) = (startPosition, direction.ToVector3());
        if (animator == null || finalAnimationClip == null)
        {
            FireNextMissile();
            return;
        }
        playingFinalAnimation = true;
        projectileBehaviour!.CurrentDirection = direction;
        missileTransform.LocalAngle = float.RadiansToDegrees(direction.CCPToAngle());
        if (particleSprite != null) (particleSprite.FlipX, particleSprite.FlipY) = (false, direction.X < 0);
        animator.PlayFromFrame(finalAnimationClip, 0);
    }

    /// <summary>Lets subclasses change the next missile before its launch.</summary>
    protected virtual void ConfigureNextMissile(SceneObject nextMissile) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        fireNextMissile = FireNextMissile;
        damageScript = Get<MissileDamageScript>();
        animator = missileTransform.Object.Get<SpriteAnimator>();
        particleSprite = missileTransform.Object.Get<Sprite>();
        if (finalAnimationClipName.Length > 0) finalAnimationClip = SpriteCache.Instance.GetAnimation(finalAnimationClipName);
        if (animator != null) animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (animator != null) animator.Completed.Remove(OnClipCompleted);
    }

    protected void PlayEffect(in ProjectileHitConfiguration configuration, Vector3 position, Vector2 direction, Layer.LayerName layer)
    {
        if (configuration.hitTemplate == null) return;
        var effect = PoolManager.Spawn(configuration.hitTemplate);
        if (effect == null) return;
        var hit = effect.Get<ProjectileHitScript>()!;
        hit.Configure(configuration);
        hit.Hit(position, null, direction, hitOnTarget: false, hitOnGround: false, rotateParticlesToDirection, layer);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!playingFinalAnimation || !ReferenceEquals(clip, finalAnimationClip)) return;
        playingFinalAnimation = false;
        Work.Call(this, 0, fireNextMissile);
    }

    private void FireNextMissile()
    {
        var next = nextMissileTemplate == null ? null : PoolManager.Spawn(nextMissileTemplate);
        if (next != null)
        {
            ConfigureNextMissile(next);
            var missile = next.Get<MissileBehaviour>()!;
            next.Transform.LocalAngle = missile.missileTransform.LocalAngle = 0;
            if (damageScript != null) next.Get<MissileDamageScript>()!.Configure(damageScript);
            missile.Fire(nextMissileStartPosition, AttackTarget);
            var place = nextMissileStartPosition with { Z = missileTransform.LocalPosition.Y };
            PlayEffect(hitConfiguration, place, nextMissileDirection.ToVector2(), Layer.LayerName.Bullets);
        }
        PerformDestroy();
    }
}
