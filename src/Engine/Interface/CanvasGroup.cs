namespace Quellmarch.Engine.Interface;

/// <summary>Fades an object of a canvas together with everything below it, and decides whether the player can use it.</summary>
public sealed class CanvasGroup : Component, IFadable
{
    public float Alpha = 1;

    /// <summary>Whether buttons in it work.</summary>
    public bool Interactable = true;

    /// <summary>Keeps the pointer from reaching things behind; otherwise the pointer passes through.</summary>
    public bool BlocksPointer = true;

    float IFadable.Alpha
    {
        get => Alpha;
        set => Alpha = value;
    }
}
