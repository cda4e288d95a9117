using System.Numerics;

namespace Quellmarch.Presentation;

public static class ExoSkeletonDataExtensions
{
    public static Part? FindPart(this ExoSkeletonData data, string name) => data.parts.Find(part => part.name == name);

    /// <summary>Where the point lies in the pose that is shown; the figure's origin when the pose has none of that name.</summary>
    public static Vector2 GetAttachPoint(this ExoSkeletonData data, string name)
    {
        foreach (var point in data.attachPoints)
            if (point.name == name)
                return point.matrix.Translation;
        return Vector2.Zero;
    }
}
