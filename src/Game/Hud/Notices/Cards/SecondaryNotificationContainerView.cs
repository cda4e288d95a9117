using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Shows a card for each notice until the player taps it.</summary>
public interface SecondaryNotificationContainerView : IEngineObject
{
    /// <summary>Nothing happens for one that waits or is shown already.</summary>
    void AddNotification(SecondaryNotification notification, float delay);

    /// <summary>The second hears of each card when it appears.</summary>
    void ConfigureHandler(Action<SecondaryNotification> onClick, Action<SecondaryNotification> onShown);
}
