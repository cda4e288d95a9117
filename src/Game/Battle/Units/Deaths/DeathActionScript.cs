using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>
/// The death of anything that had health. From then on, this is the unit's only action. This class removes the body immediately;
/// subclasses show its death first.
/// </summary>
public class DeathActionScript : ActionBehaviour
{
    public HealthBehaviour? health;
    [NameOf("sound")] public string soundName = "";

    protected TargetableBehaviour? targetable;
    protected IAudiable sound = new NullAudiable();

    /// <summary>Raised just before the body is removed.</summary>
    public Event RaiseDeathAnimationFinishedEvent { get; } = new();

    /// <summary>For a unit that uses the health of a different object.</summary>
    public void SetHealth(HealthBehaviour newHealth)
    {
        if (health != null) health.EventDeath.Remove(HandleDeathEvent);
        health = newHealth;
        health.EventDeath.Add(HandleDeathEvent);
    }

    public virtual bool IsVisible() => targetable == null || targetable.IsOnScreen;

    public override bool Run() => isActive;

    public void OnDeathAnimationFinished() => RaiseDeathAnimationFinishedEvent.Raise();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        sound = new AudioHandlerSoundGroup(soundName);
        if (health == null) health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(HandleDeathEvent);
    }

    protected virtual void PlayDeathSound() => sound.Play(Transform);

    protected virtual void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!CanHandleDeath()) return;
        PerformDeath();
        OnDeathAnimationFinished();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    protected bool CanHandleDeath()
    {
        if (!Enabled) Log.Warning("Death handler not enabled and handling death event.", Object);
        return Enabled;
    }

    /// <summary>Stops everything that affects the unit, and everything that the unit does.</summary>
    protected virtual void PerformDeath()
    {
        if (Exists(actions)) actions.StopRunningAction(this);
        var modifiers = targetable != null && targetable.modifiers != null ? targetable.modifiers : Get<ModifiersBehaviour>();
        if (modifiers != null) modifiers.RemoveAllModifiers();
        if (targetable != null) targetable.SetNotSelectable();
        isActive = true;
        if (IsVisible()) PlayDeathSound();
    }

    protected virtual void StopDeath() => StopRunning();
}
