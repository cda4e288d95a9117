using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Gets its size from its sprite.</summary>
public sealed class ButtonLocateInsideBoundsSpriteScript : ButtonLocateInsideBoundsScript
{
    public Sprite sprite = null!;

    public override Bounds GetBounds() => bounds = sprite.LocalBounds;
}
