namespace Quellmarch.Presentation;

/// <summary>Provides the area that the camera shows, in world units.</summary>
public interface CameraRectProvider
{
    Rect GetRect();
}

/// <summary>
/// How much the position of a sound matters: not at all on the screen, increasingly around it, and fully beyond a larger rectangle.
/// </summary>
public sealed class CameraSpatialBlendAttenuation
{
    private readonly CameraRectProvider cameraRectProvider;
    private readonly float extendedRectMultiplier;
    private Rect cameraRect;

    public CameraSpatialBlendAttenuation(CameraRectProvider cameraRectProvider, float extendedRectMultiplier)
    {
        this.cameraRectProvider = cameraRectProvider;
        this.extendedRectMultiplier = extendedRectMultiplier;
        Refresh();
    }

    public float MinSpatialBlend { get; set; }
    public float MaxSpatialBlend { get; set; } = 1;
    public Rect ExtendedCameraRect { get; private set; }

    public void Refresh()
    {
        cameraRect = cameraRectProvider.GetRect();
        ExtendedCameraRect = Rect.Around(cameraRect.Center, cameraRect.Size * extendedRectMultiplier);
    }

    public float GetSpatialBlend(Vector2 position)
    {
        if (cameraRect.Contains(position)) return MinSpatialBlend;
        if (!ExtendedCameraRect.Contains(position)) return MaxSpatialBlend;
        var away = position - cameraRect.Center;
        var blend = Beyond(away.X, cameraRect.Width, ExtendedCameraRect.Width) + Beyond(away.Y, cameraRect.Height, ExtendedCameraRect.Height);
        return Math.Clamp(blend, MinSpatialBlend, MaxSpatialBlend);
    }

    /// <summary>0 at the edge of the screen, 1 at the edge of the larger rectangle.</summary>
    private static float Beyond(float distance, float size, float extendedSize) =>
        Math.Max(0, Math.Abs(distance) - size / 2) / ((extendedSize - size) / 2);
}
