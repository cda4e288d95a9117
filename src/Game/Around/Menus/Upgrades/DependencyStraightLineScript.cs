namespace Quellmarch.Menus;

/// <summary>
/// A horizontal or vertical segment. Where it meets another one, it extends beyond its end by half its width, so that corners are
/// closed.
/// </summary>
public sealed class DependencyStraightLineScript : DependencySegment
{
    public float lineWidth = 2;

    public override void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd)
    {
        var way = Vector2.Abs(end - start);
        var length = Math.Max(way.X, way.Y) + GetExtraWidth(isStart, isEnd);
        Transform.Position = new Vector3((start + end) / 2, 0);
        Image.Rect.Size = way.X < way.Y ? new Vector2(lineWidth, length) : new Vector2(length, lineWidth);
    }

    public float GetExtraWidth(bool isStart, bool isEnd) => isStart && isEnd ? 0 : isStart || isEnd ? lineWidth / 2 : lineWidth;

    protected override void FadeToColor(Color color, float seconds, bool isFirst)
    {
        Work.Cancel(Object);
        if (isFirst) Image.Color = color;
        else Tween.Tint(Object, color, seconds);
    }
}
