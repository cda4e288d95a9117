using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>A particle that is set up by a configuration.</summary>
public class ProjectileParticleScript : ParticleScript
{
    // An expanding sprite is slightly wider than the diameter of its range.
    private const float AreaScale = 2.2f;
    private const float AreaStartScale = 0.5f;

    /// <summary>
    /// Starts the particle again at a point on the ground with a height. If several settings affect the same value, the later one
    /// wins.
    /// </summary>
    public void Spawn(Vector3 position, Vector3 direction, in ProjectileParticleConfiguration c)
    {
        Reset();
        var angle = float.RadiansToDegrees(direction.ToVector2().CCPToAngle());
        Place(position + c.positionOffset + RandomOffset(c, angle), c);
        Transform.LocalAngle = c.rotateToDirection ? angle : 0;
        ShowPicture(c);
        FadeOut(c);
        Expand(c);
        if (c.maxScale > 0) sprite!.SetScale(Rng.Range(c.minScale, c.maxScale));
        Tint(c);
        Scale(c);
        Rotate(c);
        sprite!.FlipX = c.randomFlipX ? Rng.Value < 0.5f : c.flipX;
        if (c.initialScale.X != 0 || c.initialScale.Y != 0) sprite.Scale = c.initialScale;
        if (c.yMovement.NonZero()) // moving sideways doesn't extend the life of the particle
            Tween.MoveLocalY(Object, Transform.LocalPosition.Y + c.yMovement.Random(), c.yMovementTime).Delay(c.yMovementDelay).Ease(c.yMovementTweenType);
    }

    private static Vector3 RandomOffset(in ProjectileParticleConfiguration c, float angle)
    {
        if (!c.randomOffset.NonZero()) return Vector3.Zero;
        var offset = new Vector2(c.randomOffset.Random(), 0);
        return offset.Rotate(float.DegreesToRadians(c.randomOffsetRotation.Random() + angle)).ToVector3();
    }

    private void Place(Vector3 position, in ProjectileParticleConfiguration c)
    {
        Transform.Place(new Vector3(position.ProjectFrom3d(), 0));
        if (layerScript != null) layerScript.SetLayer(c.layerName, position.Z - 1); // just in front of units at this position
    }

    private void ShowPicture(in ProjectileParticleConfiguration c)
    {
        if (!string.IsNullOrEmpty(c.animationName) && SpriteCache.Instance.TryGetAnimation(c.animationName, out _))
            PlayAnimation(c.animationName, c.randomAnimationStartTime);
        else
        {
            sprite!.SetSprite(SpriteCache.Instance.GetSprite(c.spriteName ?? ""));
            if (c.fadeOutTime <= 0) throw new InvalidOperationException("Particles should have either an AnimationClip or a fadeOutTime configured.");
        }
    }

    private void FadeOut(in ProjectileParticleConfiguration c)
    {
        if (c.fadeOutTime > 0) Last(Tween.Alpha(Object, 0, c.fadeOutTime).Delay(c.fadeOutDelay).Ease(c.fadeOutTweenType));
    }

    private void Expand(in ProjectileParticleConfiguration c)
    {
        if (c.expandTime <= 0) return;
        var share = c.areaRange / sprite!.UntrimmedBounds.Size.X;
        sprite.Scale = new Vector3(AreaStartScale, AreaStartScale, 1);
        var full = new Vector3(AreaScale * share, AreaScale * share, 1);
        Last(Tween.Scale(Object, full, 2 * c.expandTime * share).On(sprite).Ease(c.expandTweenType));
    }

    private void Tint(in ProjectileParticleConfiguration c)
    {
        if (c.tintTime <= 0) return;
        sprite!.SetTint(c.tintFrom);
        Last(Tween.Tint(Object, c.tintTo, c.tintTime).Delay(c.tintDelay).Ease(c.tintTweenType));
    }

    private void Scale(in ProjectileParticleConfiguration c)
    {
        if (c.scaleTime <= 0) return;
        sprite!.Scale = c.scaleFrom;
        Last(Tween.Scale(Object, c.scaleTo, c.scaleTime).On(sprite).Delay(c.scaleDelay).Ease(c.scaleTweenType));
    }

    private void Rotate(in ProjectileParticleConfiguration c)
    {
        if (c.randomRotation.NonZero()) Transform.LocalAngle = c.randomRotation.Random();
        if (c.rotateTime <= 0) return;
        Transform.LocalAngle = c.rotateFrom.Random();
        Last(Tween.Rotate(Object, c.rotateTo.Random(), c.rotateTime).Delay(c.rotateDelay).Ease(c.rotateTweenType));
    }

    private void Last(Tween change) => TimeToLive = Math.Max(TimeToLive, change.StartDelay + change.Duration);
}
