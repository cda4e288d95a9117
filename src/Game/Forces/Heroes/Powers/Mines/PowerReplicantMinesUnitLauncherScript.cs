using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>A clone in the air. Where it lands, it becomes a mine that walks on to its place.</summary>
public sealed class PowerReplicantMinesUnitLauncherScript : Component, Poolable
{
    private PowerReplicantMinesController? controller;
    private Vector2 targetPosition;

    public void Configure(PowerReplicantMinesController controller, Vector2 targetPosition)
    {
        (this.controller, this.targetPosition) = (controller, targetPosition);
        controller.OnLauncherSpawned(this);
    }

    public void OnPooled() => LeaveController();

    protected override void OnCreate() => Get<ParabolaBehaviour>()!.EventDestinationReached.Add((_, _) => Land());

    protected override void OnDestroy() => LeaveController();

    private void Land()
    {
        if (controller != null && controller.PutMine(Transform.Position.ToVector2()) is { Exists: true } mine)
        {
            var way = mine.Get<ChangeRallyPointBehaviour>()!;
            way.Stop();
            way.ChangeRallyPoint(targetPosition, showFeedback: false);
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Called after its mine has been created, because the controller ends when nothing is left.</summary>
    private void LeaveController()
    {
        var left = controller;
        controller = null;
        if (left != null) left.OnLauncherDestroyed(this);
    }
}
