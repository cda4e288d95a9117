using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Army;

/// <summary>One half of a mecha's exchange by capsule: pictures from pools that play their own clips at its place.</summary>
public abstract class MechaSwapHalf : Component
{
    // While they are shown.
    protected SpriteAnimator? capsule;
    protected SpriteAnimator? mecha;

    public abstract void StartAnimation(Action finished);

    /// <summary>Takes away what it still shows.</summary>
    public void StopAnimation()
    {
        Return(ref mecha);
        Return(ref capsule);
    }

    protected override void OnDisable() => StopAnimation();

    protected SpriteAnimator Show(Template template)
    {
        var shown = PoolManager.Spawn(template)!;
        shown.Transform.Place(Transform.Position);
        return shown.Get<SpriteAnimator>()!;
    }

    // Its next user hears nothing of this one.
    protected static void Return(ref SpriteAnimator? shown)
    {
        if (shown == null) return;
        shown.Completed.Clear();
        shown.FrameEvent.Clear();
        PoolManager.ReturnToPoolOrDestroy(shown.Object);
        shown = null;
    }
}
