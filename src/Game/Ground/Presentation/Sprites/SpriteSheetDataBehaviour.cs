using System.Text.Json;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Provides the sprite sheets of the scene. A list names those that are always needed; others are loaded by name.</summary>
[Order(-900)] // the sheets have to exist before the sprite cache is used
public sealed class SpriteSheetDataBehaviour : Component, ISpritesheetAssetProvider
{
    /// <summary>On a desktop, the best set that fits into memory is the right one, whatever the screen.</summary>
    private const float BestDpi = 9999;

    private static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    /// <summary>The path of the list.</summary>
    public string spritesheetListPlist = "";

    /// <summary>The list itself; it takes precedence over the path.</summary>
    public TextAsset? spritesheetAsset;

    private readonly SpritesheetLoader spritesheetLoader = new();
    private readonly AssetsConfigurationProvider assetsConfigurationProvider = new();

    public void Initialize()
    {
        var configuration = GetAssetsBaseConfiguration();
        if (EngineLog.IsLogEnabled) EngineLog.Log("Best configuration for device: " + JsonSerializer.Serialize(configuration, withFields));
        spritesheetLoader.CurrentConfiguration = new SpritesheetLoader.Configuration
        {
            scalingVariant = configuration.scalingVariantSuffix,
            pixelsPerMeter = configuration.pixelsPerMeter,
            rootFolder = configuration.rootFolder,
        };
        spritesheetLoader.AssetProvider = this;
        spritesheetLoader.Initialize(spritesheetAsset, spritesheetListPlist);
    }

    public AssetsLocationConfiguration GetAssetsBaseConfiguration()
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log("Using best configuration for not mobile platform.");
        return assetsConfigurationProvider.GetConfigurationForDevice(BestDpi);
    }

    public Texture? GetTexture(string folder, string fileName) =>
        InterfaceSkin.Share(fileName) ?? AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, folder + fileName);

    public TextAsset? GetSpritesheetDefinition(string folder, string fileName) =>
        AssetBundleManager.LoadAssetSync<TextAsset>(AssetBundlesNames.IngameAssetsBundle, folder + fileName);

    /// <summary>Adds the sprites of all its sheets to the sprite cache.</summary>
    public void Load() => spritesheetLoader.Load();

    public void LoadSpritesheet(string spritesheetName) => spritesheetLoader.LoadSpritesheet(spritesheetName);

    public void Unload() => spritesheetLoader.Unload();

    protected override void OnCreate() => Initialize();

    protected override void OnDestroy() => spritesheetLoader.OnDestroy();
}
