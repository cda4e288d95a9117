namespace Quellmarch.Engine.Interface;

/// <summary>Lets the pointer find what is on its object's canvas. Without it, or while it is disabled, the pointer passes through.</summary>
public sealed class CanvasRaycaster : Component
{
    /// <summary>
    /// For panels over a battle: they keep only what they use themselves, which is the left mouse button on things that can be pressed. All other
    /// presses belong to the world behind. The pointer still hovers over everything.
    /// </summary>
    public bool SharesPresses;
}
