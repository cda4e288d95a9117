/*
 * Steps a paused clip by hand from a clock that the caller owns and this class only reads. Show
 * stores the clock and starts the clip at its first frame, then Close turns the clock's fill into
 * a frame and a colour after each frame's updates. OnPooled drops the clock, and without one Close
 * does nothing.
 */
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>A ring that closes around the victim while a supressor aims, and is red for the last seconds.</summary>
[Requires(typeof(SpriteAnimator))]
public sealed class PeripheralSupressorSightTimeScript : Component, Poolable
{
    [NameOf("clip")] public string clipName = "peripherals_supressor_sight_time";
    public Color color = Color.White, lastColor = Color.White;

    private SpriteAnimator animator = null!;
    private Clip clip = null!;
    private Accumulator? clock;
    private float lastSeconds;

    /// <summary>The clock fills while the ring closes.</summary>
    public void Show(Accumulator clock, float lastSeconds)
    {
        (this.clock, this.lastSeconds) = (clock, lastSeconds);
        Object.SetActive(true);
        animator.PlayFromFrame(clip, 0);
        animator.Pause();
        Close();
    }

    public void OnPooled()
    {
        clock = null;
        Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        clip = SpriteCache.Instance.GetAnimation(clipName);
    }

    protected override void OnLateFrame() => Close();

    private void Close()
    {
        if (clock == null) return;
        var passed = clock.GetAlpha();
        // With 10 frames, a fill of 0.55 gives frame 5. A full clock would give 10, so Min holds
        // it at 9.
        animator.SetFrame(Math.Min((int)(passed * clip.Frames.Length), clip.Frames.Length - 1));
        animator.Sprite!.Color = (1 - passed) * clock.total <= lastSeconds ? lastColor : color;
    }
}
