using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>An overseer visits a place, and leaves when he has been hurt enough.</summary>
[Requires(typeof(Spawner))]
public sealed class OverseerVisit : Component
{
    [NameOf("unit")] private const string Overseer = "peripheral/overseer";

    /// <summary>He leaves when his health falls to this percentage. With 0, he never leaves.</summary>
    public float leavesAt;

    /// <summary>The zone where he attacks units.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>Raised when he has been hurt enough, or if he can't come.</summary>
    public TriggerEvent? then;

    private HealthBehaviour? health; // only set while he is there

    public void Come()
    {
        var overseer = Get<Spawner>()!.SpawnUnit(new WaveSpawn(Overseer, 0, 0) { pathIndex = Utils.NO_PATH });
        if (overseer == null)
        {
            Log.Error("No overseer can come", this);
            Tell();
            return;
        }
        overseer.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        health = overseer.Get<HealthBehaviour>()!;
        health.EventDamageReceived.Add(OnDamageReceived);
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        overseer.SetActive(false);
        teleport.TeleportIn(overseer, 0, withEffect: true);
    }

    public void Leave()
    {
        if (health == null) return;
        health.EventDamageReceived.Remove(OnDamageReceived);
        TriggerLogicMinigame.TeleportOut(health.Object, 0);
        health = null;
    }

    private void OnDamageReceived(HealthBehaviour hurt, DamageData damage)
    {
        if (!hurt.IsLessThan(leavesAt / 100)) return;
        Transform.SetPosition2(hurt.Transform.Position.ToVector2()); // a film may show him leaving
        Leave();
        Tell();
    }

    private void Tell()
    {
        if (then != null) then.RaiseTriggerEvent();
    }
}
