using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Hud;

/// <summary>Lets people on the field speak, each in his own bubble and for as long as his line says. It ends with its owner.</summary>
public sealed class Conversation(Component owner)
{
    private readonly Dictionary<UnitDialog, int> countdowns = []; // the routine of each bubble's newest line
    private readonly List<UnitDialog> shown = [];

    /// <summary>Somebody speaks, or has just ended.</summary>
    public bool IsGoingOn
    {
        get
        {
            foreach (var countdown in countdowns.Values)
                if (Work.IsRunning(countdown)) return true;
            return false;
        }
    }

    /// <summary>A newer line takes the bubble over, with its own time.</summary>
    /// <param name="key">Of its text.</param>
    /// <param name="silence">Seconds after it.</param>
    public void Say(UnitDialog dialog, string key, float duration, float silence)
    {
        if (countdowns.TryGetValue(dialog, out var older)) Work.Cancel(older);
        if (!shown.Contains(dialog)) shown.Add(dialog);
        dialog.SetText(Localization.GetLocalizedString(key)); // first, as it has a movement of its own
        dialog.Show();
        countdowns[dialog] = Work.Start(owner, CountDown(dialog, duration, silence));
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
