namespace Quellmarch.Services;

/// <summary>Messages that reach players while the game isn't running.</summary>
public interface MessagingManager
{
    bool IsConfigured();

    /// <summary>Only the first successful call has an effect.</summary>
    void Configure();
    void UnregisterPushNotifications();
}

/// <summary>Passes all calls on to each service that can send such messages. There is none on the desktop, so it is never configured.</summary>
public sealed class MultipleMessagingManager(params MessagingManager[] managers) : MessagingManager
{
    public bool IsConfigured() => Array.Exists(managers, static manager => manager.IsConfigured());

    public void Configure()
    {
        foreach (var manager in managers)
            if (!manager.IsConfigured()) manager.Configure();
    }

    public void UnregisterPushNotifications()
    {
        foreach (var manager in managers) manager.UnregisterPushNotifications();
    }
}
