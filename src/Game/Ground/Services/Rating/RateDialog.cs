using System.Globalization;
using System.Net.NetworkInformation;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Services;

/// <summary>When a player can be asked for a rating. Times are in seconds.</summary>
public sealed class RateConditions
{
    /// <summary>The first delay starts when the game could have asked for the first time, the second one with each start of the game.</summary>
    public int delayAfterInstall, delayAfterLaunch;

    /// <summary>The pause after the player has answered "later".</summary>
    public int postponeCooldown;

    public bool internetConnectionRequired = true;
}

/// <summary>Asks the player to rate the game, but not too early, and never again after a rating or a refusal.</summary>
public sealed class RateDialog
{
    private const string
        FirstStartKey = "Quellmarch.Rating.firstStart", PostponedKey = "Quellmarch.Rating.postponed", AnsweredKey = "Quellmarch.Rating.answered";

    private readonly string ratePage;
    private readonly RateConditions conditions;
    private readonly RatingWindow window;
    private readonly TimeProvider clock;

    /// <param name="ratePage">The page where the game can be rated.</param>
    public RateDialog(string ratePage, RateConditions conditions, RatingWindow window, TimeProvider? clock = null)
    {
        (this.ratePage, this.conditions, this.window, this.clock) = (ratePage, conditions, window, clock ?? TimeProvider.System);
        if (!StoredSettings.Has(FirstStartKey)) Remember(FirstStartKey);
    }

    /// <summary>Resets everything, as if the player had never been asked.</summary>
    public static void ClearStatistics()
    {
        foreach (var key in (string[])[PostponedKey, AnsweredKey]) StoredSettings.Delete(key);
    }

    /// <summary>Does nothing if it is too early.</summary>
    public void Show(RateTexts texts)
    {
        if (IsTime()) ShowNow(texts);
    }

    public void ShowNow(RateTexts texts)
    {
        window.SetDismissCallback(OnAnswered);
        window.Show(texts);
    }

    public void OpenRateUrl()
    {
        if (Uri.TryCreate(ratePage, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps) SystemLinks.Open(page);
        else Log.Warning("There is no page on which the game can be rated");
    }

    private bool IsTime() => !StoredSettings.GetFlag(AnsweredKey)
        && Since(FirstStartKey) >= conditions.delayAfterInstall && Time.RealTime >= conditions.delayAfterLaunch
        && (!StoredSettings.Has(PostponedKey) || Since(PostponedKey) >= conditions.postponeCooldown)
        && (!conditions.internetConnectionRequired || NetworkInterface.GetIsNetworkAvailable());

    private void OnAnswered(RateAnswer answer)
    {
        if (answer == RateAnswer.Later) Remember(PostponedKey);
        else StoredSettings.SetFlag(AnsweredKey, true);
        if (answer == RateAnswer.Rate) OpenRateUrl();
    }

    private void Remember(string key) => StoredSettings.SetText(key, clock.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));

    private long Since(string key) =>
        clock.GetUtcNow().ToUnixTimeSeconds() - (long.TryParse(StoredSettings.GetText(key), CultureInfo.InvariantCulture, out var then) ? then : 0);
}
