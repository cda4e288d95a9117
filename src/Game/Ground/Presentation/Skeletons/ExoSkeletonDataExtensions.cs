namespace Quellmarch.Presentation;

public static class ExoSkeletonDataExtensions
{
    public static Part? FindPart(this ExoSkeletonData data, string name) => data.parts.Find(part => part.name == name);

    /// <summary>The position of the point in the current pose. If the pose has no point with this name, the figure's origin.</summary>
    public static Vector2 GetAttachPoint(this ExoSkeletonData data, string name)
    {
        foreach (var point in data.attachPoints)
            if (point.name == name) return point.matrix.Translation;
        return Vector2.Zero;
    }
}
