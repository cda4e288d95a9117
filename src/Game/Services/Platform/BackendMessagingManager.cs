using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>What sends messages to players, where a system has something like that.</summary>
public interface IPushMessages
{
    /// <summary>From whom a message has come.</summary>
    Event<string> MessageReceived { get; }

    Event TokenReceived { get; }

    /// <summary>Throws when that isn't possible.</summary>
    void Register();
    void Unregister();
}

/// <summary>Registers adults for messages. A registration that fails is tried again at the next occasion.</summary>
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

    /// <summary>Until the next start.</summary>
    public void UnregisterPushNotifications()
    {
        if (configured) messages.Unregister();
    }
}
