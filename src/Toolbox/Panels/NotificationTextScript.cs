using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>A box that slides in with a text, and disappears by itself or when it is clicked.</summary>
public sealed class NotificationTextScript : Component, IPointerClick
{
    private const float SlideTime = 0.4f;

    public Label title = null!;
    public Label description = null!;
    public NamedImage iconNamedSprite = null!;
    public NamedImage spriteAttributes = null!;

    /// <summary>The part that moves.</summary>
    public RectTransform dataSquare = null!;

    /// <summary>The hidden position, relative to the visible one.</summary>
    public Vector2 offsetPosition = new(-250, 0);

    public bool autoClose = true;

    /// <summary>In seconds of game time.</summary>
    public Accumulator autoCloseTime = new() { total = 10 };

    private Vector2 originalPosition;

    /// <summary>Raised when it starts to disappear.</summary>
    public Event<NotificationTextScript> EventHide { get; } = new();

    public bool IsVisible { get; private set; }

    public void SetDescription(string title, string description)
    {
        this.title.SetLocalizedText(title);
        this.description.SetLocalizedText(description);
    }

    public void SetIcon(string icon, string attributes)
    {
        iconNamedSprite.Show(icon);
        spriteAttributes.Show(attributes);
    }

    /// <summary>Slides in, shifted by this distance from its usual position.</summary>
    public void Show(Vector2 shift = default)
    {
        originalPosition = shift;
        dataSquare.AnchoredPosition = shift + offsetPosition;
        Appear();
        Slide(shift);
    }

    /// <summary>Appears immediately over a place in the battle.</summary>
    public void ShowOver(Vector2 worldPoint)
    {
        if (UniqueGameObjects.GetWorldCamera() is { } camera) dataSquare.Transform.SetPosition2(camera.WorldToScreen(worldPoint));
        originalPosition = dataSquare.AnchoredPosition;
        Appear();
    }

    public void Hide()
    {
        if (!IsVisible) return;
        IsVisible = false;
        EventHide.Raise(this);
        Slide(originalPosition + offsetPosition).OnComplete(Object.Destroy);
    }

    public void OnPointerClick(PointerEvent pointer) => Hide();

    protected override void OnPhysicsStep()
    {
        if (!autoClose || !IsVisible) return;
        autoCloseTime.Increase(Time.Delta);
        if (autoCloseTime.IsFull()) Hide();
    }

    private void Appear()
    {
        dataSquare.Object.SetActive(true);
        IsVisible = true;
    }

    private Tween Slide(Vector2 to)
    {
        Work.Cancel(dataSquare.Object);
        Tween.MoveLocalY(dataSquare.Object, to.Y, SlideTime).On(dataSquare).Ease(Easing.CubicOut);
        return Tween.MoveLocalX(dataSquare.Object, to.X, SlideTime).On(dataSquare).Ease(Easing.CubicOut);
    }
}
