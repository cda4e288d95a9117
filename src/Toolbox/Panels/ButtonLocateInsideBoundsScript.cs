using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

public enum VerticalLocation
{
    Top = 0,
    Middle = 1,
    Bottom = 2,
}

public enum HorizontalLocation
{
    Left = 0,
    Middle = 1,
    Right = 2,
}

/// <summary>Keeps an object at an edge, in a corner or at the center of a camera's view. The object has to be below that camera.</summary>
public class ButtonLocateInsideBoundsScript : Component
{
    public Vector3 insideScreenOffset;

    /// <summary>The point of the object that is placed there: 0 is its left or lower edge, 1 the right or upper one.</summary>
    public Vector2 objectAnchor = new(0.5f);

    public VerticalLocation verticalLocation;
    public HorizontalLocation horizontalLocation;
    public string cameraName = UniqueGameObjects.GUI_CAMERA_ID;

    /// <summary>The object's bounds.</summary>
    public Bounds bounds;

    private Camera? myCamera;

    /// <summary>The object's current bounds.</summary>
    public virtual Bounds GetBounds() => bounds;

    public void UpdatePositionFromConfiguration()
    {
        FindCamera();
        UpdatePositionToCamera();
    }

    /// <summary>Calculates the offset from the object's current position.</summary>
    public void UpdateConfigurationFromPosition()
    {
        FindCamera();
        UpdatePositionFromCamera();
    }

    public void UpdatePositionToCamera()
    {
        if (myCamera == null) return;
        var place = GetScreenPoint(myCamera.Extents) + insideScreenOffset.ToVector2() - GetAnchorShift();
        Transform.LocalPosition = new Vector3(MathF.Round(place.X), MathF.Round(place.Y), Transform.LocalPosition.Z);
    }

    public void UpdatePositionFromCamera()
    {
        if (myCamera == null) return;
        var place = Transform.LocalPosition;
        insideScreenOffset = new Vector3(place.ToVector2() + GetAnchorShift() - GetScreenPoint(myCamera.Extents), place.Z);
    }

    protected override void OnEnable() => UpdatePositionFromConfiguration();

    protected override void OnLateFrame() => UpdatePositionToCamera();

    private void FindCamera()
    {
        if (myCamera == null) myCamera = GameObjectExtensions.Find<Camera>(cameraName);
    }

    private Vector2 GetAnchorShift() => (objectAnchor - new Vector2(0.5f)) * GetBounds().Size.ToVector2();

    private Vector2 GetScreenPoint(Rect screen) => new(
        horizontalLocation switch { HorizontalLocation.Left => screen.X, HorizontalLocation.Right => screen.Right, _ => screen.Center.X },
        verticalLocation switch { VerticalLocation.Top => screen.Top, VerticalLocation.Bottom => screen.Y, _ => screen.Center.Y });
}
