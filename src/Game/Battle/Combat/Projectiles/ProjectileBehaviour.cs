namespace Quellmarch.Combat;

/// <summary>
/// The current and previous position, direction and height of a projectile. Normal positions are screen positions, with the height
/// added to y. 3D positions contain the point on the ground and the height above it.
/// </summary>
public sealed class ProjectileBehaviour : Component
{
    private Vector2 currentPosition, currentDirection;
    private float currentHeight;

    public Vector2 PreviousPosition { get; private set; }
    public Vector2 PreviousDirection { get; private set; }
    public float PreviousHeight { get; private set; }

    public Vector2 CurrentPosition
    {
        get => currentPosition;
        set => (PreviousPosition, currentPosition) = (currentPosition, value);
    }

    public Vector2 CurrentDirection
    {
        get => currentDirection;
        set => (PreviousDirection, currentDirection) = (currentDirection, value);
    }

    public float CurrentHeight
    {
        get => currentHeight;
        set => (PreviousHeight, currentHeight) = (currentHeight, value);
    }

    public void SetCurrentPosition3d(Vector3 position)
    {
        CurrentPosition = position.ProjectFrom3d();
        CurrentHeight = position.Z;
    }

    public Vector3 GetCurrentPositon() => new(currentPosition.X, currentPosition.Y - currentHeight, currentHeight);

    public Vector3 GetPreviousPosition() => new(PreviousPosition.X, PreviousPosition.Y - PreviousHeight, PreviousHeight);
}
