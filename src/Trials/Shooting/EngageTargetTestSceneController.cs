using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A unit gets a zone to guard. The log shows what it is doing.</summary>
internal sealed class EngageTargetTestSceneController : BaseTestSceneScript
{
    public PatrolZoneBehaviourBase patrolZone = null!;
    public SceneObject? fellplague;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "the fellplague guards its zone", () =>
        {
            if (fellplague != null) fellplague.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(patrolZone);
        });
    }

    protected override void OnLateFrame()
    {
        var actions = fellplague == null ? null : fellplague.Get<ActionsBehaviour>();
        var running = actions == null ? null : actions.RunningAction;
        if (running != null) Log.Info($"F.running: {running.GetType().Name}");
    }
}
