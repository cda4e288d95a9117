using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Turns sprites gray that stand for something one can't use now, and back.</summary>
public static class SpriteUtilsScript
{
    private static readonly Material disabledMaterial = new("grayscaleSprite2d", Effect.Grey);

    /// <summary>One that isn't gray keeps its looks when it is enabled.</summary>
    public static void SetSpriteEnabled(Sprite sprite, bool enabled)
    {
        if (!enabled) sprite.Material = disabledMaterial;
        else if (sprite.Material == disabledMaterial) sprite.Material = null;
    }
}
