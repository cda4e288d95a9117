namespace Quellmarch.Hud;

/// <summary>Shows a card for each notice until the player clicks it.</summary>
public interface SecondaryNotificationContainerView : IEngineObject
{
    /// <summary>Does nothing if the notice is already waiting or visible.</summary>
    void AddNotification(SecondaryNotification notification, float delay);

    /// <summary>The second callback is called when a card appears.</summary>
    void ConfigureHandler(Action<SecondaryNotification> onClick, Action<SecondaryNotification> onShown);
}
