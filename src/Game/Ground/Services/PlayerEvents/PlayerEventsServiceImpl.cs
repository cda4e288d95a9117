namespace Quellmarch.Services;

public sealed class PlayerEventsServiceImpl : PlayerEventsService
{
    private readonly List<PlayerEventsObserver> observers = []; // an observer that registers twice is told twice
    private readonly ILog<PlayerEventsServiceImpl> logger = new EngineLog<PlayerEventsServiceImpl>();

    public void NotifyEvent(PlayerEvent playerEvent)
    {
        if (playerEvent == null) throw new NotSupportedException("Player event shouln't be null");
        if (logger.IsLogEnabled) logger.Log($"Notifying event {playerEvent} to all observers.");
        foreach (var observer in observers)
            try
            {
                observer.OnEvent(playerEvent);
            }
            catch (Exception e) // the other observers still receive the event
            {
                logger.LogError($"Failed to notify event {playerEvent}: {e.Message}");
            }
    }

    public void Register(PlayerEventsObserver observer)
    {
        Check(observer);
        observers.Add(observer);
        if (logger.IsLogEnabled) logger.Log($"Observer {observer} registered.");
    }

    public void Unregister(PlayerEventsObserver observer)
    {
        Check(observer);
        observers.Remove(observer);
        if (logger.IsLogEnabled) logger.Log($"Observer {observer} unregistered.");
    }

    private static void Check(PlayerEventsObserver observer)
    {
        if (observer == null) throw new NotSupportedException("Observer shouln't be null");
    }
}
