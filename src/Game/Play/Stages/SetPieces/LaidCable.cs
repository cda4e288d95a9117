namespace Quellmarch.Stages;

/// <summary>A cable on the ground that connects the children of this object in order.</summary>
public sealed class LaidCable : Component
{
    private const float SegmentLength = 25;

    /// <summary>One piece of the cable, drawn from left to right.</summary>
    public Template segmentTemplate = null!;

    protected override void OnStart()
    {
        for (var i = 1; i < Transform.ChildCount; i++) Lay(Transform.Child(i - 1).Position.ToVector2(), Transform.Child(i).Position.ToVector2());
    }

    private void Lay(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var count = (int)MathF.Ceiling(way.Length() / SegmentLength);
        for (var i = 0; i < count; i++)
        {
            var segment = PoolManager.Spawn(segmentTemplate);
            if (segment == null) return;
            segment.Transform.Place(new Vector3((from + way * ((i + 0.5f) / count)).RoundCoordinates(), 0));
            segment.Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle());
        }
    }
}
