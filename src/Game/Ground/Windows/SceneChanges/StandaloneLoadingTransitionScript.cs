using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>A picture and its planet; <see cref="Planet.UNKNOWN"/> fits all planets.</summary>
public sealed class WallpapersInfo
{
    [NameOf("picture")] public string sprite = "";
    public Planet planet = Planet.UNKNOWN;
}

/// <summary>Shows the planet while a battle loads, and pauses the battle until the player presses a key.</summary>
public sealed class StandaloneLoadingTransitionScript : LoadingAnimatedTransitionView
{
    private const float BlinkSeconds = 1;
    private const int FramesToTidy = 3; // the window frees memory in the first frame after the last picture has arrived
    private const double LongestDelay = 5; // seconds; a slow computer shows the remaining pictures later

    public PackedPicture wallpaperImage = null!;
    public WallpapersInfo[] wallpapersInfo = [];
    public LocalizedUITextScript loadingText = null!, pressAnykeyText = null!;

    private Action<LoadingSceneTransitionView>? waitingPressKeyCallback;
    private bool isReady;
    private int framesComplete;
    private double waitingSince;
    private int pressAnyKeyTweenId = -1;

    /// <summary>Whether the battle is paused until a key is pressed.</summary>
    public bool IsWaiting => waitingPressKeyCallback != null;

    public override void ShowLoading(Action<LoadingSceneTransitionView> shown)
    {
        ShowText(waits: false);
        Picture.Curtain = GetInParents<Canvas>();
        shown(this);
    }

    public override void HideLoading(Action<LoadingSceneTransitionView> hidden)
    {
        OnProgress(1);
        if (SceneObject.FindFirst<WaitsForPlayer>() == null)
        {
            Picture.Curtain = null;
            hidden(this);
            return;
        }
        (waitingPressKeyCallback, isReady, framesComplete, waitingSince) = (hidden, false, 0, Time.RealTime);
        GamePause.Instance.Pause();
    }

    protected override void OnEnable()
    {
        var game = GameManager.GetInstance();
        // Some battles are on a different planet than the one on the map.
        var planet = game.GetStagesManager().FindStage(LoadingSceneScript.NextScene)?.planet ?? game.GetCurrentSavegame().GetSelectedPlanet();
        var fitting = Array.FindAll(wallpapersInfo, one => one.planet == planet || one.planet == Planet.UNKNOWN);
        if (fitting.Length == 0) fitting = wallpapersInfo[..1];
        wallpaperImage.Show(fitting[Rng.Range(0, fitting.Length)].sprite);
        CoverScreen();
        ShowText(waits: false);
    }

    protected override void OnDisable()
    {
        Picture.Curtain = null;
        CancelBlinking();
    }

    protected override void OnFrame()
    {
        CoverScreen();
        if (!IsWaiting) return;
        if (!isReady) AwaitPictures();
        else if (Input.PressedKeys.Count > 0) Begin();
    }

    /// <summary>
    /// The player is only asked for a key when the battle can begin at once. Without the last pictures, its first seconds would stutter.
    /// </summary>
    private void AwaitPictures()
    {
        framesComplete = Picture.IsArriving ? 0 : framesComplete + 1;
        isReady = framesComplete >= FramesToTidy || Time.RealTime - waitingSince >= LongestDelay;
        if (isReady) ShowText(waits: true);
    }

    private void Begin()
    {
        Picture.Curtain = null;
        GamePause.Instance.Resume();
        Tell(ref waitingPressKeyCallback);
    }

    /// <summary>Makes the picture fill the window, whatever its shape.</summary>
    private void CoverScreen()
    {
        var size = wallpaperImage.Size;
        if (size != default) wallpaperImage.Get<RectTransform>()!.SizeDelta = size * Math.Max(Screen.Width / size.X, Screen.Height / size.Y);
    }

    private void ShowText(bool waits)
    {
        CancelBlinking();
        loadingText.Object.SetActive(!waits);
        pressAnykeyText.Object.SetActive(waits);
        if (waits) pressAnyKeyTweenId = Tween.Alpha(pressAnykeyText.Object, 1, BlinkSeconds).From(0).Ease(Easing.SineOut).PingPong().Unscaled();
    }

    private void CancelBlinking()
    {
        if (pressAnyKeyTweenId >= 0) Work.Cancel(pressAnyKeyTweenId);
        pressAnyKeyTweenId = -1;
    }
}
