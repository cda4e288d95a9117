namespace Quellmarch.Windows;

/// <summary>Loads stages that consist of several scenes, and remembers the current one.</summary>
public static class MultisceneStageLoader
{
    private const string Bundle = "multiscenes";

    private static MultisceneAsset? loaded;

    static MultisceneStageLoader() => GameLoop.OnReset(OnSingleSceneLoaded);

    /// <summary>Null if the name belongs to a single scene.</summary>
    public static MultisceneAsset? GetScene(string name) => Utils.LoadAssetFromBundle<MultisceneAsset>(name, Bundle);

    public static MultisceneAsset? GetLoadedMultiscene() => loaded;

    public static void OnSingleSceneLoaded() => loaded = null;

    /// <summary>Loads one scene after the other. The first one replaces the current scene; if it is damaged, the stage doesn't count as loaded.</summary>
    public static IEnumerator<Wait> LoadAsync(MultisceneAsset stage)
    {
        loaded = null;
        for (var i = 0; i < stage.scenes.Count; i++)
        {
            var load = Scenes.LoadOverFrames(stage.scenes[i], add: i > 0);
            yield return Wait.For(load);
            if (i == 0 && load.IsEmpty) yield break;
        }
        if (stage.scenes.Count > 0) loaded = stage;
    }
}
