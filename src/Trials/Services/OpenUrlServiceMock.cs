using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Links that somebody writes himself, in place of those with which the game is opened.</summary>
public sealed class OpenUrlServiceMock : Component, OpenUrlService
{
    public string pendingUrl = "";

    public string GetPendingUrl() => pendingUrl;

    public void ClearPendingUrl() => pendingUrl = "";
}
