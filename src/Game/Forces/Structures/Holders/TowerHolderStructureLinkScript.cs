using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>The cable between a control point and a tower holder. It appears segment by segment, starting at the control point.</summary>
[Requires(typeof(TowerHolderScript))]
public sealed class TowerHolderStructureLinkScript : Component, Poolable
{
    private const float SegmentLength = 25, SegmentTime = 0.1f; // seconds

    /// <summary>One segment, drawn from left to right.</summary>
    public Template? lineTemplate;

    private readonly List<SceneObject> segments = [];
    private CheckpointScript? checkpoint;

    public void Connect(CheckpointScript point, bool instantaneous)
    {
        if (checkpoint != null) return;
        checkpoint = point;
        point.AddTowerHolder(Get<TowerHolderScript>()!);
        if (lineTemplate != null) CreateSegments(lineTemplate, point.Transform.Position.ToVector2(), instantaneous);
    }

    public void DestroySegments()
    {
        foreach (var segment in segments) PoolManager.ReturnToPoolOrDestroy(segment);
        segments.Clear();
    }

    public void OnPooled()
    {
        DestroySegments();
        if (checkpoint != null) checkpoint.RemoveTowerHolder(Get<TowerHolderScript>()!);
        checkpoint = null;
    }

    private void CreateSegments(Template template, Vector2 start, bool instantaneous)
    {
        var way = Transform.Position.ToVector2() - start;
        var count = (int)MathF.Round(way.Length() / SegmentLength);
        for (var i = 1; i < count; i++)
        {
            var segment = PoolManager.Spawn(template);
            if (segment == null) return;
            segments.Add(segment);
            segment.Transform.Place(new Vector3((start + Vector2.Normalize(way) * i * SegmentLength).RoundCoordinates(), 0));
            segment.Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle());
            if (instantaneous || i == 1) continue;
            segment.SetActive(false);
            Work.Call(segment, SegmentTime * (i - 1), segment.SetActive, true);
        }
    }
}
