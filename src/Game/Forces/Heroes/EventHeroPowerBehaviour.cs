using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A power that takes effect at an event in its clip.</summary>
[ClipEvents(nameof(specialClipName))]
public abstract class EventHeroPowerBehaviour : PreparedHeroPowerBehaviour
{
    protected override void OnCreate()
    {
        base.OnCreate();
        animator!.FrameEvent.Add(HandleAnimationEvent);
    }

    protected override void OnDestroy() => animator!.FrameEvent.Remove(HandleAnimationEvent);

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame) => FinishPreparing(clip);
}
