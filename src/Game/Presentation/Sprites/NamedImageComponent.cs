using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Shows a sprite that content names on the image beside it.</summary>
public sealed class NamedImageComponent : Component
{
    [NameOf("sprite")] public string spriteName = "";

    /// <summary>The pictures of the interface are there without a scene's sheets.</summary>
    public static SpriteHandle Find(string name)
    {
        var sprite = Skin.Get(name);
        return sprite.IsSet ? sprite : SpriteCache.Instance.GetSprite(name);
    }

    protected override void OnCreate()
    {
        var image = Get<Image>()!;
        image.Sprite = Find(spriteName);
        if (image.Kind == ImageKind.Sliced && image.Border == Vector4.Zero) image.Border = Skin.Border;
    }
}
