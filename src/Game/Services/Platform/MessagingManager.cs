namespace Quellmarch.Services;

/// <summary>Messages that reach the player while the game isn't running.</summary>
public interface MessagingManager
{
    bool IsConfigured();

    /// <summary>Only the first call counts.</summary>
    void Configure();
    void UnregisterPushNotifications();
}

/// <summary>Passes everything on to each service that can send such messages. On the desktop there is none.</summary>
public sealed class MultipleMessagingManager(params MessagingManager[] managers) : MessagingManager
{
    private bool configured;

    public bool IsConfigured() => configured;

    public void Configure()
    {
        if (configured) return;
        foreach (var manager in managers) manager.Configure();
        configured = true;
    }

    public void UnregisterPushNotifications()
    {
        foreach (var manager in managers) manager.UnregisterPushNotifications();
    }
}
