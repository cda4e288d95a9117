namespace Quellmarch.Hud;

/// <summary>Marks the place for popups about an object. It is found by name.</summary>
public sealed class ContextPopupAttach : Component
{
    public string attachName = "";
}
