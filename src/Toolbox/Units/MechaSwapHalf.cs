using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>One half of a mecha's exchange by capsule. It takes pictures from pools and plays their clips at its own position.</summary>
public abstract class MechaSwapHalf : Component
{
    // Only set while they are visible.
    protected SpriteAnimator? capsule;
    protected SpriteAnimator? mecha;

    public abstract void StartAnimation(Action finished);

    /// <summary>Removes everything that is still visible.</summary>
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

    // Removes the listener, so that the next user's events don't arrive here.
    protected static void Return(ref SpriteAnimator? shown)
    {
        if (shown == null) return;
        shown.Completed.Clear();
        shown.FrameEvent.Clear();
        PoolManager.ReturnToPoolOrDestroy(shown.Object);
        shown = null;
    }
}
