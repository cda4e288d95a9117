using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Ten seconds have to pass after the first start, after this one, and after a "later".</summary>
internal sealed class RatingEditSceneController : Component
{
    private const int Delay = 10;

    /// <summary>Where the game can be rated; there is no such page yet.</summary>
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
