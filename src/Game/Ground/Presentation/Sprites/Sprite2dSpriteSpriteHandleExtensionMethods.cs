using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

public static class Sprite2dSpriteSpriteHandleExtensionMethods
{
    public static SpriteHandle GetSpriteHandle(this Sprite sprite) => sprite.Handle;

    public static void SetSprite(this Sprite sprite, SpriteHandle handle) => sprite.Handle = handle;

    public static SpriteHandle GetSpriteHandle(this ClipFrame frame) => frame.Sprite;

    public static void SetSpriteHandle(this ClipFrame frame, SpriteHandle handle) => frame.Sprite = handle;
}
