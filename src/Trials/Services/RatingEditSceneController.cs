using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>The waiting time is ten seconds after the first start, after this start, and after "later".</summary>
internal sealed class RatingEditSceneController : Component
{
    private const int Delay = 10;

    /// <summary>The page where the game can be rated. There is none yet.</summary>
    public string storePage = "";

    [Authored] private RatingWindow _rateWindow = null!;

    protected override void OnStart()
    {
        _rateWindow.Object.SetActive(false);
        var dialog = new RateDialog(storePage,
            new RateConditions { delayAfterInstall = Delay, delayAfterLaunch = Delay, postponeCooldown = Delay }, _rateWindow);
        var texts = new RateTexts("Rate us", "Please Rate us, The Galaxy needs your Stars!", "Rate", "Later", "Never");
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "ask, if it is time", () => dialog.Show(texts));
        keys.Released(Key.Alpha2, "ask now", () => dialog.ShowNow(texts));
    }
}
