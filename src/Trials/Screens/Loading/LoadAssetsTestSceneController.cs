using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Loads sprite sheets and lists of clips one after the other while the scene is running.</summary>
internal sealed class LoadAssetsTestSceneController : Component
{
    public SceneAssetsDataAsset sceneAssets = null!;

    /// <summary>Knows where the sheets are.</summary>
    public SpriteSheetDataBehaviour provider = null!;

    /// <summary>Shows the progress.</summary>
    public Label text = null!;

    private readonly SpritesheetLoader spritesheetLoader = new();
    private readonly AnimationLoader animationLoader = new();

    protected override void OnStart() => Work.Start(this, LoadSceneAssets());

    protected override void OnDestroy()
    {
        animationLoader.Unload();
        spritesheetLoader.OnDestroy();
    }

    private IEnumerator<Wait> LoadSceneAssets()
    {
        var place = provider.GetAssetsBaseConfiguration();
        spritesheetLoader.AssetProvider = provider;
        spritesheetLoader.CurrentConfiguration =
            new() { scalingVariant = place.scalingVariantSuffix, pixelsPerMeter = place.pixelsPerMeter, rootFolder = place.rootFolder };
        yield return Wait.Frame;
        spritesheetLoader.Initialize(null, sceneAssets.spritesheetAssets[0]);
        yield return Wait.Frame;
        spritesheetLoader.Load();
        foreach (var list in sceneAssets.animationsPlistNames)
        {
            Tell();
            yield return Wait.Frame;
            animationLoader.LoadAnimationPList(list);
        }
        Tell();
    }

    private void Tell() => text.Text = $"{SpriteCache.Instance.sprites.Count} sprites, {SpriteCache.Instance.animations.Count} clips";
}
