using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Takes a unit out of the battle when its squad is sent home.</summary>
public class RecallActionScript : ActionBehaviour
{
    private HealthBehaviour? health;

    public Event<SceneObject> EventOnRecall { get; } = new();

    /// <summary>False if the unit is dead or busy with something more important.</summary>
    public bool CanRecall() => !isActive && (health == null || health.IsAlive()) && (!Exists(actions) || actions.CanStopRunningAction(this));

    public void Recall()
    {
        if (!Exists(actions) || actions.StopRunningAction(this)) PerformRecall();
    }

    public void PerformRecall()
    {
        Get<ModifiersBehaviour>()?.RemoveAllModifiers();
        if (health != null) (health.Enabled, health.LifebarVisible) = (false, false); // until the unit is active again
        OnRecall();
        Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    protected virtual void OnRecall() => EventOnRecall.Raise(Object);

    protected override void OnCreate() => health = Get<HealthBehaviour>();
}
