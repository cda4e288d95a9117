using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>Is as large as its sprite.</summary>
public class ButtonLocateInsideBoundsSpriteScript : ButtonLocateInsideBoundsScript
{
    public Sprite sprite = null!;

    public override Bounds GetBounds() => bounds = sprite.LocalBounds;
}
