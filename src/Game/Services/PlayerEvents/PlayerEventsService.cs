namespace Quellmarch.Services;

/// <summary>Something that happened to the player and that other parts of the game may need to know.</summary>
public interface PlayerEvent;

/// <summary>Receives every event and handles those whose class it knows.</summary>
public interface PlayerEventsObserver
{
    void OnEvent(PlayerEvent playerEvent);
}

/// <summary>Passes events to those that report them. A failing observer never affects the sender.</summary>
public interface PlayerEventsService
{
    /// <summary>All observers have received the event when this returns.</summary>
    void NotifyEvent(PlayerEvent playerEvent);
    void Register(PlayerEventsObserver observer);
    void Unregister(PlayerEventsObserver observer);
}
