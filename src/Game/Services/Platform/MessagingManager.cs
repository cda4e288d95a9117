namespace Quellmarch.Services;

/// <summary>Messages that reach the player while the game isn't running.</summary>
public interface MessagingManager
{
    bool IsConfigured();

    /// <summary>Only the first call that works counts.</summary>
    void Configure();
    void UnregisterPushNotifications();
}

/// <summary>Passes everything on to each service that can send such messages. On the desktop there is none, so it is never configured.</summary>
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
