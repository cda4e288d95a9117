using System.Globalization;
using System.Net.NetworkInformation;
using Quellmarch.Engine;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Services;

/// <summary>When a player may be asked. Times are seconds.</summary>
public sealed class RateConditions
{
    /// <summary>The first is counted from the day on which the game could first ask, the second from today's start.</summary>
    public int delayAfterInstall, delayAfterLaunch;

    /// <summary>Who has said "later" is left alone for so long.</summary>
    public int postponeCooldown;

    public bool internetConnectionRequired = true;
}

/// <summary>Asks the player to rate the game, but not too early, and never again once he has done so or doesn't want to.</summary>
public sealed class RateDialog
{
    private const string
        FirstStartKey = "Quellmarch.Rating.firstStart", PostponedKey = "Quellmarch.Rating.postponed", AnsweredKey = "Quellmarch.Rating.answered";

    private readonly string ratePage;
    private readonly RateConditions conditions;
    private readonly RatingWindow window;
    private readonly TimeProvider clock;

    /// <param name="ratePage">Where the game can be rated.</param>
    public RateDialog(string ratePage, RateConditions conditions, RatingWindow window, TimeProvider? clock = null)
    {
        (this.ratePage, this.conditions, this.window, this.clock) = (ratePage, conditions, window, clock ?? TimeProvider.System);
        if (!StoredSettings.Has(FirstStartKey)) Remember(FirstStartKey);
    }

    /// <summary>As if the player had never been asked.</summary>
    public static void ClearStatistics()
    {
        foreach (var key in (string[])[PostponedKey, AnsweredKey]) StoredSettings.Delete(key);
    }

    /// <summary>Does nothing while it isn't time.</summary>
    public void Show(RateTexts texts)
    {
        if (IsTime()) ShowNow(texts);
    }

    public void ShowNow(RateTexts texts)
    {
        window.SetDismissCallback(OnAnswered);
        window.Show(texts);
    }

    public void OpenRatePage()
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
        if (answer == RateAnswer.Rate) OpenRatePage();
    }

    private void Remember(string key) => StoredSettings.SetText(key, clock.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));

    private long Since(string key) =>
        clock.GetUtcNow().ToUnixTimeSeconds() - (long.TryParse(StoredSettings.GetText(key), CultureInfo.InvariantCulture, out var then) ? then : 0);
}
