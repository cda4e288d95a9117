using Quellmarch.Engine.Sprites;

namespace Quellmarch.Command;

/// <summary>A dashed line between two points of the world.</summary>
public sealed class LineDrawerScript : Component
{
    private const int Segments = 160;

    public Template segmentTemplate = null!;
    public float segmentLenght = 14;

    [NotAuthored] public Vector2 startPoint, endPoint;

    private readonly List<Sprite> segmentList = [];
    private bool isDisabled = true;

    public void TurnOn() => isDisabled = false;

    public void TurnOff()
    {
        if (isDisabled) return;
        isDisabled = true;
        foreach (var segment in segmentList) segment.Visible = false;
    }

    protected override void OnStart()
    {
        for (var i = 0; i < Segments; i++)
        {
            var segment = segmentTemplate.Instantiate();
            segment.Transform.SetParent(Transform);
            segmentList.Add(segment.Get<Sprite>()!);
            segmentList[i].Visible = false;
        }
    }

    protected override void OnLateFrame()
    {
        if (isDisabled) return;
        var way = endPoint - startPoint;
        var count = (int)MathF.Round(way.Length() / segmentLenght) - 1;
        var step = way.LengthSquared() > 0 ? Vector2.Normalize(way) * segmentLenght : default;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        for (var i = 0; i < segmentList.Count; i++)
        {
            segmentList[i].Visible = i < count;
            if (i >= count) continue;
            segmentList[i].Transform.SetPosition2(startPoint + step * (i + 1));
            segmentList[i].Transform.LocalAngle = angle;
        }
    }
}
