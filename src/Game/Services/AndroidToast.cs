using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>The short messages that Android displays on top of everything else.</summary>
public interface AndroidToast
{
    void ShowShortDuration(string text);
    void ShowLongDuration(string text);
}

/// <summary>The replacement for other systems: it only writes to the developers' log.</summary>
public sealed class AndroidToastMock : AndroidToast
{
    public void ShowShortDuration(string text) => Show(text);

    public void ShowLongDuration(string text) => Show(text);

    private static void Show(string text)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log($"AndroidToastMock: {text}");
    }
}
