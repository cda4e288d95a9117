using Quellmarch.Controls;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Banners about events in a battle.</summary>
internal static class BattleNotices
{
    /// <summary>No banners during films or after the battle.</summary>
    public static bool IsTime => !GenericLogic.IsGameFinished && (TriggerLogic.Current is not { } director || !director.InCinematicMode);

    /// <summary>Also false during the short films that only take the controls away. Nothing needs to chime then.</summary>
    public static bool CanPlayerAct => IsTime && !(UniqueGameObjects.GetInputBlocker() is { } input && input.IsBlocked());

    /// <summary>Advice about energy waits until a boss is beaten, and until nobody attacks the main base.</summary>
    public static bool IsTimeForAdvice =>
        IsTime && TriggerLogic.Current is not TriggerLogicCampaign { IsHomeAttacked: true } && !DecisiveTargets.IsBossFight;

    /// <summary>The clock at the top of the screen has no more than these seconds left. A banner dims it.</summary>
    public static bool IsClockEnding(float within) =>
        UniqueGameObjects.GetTimerView()?.GetTimer() is { } clock && clock.total - clock.current <= within;

    /// <summary>
    /// Replaces the previous banner, so that events in quick succession don't fill the queue. The texts are given as keys. A title
    /// can have {0}, where the name goes. A click on the banner shows the place. If several would do, <paramref name="findPlace"/> chooses one when
    /// the click comes (<see cref="HandyPlace"/>). An urgent one doesn't wait for others.
    /// </summary>
    public static void Tell(NotificationType type, string title, string text, float seconds, ref Notification last, string name = "",
        SceneObject? place = null, bool isUrgent = false, Func<SceneObject?>? findPlace = null)
    {
        var view = UniqueGameObjects.GetNotificationsView();
        if (!IsTime || !Exists(view)) return;
        view.RemoveNotification(last);
        var named = string.Format(Localization.GetLocalizedString(title), name);
        var described = Localization.GetLocalizedString(text);
        last = new Notification(named, described)
        {
            notificationType = type, duration = ReadingTime.Of(named + described, atLeast: seconds),
            place = place, isUrgent = isUrgent, findPlace = findPlace,
        };
        view.AddNotification(last);
    }

    /// <summary>It is no longer true.</summary>
    public static void Withdraw(Notification old)
    {
        var view = UniqueGameObjects.GetNotificationsView();
        if (Exists(view)) view.WithdrawNotification(old);
    }
}
