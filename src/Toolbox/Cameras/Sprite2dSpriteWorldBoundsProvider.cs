using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Makes the battlefield as large as a picture. It belongs on the world's object or below it.</summary>
public sealed class Sprite2dSpriteWorldBoundsProvider : Component, WorldBoundsProvider
{
    public Sprite sprite = null!;

    public Bounds GetWorldBounds() => new(new Vector3(sprite.WorldBounds.Center, 0), new Vector3(sprite.WorldBounds.Size, 0));
}
