using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A power that takes effect at an event in its clip. If the hero is interrupted before that, he keeps the charge.</summary>
[ClipEvents(nameof(specialClipName))]
public abstract class EventHeroPowerBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>True until the event has come.</summary>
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

    /// <summary>Only called if the hero is alive.</summary>
    protected abstract void Act();

    /// <summary>Called when something more important has interrupted him.</summary>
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
