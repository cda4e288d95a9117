using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Windows;

/// <summary>
/// Gives the image on the same object a picture that has its own pack because it is too large for a sheet. It is unloaded with the
/// object.
/// </summary>
[Requires(typeof(Image))]
public sealed class PackedPicture : Component
{
    public string pack = AssetBundlesNames.IngameAssetsBundle;
    [NameOf("picture")] public string picture = "";

    private Texture? texture;
    private PixelRect kept; // the part of the picture that is in the texture

    /// <summary>The size of the picture in its own pixels; zero if there is none.</summary>
    public Vector2 Size { get; private set; }

    private bool IsWhole => kept.Width * kept.Height == (int)(Size.X * Size.Y);

    public void Show(string name)
    {
        picture = name;
        Release();
        Size = default;
        if (Load() is not { } whole) return;
        Size = new(whole.Width, whole.Height);
        Use(whole, new(0, 0, whole.Width, whole.Height));
    }

    /// <summary>
    /// Keeps only this part in memory, because the rest of the picture won't be visible. The position is measured from the upper
    /// left.
    /// </summary>
    public void Keep(PixelRect part)
    {
        if (texture == null || part == kept || !IsWhole && Holds(part)) return;
        var whole = IsWhole ? texture : Load();
        if (whole == null) return;
        var narrow = whole.Part(part.X, part.Y, part.Width, part.Height);
        whole.Unload();
        Release();
        Use(narrow, part);
    }

    protected override void OnCreate()
    {
        if (picture != "") Show(picture);
    }

    protected override void OnDestroy() => Release();

    private bool Holds(PixelRect part) =>
        part.X >= kept.X && part.Y >= kept.Y && part.X + part.Width <= kept.X + kept.Width && part.Y + part.Height <= kept.Y + kept.Height;

    private Texture? Load() => AssetBundleManager.LoadAssetSync<Texture>(pack, picture);

    private void Use(Texture shown, PixelRect part)
    {
        (texture, kept) = (shown, part);
        shown.Preload();
        var frame = new PixelRect(part.X, part.Y, (int)Size.X, (int)Size.Y);
        var entry = new SheetEntry(picture, new(0, 0, part.Width, part.Height), frame, new(0.5f), false);
        Get<Image>()!.Sprite = new SpriteHandle(SpriteCollection.FromSheet(picture, shown, part.Width, part.Height, 1, [entry]), 0);
    }

    private void Release()
    {
        if (texture != null) texture.Unload();
        texture = null;
    }
}
