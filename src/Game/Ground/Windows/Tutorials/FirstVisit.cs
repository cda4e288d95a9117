using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Explains a window with a message, once per savegame.</summary>
public static class FirstVisit
{
    private const float Delay = 0.03f;

    /// <param name="flag">The flag in the savegame that is set from now on.</param>
    /// <param name="key">The key of the message's texts.</param>
    /// <param name="closed">Called when the player has read it.</param>
    public static void Explain(WindowViewScript window, string flag, Template messageTooltipTemplate, string key, Action? closed = null)
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        if (savegame.GetBooleanSetting(flag, false)) return;
        savegame.SetBooleanSetting(flag, true);
        window.canvasGroup!.Interactable = false;
        Work.Call(window, Delay, () =>
        {
            window.canvasGroup.Interactable = true; // the window stays visible behind the message, whose text may refer to its colors
            var message = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
            if (closed != null) message.EventClosed.Add(_ => closed());
            message.Show(MessageTooltipData.GetMessageTooltipData(key, []));
        });
    }
}
