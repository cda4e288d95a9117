using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Moves a unit onto the battlefield from a place without a path.</summary>
public class UnitSpawnScript : UnitSpawnBaseScript
{
    protected NavMovementBehaviour? movement;

    private bool setSpawnDestination; // in the next step
    private Vector3? spawnDestinationPoint;

    public override void Spawn()
    {
        base.Spawn();
        setSpawnDestination = true;
    }

    public virtual void Spawn(Vector3 destinationPoint)
    {
        Spawn();
        spawnDestinationPoint = destinationPoint;
    }

    public override bool Run()
    {
        if (!isActive || movement == null) return isActive;
        if (setSpawnDestination) SetDestination(movement);
        if (movement.CanMove && (movement.GetNavMovement().IsInsideNavMesh() || !movement.Move())) StopRunning();
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement == null) return;
        movement.Stop();
        movement.GetNavMovement().PathfindingEnabled = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        movement = Get<NavMovementBehaviour>();
    }

    private void SetDestination(NavMovementBehaviour movement)
    {
        if (spawnDestinationPoint is { } point) movement.GetNavMovement().PathfindingEnabled = false;
        else point = Transform.Position;
        movement.SetDestination(point.ToVector2());
        setSpawnDestination = false;
        spawnDestinationPoint = null;
    }
}
