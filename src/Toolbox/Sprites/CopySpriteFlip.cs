using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Faces the same direction as a different sprite.</summary>
public sealed class CopySpriteFlip : Component
{
    public Sprite? referenceSprite;
    public Sprite? targetSprite;

    protected override void OnLateFrame()
    {
        if (referenceSprite != null && targetSprite != null) targetSprite.FlipX = referenceSprite.FlipX;
    }
}
