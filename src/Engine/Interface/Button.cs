using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Something to press. It shows its state with the colors and sprites of <see cref="Target"/>, and with a state animator if it
/// has one.
/// </summary>
public sealed class Button : Component, IPointerHover, IPointerPress, IPointerClick
{
    public bool Interactable = true;

    /// <summary>The graphic that changes with the state; null means the object's first one.</summary>
    public Graphic? Target;

    public ButtonLook Normal = new();
    public ButtonLook Hover = new();
    public ButtonLook Pressed = new();
    public ButtonLook Disabled = new() { Greyed = true };

    private static readonly Material grey = new("Grey", Effect.Grey);

    private WidgetState state;
    private bool isHovered, isHeld;

    /// <summary>Raised when the player clicks the button and it works.</summary>
    public Event Clicked { get; } = new();

    public WidgetState State => state;

    /// <summary>Whether the button can be used now: neither it nor a group around it is disabled.</summary>
    public bool Works => Interactable && IsLetWork && IsActiveAndEnabled;

    /// <summary>Set by the groups around it.</summary>
    internal bool IsLetWork
    {
        get => field;
        set
        {
            field = value;
            ShowState();
        }
    } = true;

    /// <summary>How far the picture's face has moved down, together with everything on the button.</summary>
    internal Vector2 ContentShift => Look.ContentShift;

    private ButtonLook Look => state switch
    {
        WidgetState.Hover => Hover,
        WidgetState.Pressed => Pressed,
        WidgetState.Disabled => Disabled,
        _ => Normal,
    };

    /// <summary>Acts as if the player had clicked it.</summary>
    public void Click()
    {
        if (Works) Clicked.Raise();
    }

    /// <summary>Call this when its looks have changed.</summary>
    internal void ShowAgain()
    {
        if (IsActiveAndEnabled) Show(state);
    }

    void IPointerHover.OnPointerEnter(PointerEvent pointer)
    {
        isHovered = true;
        ShowState();
    }

    void IPointerHover.OnPointerExit(PointerEvent pointer)
    {
        isHovered = false;
        ShowState();
    }

    void IPointerPress.OnPointerDown(PointerEvent pointer)
    {
        isHeld = true;
        ShowState();
    }

    void IPointerPress.OnPointerUp(PointerEvent pointer)
    {
        isHeld = false;
        ShowState();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Click();

    protected override void OnEnable() => Show(Works ? WidgetState.Normal : WidgetState.Disabled);

    protected override void OnDisable() => isHovered = isHeld = false;

    private void ShowState()
    {
        var now = !Works ? WidgetState.Disabled
            : isHeld && isHovered ? WidgetState.Pressed
            : isHovered || isHeld ? WidgetState.Hover
            : WidgetState.Normal;
        if (now != state) Show(now);
    }

    private void Show(WidgetState now)
    {
        state = now;
        var target = Target != null ? Target : Get<Graphic>();
        if (target != null)
        {
            target.StateTint = Look.Tint;
            target.StateMaterial = Look.Greyed ? grey : null;
            if (target is Image image) image.StateSprite = Look.Sprite;
        }

        if (Get<StateAnimator>() is StateAnimator animator && animator.Has(now.ToString())) animator.Play(now.ToString());
    }
}

public enum WidgetState
{
    Normal,
    Hover,
    Pressed,
    Disabled,
}

/// <summary>How a button differs in one state.</summary>
public sealed class ButtonLook
{
    /// <summary>Multiplied by the target's color.</summary>
    public Color Tint = Color.White;

    /// <summary>Replaces an image's sprite; if empty, the image keeps its own.</summary>
    public SpriteHandle Sprite;

    public bool Greyed;

    /// <summary>Moves everything on the button without moving its rectangles.</summary>
    public Vector2 ContentShift;
}
