using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>A button among the sprites of the battlefield. Its color shows its state.</summary>
public sealed class GenericRectangleButtonBehaviour : TouchBehaviour
{
    public Color pressedColor = Color.White;
    public Color selectedColor = Color.White;
    public Color releasedColor = Color.White;
    public Camera? theCamera;

    /// <summary>The camera's object, used when no camera is set. If this is empty too, the world camera is used.</summary>
    public string cameraName = "";

    /// <summary>Added to the width and height of the picture.</summary>
    public Vector2 extraArea;

    private Sprite sprite = null!;

    public Event<GenericRectangleButtonBehaviour> onButtonPressed { get; } = new();

    /// <summary>Raised only when the touch also ends on the button.</summary>
    public Event<GenericRectangleButtonBehaviour> onButtonReleased { get; } = new();

    public bool isSelected { get; private set; }

    /// <summary>Shows the button as selected until it is pressed or unselected.</summary>
    public void Select() => (isSelected, sprite.Color) = (true, selectedColor);

    public void Unselect() => (isSelected, sprite.Color) = (false, releasedColor);

    /// <summary>Removes all listeners.</summary>
    public void ForgetHandlers()
    {
        onButtonPressed.Clear();
        onButtonReleased.Clear();
    }

    public bool IsInside(KelvTouch touch)
    {
        if (theCamera == null) return false;
        var area = sprite.LocalBounds;
        area.Size += new Vector3(extraArea, 0);
        return area.Contains(Transform.ToLocal(new Vector3(theCamera.ScreenToWorld(touch.position), 0)) with { Z = 0 });
    }

    public override bool BeginTouch(KelvTouch touch)
    {
        if (!IsInside(touch)) return false;
        sprite.Color = pressedColor;
        onButtonPressed.Raise(this);
        return true;
    }

    public override void EndTouch(KelvTouch touch)
    {
        sprite.Color = releasedColor;
        if (!touch.canceled && IsInside(touch)) onButtonReleased.Raise(this);
    }

    protected override void OnCreate() => sprite = Get<Sprite>()!;

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);
}
