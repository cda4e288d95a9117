using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Reports the next tap anywhere on the screen, which closes a tooltip.</summary>
public sealed class TooltipTapScript : Component
{
    public const int defaultTouchForTap = 0;
    public const Key defaultMouseButtonForTap = Key.Mouse0;

    /// <summary>If false, it reacts to the release instead.</summary>
    public bool tapOnPress = true;

    /// <summary>The object that the tooltip explains. A tap there is ignored, because the following click would open the tooltip again.</summary>
    [NotAuthored] public SceneObject? explained;

    public Event OnTapEvent { get; } = new();

    /// <summary>Called by a button that closes the tooltip.</summary>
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
