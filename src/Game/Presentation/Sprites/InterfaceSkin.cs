using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Services;

namespace Quellmarch.Presentation;

/// <summary>
/// Dresses the widgets that are made in code in the game's own pictures. Their sheet is loaded once for all scenes. The sprite cache,
/// which forgets with each scene, shows the same texture.
/// </summary>
public static class InterfaceSkin
{
    private const string Sheet = "interface";

    private static Texture? shared;

    /// <summary>The texture of that name, if it is the interface's and in use already.</summary>
    public static Texture? Share(string name) => shared?.Name == name ? shared : null;

    public static void Use() => Skin.Source = Load;

    /// <summary>Always the set with two pixels a unit: windows are larger than the interface's 1024 units.</summary>
    private static SpriteCollection? Load()
    {
        var configuration = new AssetsConfigurationProvider().GetConfigurationForDevice(float.MaxValue);
        var name = Sheet + configuration.scalingVariantSuffix;
        var texture = AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, name);
        var definition = AssetBundleManager.LoadAssetSync<TextAsset>(AssetBundlesNames.IngameAssetsBundle, name);
        if (texture == null || definition == null) return null; // widgets are plain then
        texture.Stays = true;
        texture.Preload();
        shared = texture;
        return new SpriteSheetLoaderTool().CreateFromSheetPacker(name, configuration.pixelsPerMeter, definition.Text, texture);
    }
}
