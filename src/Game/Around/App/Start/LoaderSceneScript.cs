using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.App;

/// <summary>
/// The first scene of the program. It prepares everything that later scenes rely on. If its packs are missing, the game reports the
/// reason and ends.
/// </summary>
public sealed class LoaderSceneScript : Component
{
    public const string SceneName = "LoaderScene";

    public string nextSceneName = "";
    public LoadAssetBundlesData loadAssetBundlesData = new();

    protected override void OnStart()
    {
        if (nextSceneName == "") throw new InvalidOperationException("Next scene not configured");
        AssetBundleManager.ActiveVariants = new AssetsConfigurationProvider().GetConfigurationForDevice(Screen.Dpi).assetsBundleVariants;
        try
        {
            AssetBundlesLoadUtils.LoadListOfAssetBundles(loadAssetBundlesData.assetBundleNames);
        }
        catch
        {
            GameLoop.RequestQuit();
            throw;
        }
        Scenes.Load(nextSceneName);
    }
}
