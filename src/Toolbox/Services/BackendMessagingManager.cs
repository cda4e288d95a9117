using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>Sends messages to players, on systems that support it.</summary>
public interface IPushMessages
{
    /// <summary>Passes the sender of the message.</summary>
    Event<string> MessageReceived { get; }

    Event TokenReceived { get; }

    /// <summary>Throws if registering isn't possible.</summary>
    void Register();
    void Unregister();
}

/// <summary>Registers adults for messages. After a failure, it tries again at the next opportunity.</summary>
public sealed class BackendMessagingManager(IGameManager gameManager, IPushMessages messages) : MessagingManager
{
    private bool configured;

    public bool IsConfigured() => configured;

    public void Configure()
    {
        if (configured || !gameManager.AgePolicyService.GetPlayerIsAdult()) return;
        try
        {
            messages.Register();
            messages.TokenReceived.Add(static () => EngineLog.Log("A registration token was received"));
            messages.MessageReceived.Add(static sender => EngineLog.Log($"Received a new message from: {sender}"));
            gameManager.UserSettings.PushNotificationsPermissionRequested = true;
            configured = true;
        }
        catch (Exception e)
        {
            Log.Error($"Error init backend = {e.Message}");
        }
    }

    /// <summary>Lasts until the next start.</summary>
    public void UnregisterPushNotifications()
    {
        if (configured) messages.Unregister();
    }
}
