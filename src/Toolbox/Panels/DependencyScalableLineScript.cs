using Quellmarch.Menus;

namespace Quellmarch.Toolbox;

/// <summary>A straight segment between two points, in any direction.</summary>
public sealed class DependencyScalableLineScript : DependencySegment
{
    /// <summary>How far it extends beyond its start.</summary>
    public float extraWidth;

    public override void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd)
    {
        var way = end - start;
        var length = way.Length();
        var middle = start + (length > 0 ? way / length : Vector2.UnitX) * (length - extraWidth) / 2;
        Transform.Position = new Vector3(middle, 0);
        Transform.LocalAngle = MathF.Round(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        Image.Rect.Width = MathF.Round(length + extraWidth);
    }

    /// <summary>Changes the color immediately and only animates the alpha; the first time, it fades in.</summary>
    protected override void FadeToColor(Color color, float seconds, bool isFirst)
    {
        Work.Cancel(Object);
        Image.Color = color.WithAlpha(isFirst ? 0 : Image.Alpha);
        Tween.Alpha(Object, color.A, seconds);
    }
}
