using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>An object is seen where its picture is.</summary>
public class SpriteVisibleBoundsProvider : Component, VisibleBoundsProvider
{
    [Authored] private Sprite? _sprite;

    public Bounds GetBounds() => _sprite == null ? default : _sprite.LocalBounds;

    public int GetPlayer() => Players.NO_PLAYER;
}
