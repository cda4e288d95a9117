using Quellmarch.Meta;

namespace Quellmarch.Hud;

/// <summary>
/// Makes characters on the field speak, each with a speech bubble that stays as long as the line lasts, or until it can be read. It ends with its owner.
/// </summary>
public sealed class Conversation(Component owner)
{
    private readonly Dictionary<UnitDialog, int> countdowns = []; // the routine of the latest line in each bubble
    private readonly List<UnitDialog> shown = [];

    /// <summary>True while someone is speaking, or has only just finished.</summary>
    public bool IsGoingOn
    {
        get
        {
            foreach (var countdown in countdowns.Values)
                if (Work.IsRunning(countdown)) return true;
            return false;
        }
    }

    /// <summary>A newer line replaces the one in the bubble, with its own duration.</summary>
    /// <param name="key">The key of the line's text.</param>
    /// <param name="silence">Seconds of silence after the line.</param>
    public void Say(UnitDialog dialog, string key, float duration, float silence)
    {
        if (countdowns.TryGetValue(dialog, out var older)) Work.Cancel(older);
        if (!shown.Contains(dialog)) shown.Add(dialog);
        var text = Localization.GetLocalizedString(key);
        dialog.SetText(text); // comes first, because it has an animation of its own
        dialog.Show();
        countdowns[dialog] = Work.Start(owner, CountDown(dialog, ReadingTime.Of(text, atLeast: duration), silence));
    }

    public void Hide(UnitDialog dialog)
    {
        if (shown.Remove(dialog)) dialog.Hide();
    }

    public void HideAll()
    {
        while (shown.Count > 0) Hide(shown[0]);
    }

    private IEnumerator<Wait> CountDown(UnitDialog dialog, float duration, float silence)
    {
        yield return Wait.Seconds(duration);
        Hide(dialog);
        yield return Wait.Seconds(silence);
    }
}
