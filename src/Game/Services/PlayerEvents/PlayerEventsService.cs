namespace Quellmarch.Services;

/// <summary>Something that happened to the player and that others may want to know, far from where it happened.</summary>
public interface PlayerEvent;

/// <summary>Gets every event and picks what it understands by its class.</summary>
public interface PlayerEventsObserver
{
    void OnEvent(PlayerEvent playerEvent);
}

/// <summary>Carries events from where they happen to whoever reports them. Who announces something never hears of a failure.</summary>
public interface PlayerEventsService
{
    /// <summary>All observers have seen the event when this returns.</summary>
    void NotifyEvent(PlayerEvent playerEvent);
    void Register(PlayerEventsObserver observer);
    void Unregister(PlayerEventsObserver observer);
}
