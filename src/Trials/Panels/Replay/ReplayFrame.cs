using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>The content of a frame.</summary>
internal sealed class ReplayFrame
{
    public readonly ReplayEntries<ReplayInfo> Sprites = new();
    public readonly ReplayEntries<ReplayShape> Shapes = new();
    public readonly ReplayEntries<Vertex> Corners = new();

    public Vector2 CameraPosition { get; private set; }
    public float CameraScale { get; private set; } = 1;

    /// <summary>Seconds from the beginning of the recording to the end of this frame.</summary>
    public float Time { get; set; }

    public void Look(Camera camera)
    {
        var place = camera.Transform.Shown;
        (CameraPosition, CameraScale) = (new Vector2(place.X, place.Y), camera.Zoom);
    }
}
