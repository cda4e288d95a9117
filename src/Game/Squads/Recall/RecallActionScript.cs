using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Takes a unit out of the fight when its squad is called home.</summary>
public class RecallActionScript : ActionBehaviour
{
    private HealthBehaviour? health;

    public Event<SceneObject> EventOnRecall { get; } = new();

    /// <summary>The dead can't, nor can who does something more important.</summary>
    public bool CanRecall() => !isActive && (health == null || health.IsAlive()) && (!Exists(actions) || actions.CanStopRunningAction(this));

    public void Recall()
    {
        if (!Exists(actions) || actions.StopRunningAction(this)) PerformRecall();
    }

    public void PerformRecall()
    {
        Get<ModifiersBehaviour>()?.RemoveAllModifiers();
        if (health != null) (health.Enabled, health.LifebarVisible) = (false, false); // until he is back in play
        OnRecall();
        Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    protected virtual void OnRecall() => EventOnRecall.Raise(Object);

    protected override void OnCreate() => health = Get<HealthBehaviour>();
}
