using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Ground without a picture, so it can be as large as a measurement needs.</summary>
internal sealed class BareGround : Component, WorldBoundsProvider
{
    public Vector2 size;

    public Bounds GetWorldBounds() => new(new Vector3(size / 2, 0), new Vector3(size, 0));
}
