using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Hears the next tap anywhere on the screen, which sends a tooltip away.</summary>
public sealed class TooltipTapScript : Component
{
    public const int defaultTouchForTap = 0;
    public const Key defaultMouseButtonForTap = Key.Mouse0;

    /// <summary>Or when the button or the finger is let go.</summary>
    public bool tapOnPress = true;

    /// <summary>What the tooltip explains. A tap there leaves it: the click that follows would only show it again.</summary>
    [NotAuthored] public SceneObject? explained;

    public Event OnTapEvent { get; } = new();

    /// <summary>For a button that closes it.</summary>
    public void OnTap() => OnTapEvent.Raise();

    protected override void OnLateFrame()
    {
        if (IsTapped() && !IsOverExplained()) OnTap();
    }

    private bool IsTapped()
    {
        if (Input.Touches.Count == 0) return tapOnPress ? Input.Pressed(defaultMouseButtonForTap) : Input.Released(defaultMouseButtonForTap);
        for (var i = 0; i < Input.Touches.Count; i++)
            if (Input.Touches[i] is var touch && touch.Id == defaultTouchForTap) return touch.Phase == (tapOnPress ? TouchPhase.Began : TouchPhase.Ended);
        return false;
    }

    private bool IsOverExplained()
    {
        if (explained == null) return false;
        var hit = Pointers.At(Input.Touches.Count > 0 ? Input.Touches[0].Position : Input.Pointer);
        for (var part = hit == null ? null : hit.Transform; part != null; part = part.Parent)
            if (part == explained.Transform) return true;
        return false;
    }
}
