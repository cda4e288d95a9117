using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Windows;

/// <summary>Loads stages that are made of several scenes, and remembers the one that runs.</summary>
public static class MultisceneStageLoader
{
    private const string Bundle = "multiscenes";

    private static MultisceneAsset? loaded;

    static MultisceneStageLoader() => GameLoop.OnReset(OnSingleSceneLoaded);

    /// <summary>Null when the name is that of a plain scene.</summary>
    public static MultisceneAsset? GetScene(string name) => Utils.LoadAssetFromBundle<MultisceneAsset>(name, Bundle);

    public static MultisceneAsset? GetLoadedMultiscene() => loaded;

    public static void OnSingleSceneLoaded() => loaded = null;

    /// <summary>One scene after the other: the first replaces what is there.</summary>
    public static IEnumerator<Wait> LoadAsync(MultisceneAsset stage)
    {
        for (var i = 0; i < stage.scenes.Count; i++) yield return Wait.For(Scenes.LoadOverFrames(stage.scenes[i], add: i > 0));
        if (stage.scenes.Count > 0) loaded = stage;
    }
}
