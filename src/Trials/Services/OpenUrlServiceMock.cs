using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Provides links typed by the tester instead of those that the game is opened with.</summary>
public sealed class OpenUrlServiceMock : Component, OpenUrlService
{
    public string pendingUrl = "";

    public string GetPendingUrl() => pendingUrl;

    public void ClearPendingUrl() => pendingUrl = "";
}
