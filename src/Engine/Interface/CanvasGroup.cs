namespace Quellmarch.Engine.Interface;

/// <summary>Fades an object of a canvas together with all below it, and says whether the player can use them.</summary>
public sealed class CanvasGroup : Component, IFadable
{
    public float Alpha = 1;

    /// <summary>Buttons in it work.</summary>
    public bool Interactable = true;

    /// <summary>Takes the pointer from what lies behind; otherwise the pointer goes through.</summary>
    public bool BlocksPointer = true;

    float IFadable.Alpha
    {
        get => Alpha;
        set => Alpha = value;
    }
}
