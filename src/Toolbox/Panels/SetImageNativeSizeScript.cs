using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Keeps the image on the same object as large as the picture it displays.</summary>
[Requires(typeof(Image))]
public sealed class SetImageNativeSizeScript : Component
{
    private SpriteHandle current;

    protected override void OnLateFrame()
    {
        var image = Get<Image>()!;
        if (!image.Sprite.IsSet || image.Sprite == current) return;
        current = image.Sprite;
        image.SetNativeSize();
    }
}
