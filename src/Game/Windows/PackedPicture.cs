using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Services;

namespace Quellmarch.Windows;

/// <summary>Gives the image beside it a picture that lies in a pack by itself, as it is too large for a sheet. It goes with the object.</summary>
[Requires(typeof(Image))]
public sealed class PackedPicture : Component
{
    public string pack = AssetBundlesNames.IngameAssetsBundle;
    [NameOf("picture")] public string picture = "";

    private Texture? texture;

    /// <summary>Of the picture in its own pixels; zero when there is none.</summary>
    public Vector2 Size => texture == null ? default : new(texture.Width, texture.Height);

    public void Show(string name)
    {
        Release();
        texture = AssetBundleManager.LoadAssetSync<Texture>(pack, name);
        if (texture == null) return;
        texture.Preload();
        var area = new PixelRect(0, 0, texture.Width, texture.Height);
        var sheet = SpriteCollection.FromSheet(name, texture, texture.Width, texture.Height, 1, [new SheetEntry(name, area, area, new(0.5f), false)]);
        Get<Image>()!.Sprite = new SpriteHandle(sheet, 0);
    }

    protected override void OnCreate()
    {
        if (picture != "") Show(picture);
    }

    protected override void OnDestroy() => Release();

    private void Release()
    {
        if (texture != null) texture.Unload();
        texture = null;
    }
}
