using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>A bar in a boss's panel, which follows his health smoothly.</summary>
public sealed class BossHealthBar
{
    private const float SmallestStep = 0.01f;
    private const float LeastOfLiving = 0.04f; // a narrower bar looks empty

    private readonly RectTransform image;
    private readonly Vector2 size;
    private float newSize;

    /// <summary>The image has the size of a full bar.</summary>
    public BossHealthBar(Image image)
    {
        this.image = RectTransform.Of(image.Object);
        size = this.image.Size;
        newSize = size.X;
    }

    /// <summary>The share of the bar that is visible when there is no health left.</summary>
    public float MinFactor { get; set; }

    /// <summary>The same for full health.</summary>
    public float MaxFactor { get; set; } = 1;

    /// <summary>From 0 to 1.</summary>
    public void SetFactor(float factor)
    {
        var shown = MinFactor + (MaxFactor - MinFactor) * factor;
        newSize = size.X * (factor > 0 ? Math.Max(shown, LeastOfLiving) : shown);
    }

    public void Update(float dt, float speed)
    {
        var width = float.Lerp(image.Width, newSize, Math.Clamp(dt * speed, 0, 1));
        if (Math.Abs(width - newSize) >= SmallestStep || dt * speed >= 1) image.Size = size with { X = width };
    }
}
