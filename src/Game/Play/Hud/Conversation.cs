
namespace Quellmarch.Hud;

/// <summary>
/// Makes characters on the field speak, each with a speech bubble that stays as long as the line lasts. It ends with its owner.
/// </summary>
public sealed class Conversation(Component owner)
{
    private readonly List<int> countdowns = []; // a routine for each line
    private readonly List<UnitDialog> shown = [];

    /// <summary>True while someone is speaking, or has only just finished.</summary>
    public bool IsGoingOn
    {
        get
        {
            foreach (var countdown in countdowns)
                if (Work.IsRunning(countdown)) return true;
            return false;
        }
    }

    /// <summary>A newer line replaces the one in the bubble, which still disappears when the older one has had its time.</summary>
    /// <param name="key">The key of the line's text.</param>
    /// <param name="silence">Seconds of silence after the line.</param>
    public void Say(UnitDialog dialog, string key, float duration, float silence)
    {
        countdowns.RemoveAll(static countdown => !Work.IsRunning(countdown));
        if (!shown.Contains(dialog)) shown.Add(dialog);
        dialog.SetText(Localization.GetLocalizedString(key)); // comes first, because it has an animation of its own
        dialog.Show();
        countdowns.Add(Work.Start(owner, CountDown(dialog, duration, silence)));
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
