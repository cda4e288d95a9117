using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Services;

namespace Quellmarch.Presentation.Sprites;

/// <summary>
/// Dresses the widgets that are made in code in the game's own pictures. Their sheet is loaded once for all scenes, apart
/// from the sprite cache, which forgets with each scene.
/// </summary>
public sealed class InterfaceSkin : ISpritesheetAssetProvider
{
    private const string Sheet = "interface";

    public static void Use() => Skin.Source = static () => new InterfaceSkin().Load();

    Texture? ISpritesheetAssetProvider.GetTexture(string folder, string fileName) =>
        AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, folder + fileName);

    TextAsset? ISpritesheetAssetProvider.GetSpritesheetDefinition(string folder, string fileName) =>
        AssetBundleManager.LoadAssetSync<TextAsset>(AssetBundlesNames.IngameAssetsBundle, folder + fileName);

    /// <summary>Always the set with two pixels a unit: windows are larger than the interface's 1024 units.</summary>
    private SpriteCollection? Load()
    {
        var configuration = new AssetsConfigurationProvider().GetConfigurationForDevice(float.MaxValue);
        var name = Sheet + configuration.scalingVariantSuffix;
        if (AssetBundleManager.LoadAssetSync<TextAsset>(AssetBundlesNames.IngameAssetsBundle, name) == null) return null;
        return new SpriteSheetLoaderTool().Load(this, configuration.pixelsPerMeter, configuration.rootFolder, name);
    }
}
