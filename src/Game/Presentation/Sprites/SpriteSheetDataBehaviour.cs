using System.Text.Json;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Services;

namespace Quellmarch.Presentation;

/// <summary>The scene's source of sprite sheets: a list names those that it always needs, others are loaded by name.</summary>
[Order(-900)] // sheets stand before anything asks the sprite cache
public sealed class SpriteSheetDataBehaviour : Component, ISpritesheetAssetProvider
{
    /// <summary>On a desktop the best set that the machine can hold is right, whatever its screen.</summary>
    private const float BestDpi = 9999;

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    /// <summary>Path of the list.</summary>
    public string spritesheetListPlist = "";

    /// <summary>The list itself; wins over the path.</summary>
    public TextAsset? spritesheetAsset;

    private readonly SpritesheetLoader spritesheetLoader = new();
    private readonly AssetsConfigurationProvider assetsConfigurationProvider = new();

    public void Initialize()
    {
        var configuration = GetAssetsBaseConfiguration();
        if (EngineLog.IsLogEnabled) EngineLog.Log("Best configuration for device: " + JsonSerializer.Serialize(configuration, WithFields));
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

    /// <summary>Makes the sprites of all its sheets known to the sprite cache.</summary>
    public void Load() => spritesheetLoader.Load();

    public void LoadSpritesheet(string spritesheetName) => spritesheetLoader.LoadSpritesheet(spritesheetName);

    public void Unload() => spritesheetLoader.Unload();

    public void DestroySheets() => spritesheetLoader.Destroy();

    protected override void OnCreate() => Initialize();

    protected override void OnDestroy() => spritesheetLoader.OnDestroy();
}
