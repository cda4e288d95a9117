using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Where popups about something belong, by name.</summary>
public sealed class ContextPopupAttach : Component
{
    public string attachName = "";
}
