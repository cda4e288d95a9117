using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Applies an animated size, and optionally an animated alpha, to the sprite on the same object.</summary>
public sealed class Sprite2dSpriteEngineAnimatorSyncScript : Component
{
    /// <summary>Animated; only the alpha is used.</summary>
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
