using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Stays at the edge of a camera's view when its own position is outside.</summary>
public class ButtonTruncateToWindowBehaviour : Component
{
    /// <summary>The distance from every edge.</summary>
    public float innerOffset = 20;

    /// <summary>Empty for the world's camera.</summary>
    public string cameraName = "";

    protected Camera? myCamera;

    private Vector3 originalPosition;

    /// <summary>The position without regard to the edges.</summary>
    public virtual Vector3 GetOriginalPosition() => originalPosition;

    protected override void OnStart()
    {
        originalPosition = Transform.Position;
        myCamera = cameraName.Length > 0 ? GameObjectExtensions.Find<Camera>(cameraName) : UniqueGameObjects.GetWorldCamera();
        if (myCamera == null) Enabled = false;
    }

    protected override void OnLateFrame()
    {
        if (myCamera == null) return;
        var wanted = GetOriginalPosition();
        Transform.LocalPosition = new Vector3(KeepInside(wanted.ToVector2()), wanted.Z);
    }

    protected Vector2 KeepInside(Vector2 place)
    {
        var view = myCamera!.View;
        return new Vector2(Keep(place.X, view.X, view.Right), Keep(place.Y, view.Y, view.Top));
    }

    private float Keep(float value, float low, float high) => value > high - innerOffset ? high - innerOffset : Math.Max(value, low + innerOffset);
}
