using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A power that works from the event of its clip on. Who is stopped before that keeps his charge.</summary>
[ClipEvents(nameof(specialClipName))]
public abstract class EventHeroPowerBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>The event is yet to come.</summary>
    protected bool IsPreparing { get; private set; }

    public override void EndPower()
    {
        base.EndPower();
        IsPreparing = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator!.FrameEvent.Add(HandleAnimationEvent);
    }

    protected override void OnDestroy() => animator!.FrameEvent.Remove(HandleAnimationEvent);

    protected override void StartPower() => IsPreparing = true;

    /// <summary>The hero lives.</summary>
    protected abstract void Act();

    /// <summary>Something else was more important.</summary>
    protected virtual void OnInterrupted() => Recharge();

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!IsPreparing || animator!.IsPlaying(specialClip!)) return;
        IsPreparing = false;
        OnInterrupted();
    }

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!IsPreparing || clip != specialClip) return;
        IsPreparing = false;
        if (CanAct) Act();
    }
}
