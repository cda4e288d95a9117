using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Interface;

/// <summary>Something to press. It shows its state by the colours and sprites of <see cref="Target"/>, and by a state animator if it has one.</summary>
public sealed class Button : Component, IPointerHover, IPointerPress, IPointerClick
{
    public bool Interactable = true;

    /// <summary>What changes with the state; null is the first graphic of the object.</summary>
    public Graphic? Target;

    public ButtonLook Normal = new();
    public ButtonLook Hover = new();
    public ButtonLook Pressed = new();
    public ButtonLook Disabled = new() { Greyed = true };

    private static readonly Material Grey = new("Grey", Effect.Grey);

    private WidgetState state;
    private bool isHovered, isHeld;

    /// <summary>Clicked while it may be used.</summary>
    public Event Clicked { get; } = new();

    public WidgetState State => state;

    /// <summary>May be used now: itself, and by the groups around it.</summary>
    public bool Works => Interactable && IsLetWork && IsActiveAndEnabled;

    /// <summary>Said by the groups around it.</summary>
    internal bool IsLetWork
    {
        get => field;
        set
        {
            field = value;
            ShowState();
        }
    } = true;

    /// <summary>By how much the picture's face is lower, and with it all that lies on the button.</summary>
    internal Vector2 ContentShift => Look.ContentShift;

    private ButtonLook Look => state switch
    {
        WidgetState.Hover => Hover,
        WidgetState.Pressed => Pressed,
        WidgetState.Disabled => Disabled,
        _ => Normal,
    };

    /// <summary>As if the player had clicked it.</summary>
    public void Click()
    {
        if (Works) Clicked.Raise();
    }

    /// <summary>Its looks have changed.</summary>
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
            target.StateMaterial = Look.Greyed ? Grey : null;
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
    /// <summary>Multiplies the colour of the target.</summary>
    public Color Tint = Color.White;

    /// <summary>Replaces the sprite of an image; empty keeps it.</summary>
    public SpriteHandle Sprite;

    public bool Greyed;

    /// <summary>Moves what lies on the button, without moving its rectangles.</summary>
    public Vector2 ContentShift;
}
