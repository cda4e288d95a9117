using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>
/// Applies the game's pictures to widgets that are created in code. Their sheet is loaded once for all scenes. The sprite cache,
/// which is cleared with each scene, uses the same texture.
/// </summary>
public static class InterfaceSkin
{
    private const string Sheet = "interface";

    private static Texture? shared;

    /// <summary>The texture with this name, if it belongs to the interface and is already in use.</summary>
    public static Texture? Share(string name) => shared?.Name == name ? shared : null;

    public static void Use() => Skin.Source = Load;

    /// <summary>Always loads the set with two pixels per unit, because windows are larger than the interface's 1024 units.</summary>
    private static SpriteCollection? Load()
    {
        var configuration = new AssetsConfigurationProvider().GetConfigurationForDevice(float.MaxValue);
        var name = Sheet + configuration.scalingVariantSuffix;
        var texture = AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, name);
        var definition = AssetBundleManager.LoadAssetSync<TextAsset>(AssetBundlesNames.IngameAssetsBundle, name);
        if (texture == null || definition == null) return null; // without the sheet, widgets have a plain look
        texture.Stays = true;
        texture.Preload();
        shared = texture;
        return new SpriteSheetLoaderTool().CreateFromSheetPacker(name, configuration.pixelsPerMeter, definition.Text, texture);
    }
}
