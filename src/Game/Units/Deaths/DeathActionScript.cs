using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>
/// The end of whatever had health. From the death on it is the only action of the unit; this one takes the body away at once,
/// others let it fall and fade first.
/// </summary>
public class DeathActionScript : ActionBehaviour
{
    public HealthBehaviour? health;
    [NameOf("sound")] public string soundName = "";

    protected TargetableBehaviour? targetable;
    protected IAudiable sound = new NullAudiable();

    /// <summary>The body is about to go.</summary>
    public Event RaiseDeathAnimationFinishedEvent { get; } = new();

    /// <summary>For a handler whose health is that of another object.</summary>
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

    /// <summary>Nothing acts on the unit any more, and it acts no more itself.</summary>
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
