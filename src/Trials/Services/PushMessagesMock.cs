using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Messages to players, in a trial that decides whether they can be had.</summary>
internal sealed class PushMessagesMock : IPushMessages
{
    public bool IsAvailable { get; set; } = true;

    public Event<string> MessageReceived { get; } = new();

    public Event TokenReceived { get; } = new();

    public void Register()
    {
        if (!IsAvailable) throw new NotSupportedException("nobody here sends messages");
        TokenReceived.Raise();
    }

    public void Unregister() => Log.Info("No more messages");
}
