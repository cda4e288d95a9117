using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// An overseer visits a place, and leaves when he has been hurt enough, or has seen enough. This object follows him. If it has a
/// <see cref="FixedUnitVisionScript"/>, the player sees him everywhere from then on.
/// </summary>
[Requires(typeof(Spawner))]
public sealed class OverseerVisit : Component
{
    [NameOf("unit")] private const string Overseer = "peripheral/overseer";

    private const float Half = 0.5f;

    /// <summary>He leaves when his health falls to this percentage. With 0, he never leaves.</summary>
    public float leavesAt;

    /// <summary>The zone where he attacks units.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>Raised when he has been hurt enough, or if he can't come. If it is set, he is marked for the current goal.</summary>
    public TriggerEvent? then;

    /// <summary>If it is set, he beams himself there when he has lost half of what he endures, to rest.</summary>
    public PatrolZoneBehaviourBase? refuge;

    /// <summary>Raised when he does.</summary>
    public TriggerEvent? rests;

    /// <summary>His panel, which shows how much he still endures.</summary>
    public Template? viewTemplate;

    /// <summary>For a short visit: shows whom he will attack, and is there before him.</summary>
    public SceneObject? sight;

    /// <summary>Seconds of a short visit: to get out of his sight, and until he leaves again.</summary>
    public float warning = 4, stay = 8;

    private HealthBehaviour? health; // only set while he is there
    private bool isResting;
    private BossFightView? view;

    public void LookIn() => Work.Start(this, VisitShortly());

    /// <summary>Whether he is there, and the place is in his zone.</summary>
    public bool Watches(Vector2 place) => health != null && Utils.IsInRange(zone.GetCenter().ToVector2(), place, 0, zone.range);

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
        health.leavesAt = leavesAt / 100;
        health.EventDamageReceived.Add(OnDamageReceived);
        Appear(overseer);
        if (then != null && TriggerLogic.Current is TriggerLogicCampaign { MissionsManager: var missions })
            missions.ShowObjectiveIndicator(overseer, missions.GetMainMission().GetCurrentObjective());
        Get<FixedUnitVisionScript>()?.Enabled = true;
        Get<OverseerAim>()?.Watch(overseer);
        if (viewTemplate != null) view = BossFightView.Open(viewTemplate, health);
    }

    public void Leave()
    {
        if (sight != null) sight.SetActive(false);
        Get<OverseerAim>()?.Stop();
        if (health == null) return;
        health.EventDamageReceived.Remove(OnDamageReceived);
        TriggerLogicMinigame.TeleportOut(health.Object, 0);
        health = null;
        if (view != null) view.Close();
    }

    protected override void OnPhysicsStep()
    {
        if (health != null) Transform.SetPosition2(health.Transform.Position.ToVector2());
    }

    protected override void OnFrame()
    {
        if (health != null && view != null) view.SetCurrentHealth(health.GetFactorToLose());
    }

    private static void Appear(SceneObject overseer)
    {
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        overseer.SetActive(false);
        teleport.TeleportIn(overseer, 0, withEffect: true);
    }

    private IEnumerator<Wait> VisitShortly()
    {
        if (sight != null) sight.SetActive(true);
        yield return Wait.Seconds(warning);
        Come();
        yield return Wait.Seconds(stay);
        Leave();
    }

    private void Rest()
    {
        isResting = true;
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(static beamed =>
        {
            if (beamed.GetEffectTarget() is { Exists: true } overseer) overseer.Get<ActionsBehaviour>()!.StopRunningAction(); // away, he couldn't end it
        });
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        teleport.EventTeleportEffectCompleted.Add(beamed =>
        {
            if (beamed.GetEffectTarget() is not { Exists: true } overseer || health == null) return;
            overseer.Transform.Place(refuge!.Transform.Position);
            overseer.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(refuge);
            Appear(overseer);
            if (rests != null) rests.RaiseTriggerEvent();
        });
        teleport.TeleportOut(health!.Object, 0);
    }

    private void OnDamageReceived(HealthBehaviour hurt, DamageData damage)
    {
        if (refuge != null && !isResting && hurt.GetFactorToLose() < Half) Rest();
        if (hurt.GetFactorToLose() > 0) return;
        Leave();
        Tell();
    }

    private void Tell()
    {
        if (then != null) then.RaiseTriggerEvent();
    }
}
