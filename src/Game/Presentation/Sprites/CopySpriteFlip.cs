using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Looks where another sprite looks.</summary>
public class CopySpriteFlip : Component
{
    public Sprite? referenceSprite;
    public Sprite? targetSprite;

    protected override void OnLateFrame()
    {
        if (referenceSprite != null && targetSprite != null) targetSprite.FlipX = referenceSprite.FlipX;
    }
}
