using Quellmarch.Engine.Sprites;

namespace Quellmarch.Enemies;

/// <summary>The stones that float around him. A clip can hide them, and they are back with the next clip.</summary>
public sealed class EnemyRaadGeonEnforcerFloatingRocksModelController : Component, Poolable
{
    public const string OffEvent = "floating_rocks_off";

    public SpriteAnimator animator = null!;
    public SceneObject rocksModel = null!;

    private Clip? lastClip;

    public void OnPooled()
    {
        rocksModel.SetActive(true);
        lastClip = null;
    }

    protected override void OnCreate() => animator.FrameEvent.Add(OnFrameEvent);

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    protected override void OnLateFrame()
    {
        if (animator.CurrentClip == lastClip) return;
        lastClip = animator.CurrentClip;
        // When a clip begins without the stones, its own event would come a frame too late.
        rocksModel.SetActive(lastClip == null || lastClip.Frames[0].EventInfo != OffEvent);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Frames[frame].EventInfo != OffEvent) return;
        rocksModel.SetActive(false);
        lastClip = clip;
    }
}
