using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Grays out the sprites of things that can't be used now, and restores them.</summary>
public static class SpriteUtilsScript
{
    private static readonly Material disabledMaterial = new("grayscaleSprite2d", Effect.Grey);

    /// <summary>When a sprite that isn't gray is enabled, nothing changes.</summary>
    public static void SetSpriteEnabled(Sprite sprite, bool enabled)
    {
        if (!enabled) sprite.Material = disabledMaterial;
        else if (sprite.Material == disabledMaterial) sprite.Material = null;
    }
}
