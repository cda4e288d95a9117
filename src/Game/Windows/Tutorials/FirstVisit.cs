using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Explains a window by a message, once for each savegame.</summary>
public static class FirstVisit
{
    private const float Delay = 0.03f;

    /// <param name="flag">Set in the savegame from now on.</param>
    /// <param name="key">Of the message's texts.</param>
    /// <param name="closed">The player has read it.</param>
    public static void Explain(WindowViewScript window, string flag, Template messageTooltipTemplate, string key, Action? closed = null)
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        if (savegame.GetBooleanSetting(flag, false)) return;
        savegame.SetBooleanSetting(flag, true);
        window.canvasGroup!.Interactable = false;
        Work.Call(window, Delay, () =>
        {
            window.canvasGroup.Interactable = true; // the message covers it, and may speak of its colors
            var message = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
            if (closed != null) message.EventClosed.Add(_ => closed());
            message.Show(MessageTooltipData.GetMessageTooltipData(key, []));
        });
    }
}
