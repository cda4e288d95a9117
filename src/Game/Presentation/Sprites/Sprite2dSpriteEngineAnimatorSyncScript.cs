using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Gives its object's sprite the size, and the alpha if asked to, that an animation says.</summary>
public class Sprite2dSpriteEngineAnimatorSyncScript : Component
{
    /// <summary>Animated; only its alpha counts.</summary>
    public Color spriteColor = Color.White;

    /// <summary>Animated.</summary>
    public Vector3 spriteScale = Vector3.One;
    public bool animateOnlyAlpha = true;

    private Sprite? sprite;

    protected override void OnCreate() => sprite = Get<Sprite>();

    protected override void OnLateFrame()
    {
        if (sprite == null) return;
        if (animateOnlyAlpha) sprite.Alpha = spriteColor.A;
        sprite.Scale = spriteScale;
    }
}
