using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Shows the makers of the game while the title loads, and fades out when the title is ready behind it.</summary>
public sealed class SplashSceneScript : Component
{
    public string nextSceneName = "";
    public LoadAssetBundlesData loadAssetBundlesData = new();

    /// <summary>
    /// Its start state calls <see cref="OnSplashStartAnimationFinished"/>, its end state <see cref="OnSplashEndAnimationFinished"/>.
    /// </summary>
    public StateAnimator splashAnimation = null!;
    [StateOf(nameof(splashAnimation), Awaits = nameof(OnSplashEndAnimationFinished))] public string endAnimationName = "End";

    private bool isPerformingStartAnimation = true;

    public void OnSplashStartAnimationFinished() => isPerformingStartAnimation = false;

    public void OnSplashEndAnimationFinished() => Object.Destroy();

    protected override void OnStart()
    {
        Object.KeepAcrossScenes();
        Work.Start(this, LoadNextScene());
    }

    private IEnumerator<Wait> LoadNextScene()
    {
        AssetBundlesLoadUtils.LoadListOfAssetBundles(loadAssetBundlesData.assetBundleNames);
        yield return Wait.Frame; // so that it becomes visible
        LoadingSceneScript.InitTransitionObject();
        var load = Scenes.LoadOverFrames(nextSceneName);
        while (!load.IsDone || isPerformingStartAnimation) yield return Wait.Frame;
        splashAnimation.Play(endAnimationName);
    }
}
