namespace Quellmarch.Engine.Interface;

/// <summary>Lets the pointer find what lies on its object's canvas. Without it, or while it is disabled, the pointer goes through.</summary>
public sealed class CanvasRaycaster : Component;
