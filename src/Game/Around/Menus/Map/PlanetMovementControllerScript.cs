using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

public interface PlanetMovementController : IEngineObject
{
    /// <summary>Whether the current press has dragged the map.</summary>
    bool IsMoving();
}

/// <summary>Detects whether the current press has dragged the map.</summary>
public sealed class PlanetMovementControllerScript : Component, PlanetMovementController
{
    public Camera planetCamera = null!;
    public MapPanAndZoom panAndZoom = null!;
    public float dragTreshold = 10;

    private Vector2 cameraStartPosition;
    private bool isTapDown, isMoving;

    /// <summary>True from the moment when the map has moved by more than the threshold until the end of the press.</summary>
    public bool IsMoving() => isMoving;

    // Runs after the interface has handled the release, so that the click at the end of a drag can still be recognized.
    protected override void OnLateFrame()
    {
        var wasDown = isTapDown;
        isTapDown = Input.Held(Key.Mouse0) || Input.Touches.Count > 0 && Input.Touches[0].Phase != TouchPhase.Ended;
        if (!isTapDown)
        {
            isMoving = false;
            return;
        }

        var place = new Vector2(planetCamera.Transform.Position.X, planetCamera.Transform.Position.Y);
        if (!wasDown || !panAndZoom.IsDragged) cameraStartPosition = place; // a gliding map was dragged by an earlier press
        if (Vector2.DistanceSquared(place, cameraStartPosition) > dragTreshold * dragTreshold) isMoving = true;
    }
}
