using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Shows a unit's death. The body stays for a while and then fades.</summary>
public class SimpleAnimationDeathHandlerBehaviour : DeathWithAlphaActionScript
{
    public virtual bool HasDeathAnimation() => deathClip != null;

    /// <summary>For units whose appearance can change.</summary>
    public void Configure(string deathClipName)
    {
        this.deathClipName = deathClipName;
        FindClip();
    }

    protected virtual void PlayDeathAnimation() => animationController!.Play(deathClip!);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (animationController == null) animationController = Get<SpriteAnimator>();
        if (animationController == null) return;
        FindClip();
        animationController.Completed.Add(HandleAnimationCompletedEvent);
    }

    protected override void OnDestroy()
    {
        if (animationController != null) animationController.Completed.Remove(HandleAnimationCompletedEvent);
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!CanHandleDeath()) return;
        PerformDeath();
        StartDeath(dead.IsDeathAnimationDisabled);
    }

    protected virtual void StartDeath(bool disableAnimation)
    {
        if (disableAnimation || !HasDeathAnimation())
        {
            RemoveObject(disableAnimation);
            return;
        }
        PlayDeathAnimation();
        Transform.RoundPosition();
    }

    protected virtual void HandleAnimationCompletedEvent(SpriteAnimator animator, Clip clip)
    {
        if (Enabled && clip == deathClip) RemoveObject(disableAnimation: false);
    }

    protected virtual void StartDeathAlphaAnimation() => FadeBody();

    protected override void InternalDestroyObject()
    {
        StopDeath();
        base.InternalDestroyObject();
    }

    private void FindClip() => deathClip = deathClipName.Length > 0 ? SpriteCache.Instance.GetAnimation(deathClipName) : null;

    private void RemoveObject(bool disableAnimation)
    {
        OnDeathAnimationFinished();
        if (!dieWithAlpha) InternalDestroyObject();
        else if (animationController == null) OnFaded();
        else if (!disableAnimation) StartDeathAlphaAnimation();
        else
        {
            if (animationController.Sprite != null) animationController.Sprite.Alpha = 0;
            OnFaded();
        }
    }
}
