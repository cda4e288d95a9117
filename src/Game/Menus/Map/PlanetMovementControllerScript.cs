using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

public interface PlanetMovementController : IEngineObject
{
    /// <summary>The press that goes on has dragged the map.</summary>
    bool IsMoving();
}

/// <summary>Tells whether the press that goes on has dragged the map.</summary>
public sealed class PlanetMovementControllerScript : Component, PlanetMovementController
{
    public Camera planetCamera = null!;
    public MapPanAndZoom panAndZoom = null!;
    public float dragTreshold = 10;

    private Vector2 cameraStartPosition;
    private bool isTapDown, isMoving;

    /// <summary>From the moment when the map has followed the hand by more than the threshold, to the end of the press.</summary>
    public bool IsMoving() => isMoving;

    // After the interface has heard of the release: the click that ends a drag still sees it.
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
        if (!wasDown || !panAndZoom.IsDragged) cameraStartPosition = place; // what glides on by itself was dragged by an earlier press
        if (Vector2.DistanceSquared(place, cameraStartPosition) > dragTreshold * dragTreshold) isMoving = true;
    }
}
