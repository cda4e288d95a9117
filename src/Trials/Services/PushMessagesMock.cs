using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Push messages for a test, which decides whether they are available.</summary>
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
