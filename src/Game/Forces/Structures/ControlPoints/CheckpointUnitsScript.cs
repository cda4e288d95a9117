using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>
/// The guards of a control point. They are teleported in one after the other when their player captures it, and out when it is lost.
/// </summary>
public sealed class CheckpointUnitsScript : Component
{
    public CheckpointScript checkpointScript = null!;

    /// <summary>The player who owns the guards.</summary>
    public string team = "";
    public Template unitTemplate = null!;

    /// <summary>Relative to the control point, one for each guard.</summary>
    public List<Vector2> unitPositions = [];

    /// <summary>Seconds between two guards.</summary>
    public float teleportDelay = 0.2f;

    private PoolableGameObjectStructReference[] unitInstances = []; // by position

    protected override void OnCreate()
    {
        unitInstances = new PoolableGameObjectStructReference[unitPositions.Count];
        checkpointScript.RaiseControlPointCapturedEvent.Add(HandleOnCapture);
        checkpointScript.RaiseControlPointDeathEvent.Add(HandleOnCheckpointLost);
    }

    private static bool IsStanding(SceneObject? guard) =>
        guard != null && guard.ActiveSelf && guard.Get<HealthBehaviour>() is var health && (health == null || health.IsAlive());

    private static void Beam(SceneObject guard, bool beamsIn, float delay, Action<SceneObject> atSwitch)
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController == null)
        {
            atSwitch(guard);
            return;
        }
        var teleport = world.EffectsController.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(effect =>
        {
            if (effect.GetEffectTarget() is { Exists: true } beamed) atSwitch(beamed);
        });
        if (beamsIn) teleport.TeleportIn(guard, delay, withEffect: true);
        else teleport.TeleportOut(guard, delay);
    }

    /// <summary>Only fills positions without a guard.</summary>
    private void HandleOnCapture(CheckpointScript point)
    {
        if (point.currentPlayer != team) return;
        for (var i = 0; i < unitInstances.Length; i++)
            if (!IsStanding(unitInstances[i].Reference)) SpawnInstance(i, teleportDelay * i);
    }

    private void SpawnInstance(int place, float delay)
    {
        var guard = PoolManager.Spawn(unitTemplate);
        if (guard == null) return;
        unitInstances[place].Reference = guard;
        guard.Transform.Place(new Vector3((checkpointScript.Transform.Position.ToVector2() + unitPositions[place]).RoundCoordinates(), 0));
        guard.SetActive(false);
        Beam(guard, beamsIn: true, delay, static beamed => beamed.SetActive(true));
    }

    private void HandleOnCheckpointLost(CheckpointScript point, string player)
    {
        for (var i = 0; i < unitInstances.Length; i++)
        {
            var guard = unitInstances[i].Reference;
            unitInstances[i].Reference = null;
            if (guard == null) continue;
            if (IsStanding(guard)) Beam(guard, beamsIn: false, teleportDelay * i, PoolManager.ReturnToPoolOrDestroy);
            else if (!guard.ActiveSelf) PoolManager.ReturnToPoolOrDestroy(guard); // it was still arriving
        }
    }
}
