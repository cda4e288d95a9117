using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Scales a sprite to this size in world units, no matter how large its picture is.</summary>
public sealed class ConfigureSpriteSizeScript : Component
{
    public Sprite? sprite;
    public Vector2 size;

    protected override void OnCreate()
    {
        if (sprite == null || size == Vector2.Zero) return;
        sprite.Scale = Vector3.One;
        var bounds = sprite.LocalBounds.Size;
        if (bounds.X > 0 && bounds.Y > 0) sprite.Scale = new Vector3(size.X / bounds.X, size.Y / bounds.Y, 1);
    }
}
