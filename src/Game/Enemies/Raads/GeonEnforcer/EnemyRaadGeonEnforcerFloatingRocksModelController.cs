using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Enemies;

/// <summary>The stones that float about him. A clip can send them away; with the next one they are back.</summary>
public sealed class EnemyRaadGeonEnforcerFloatingRocksModelController : Component, Poolable
{
    public const string OffEvent = "floating_rocks_off";

    public SpriteAnimator animator = null!;
    public SceneObject rocksModel = null!;

    private Clip? lastClip;

    public void OnSpawned() { }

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
        // A clip that begins without them tells so a frame too late.
        rocksModel.SetActive(lastClip == null || lastClip.Frames[0].EventInfo != OffEvent);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Frames[frame].EventInfo != OffEvent) return;
        rocksModel.SetActive(false);
        lastClip = clip;
    }
}
