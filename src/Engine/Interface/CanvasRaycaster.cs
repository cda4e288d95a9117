namespace Quellmarch.Engine.Interface;

/// <summary>Lets the pointer find what is on its object's canvas. Without it, or while it is disabled, the pointer passes through.</summary>
public sealed class CanvasRaycaster : Component;
