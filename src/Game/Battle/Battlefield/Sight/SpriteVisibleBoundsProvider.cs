using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>An object is visible if its picture is.</summary>
public sealed class SpriteVisibleBoundsProvider : Component, VisibleBoundsProvider
{
    [Authored] private Sprite? sprite;

    public Bounds GetBounds() => sprite == null ? default : sprite.LocalBounds;

    public int GetPlayer() => Players.NO_PLAYER;
}
