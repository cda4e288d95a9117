using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>An overseer looks in at a place, and goes when he has been hurt enough.</summary>
[Requires(typeof(Spawner))]
public sealed class OverseerVisit : Component
{
    [NameOf("unit")] private const string Overseer = "peripheral/overseer";

    /// <summary>With so much of his health, of 100. At 0 he stays.</summary>
    public float leavesAt;

    /// <summary>Where he goes for people.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>What happens when he has been hurt enough, or can't come.</summary>
    public TriggerEvent? then;

    private HealthBehaviour? health; // while he is here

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
        Transform.SetPosition2(hurt.Transform.Position.ToVector2()); // a film may show him leave
        Leave();
        Tell();
    }

    private void Tell()
    {
        if (then != null) then.RaiseTriggerEvent();
    }
}
