using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Adds blood, sparks and a death sound. A different component removes the body.</summary>
public class GenericDeathEffectScript : Component, Poolable
{
    /// <summary>Determines the sound.</summary>
    public UnitSize unitSize;
    public GenericDeathConfigurationAsset? deathConfiguration;

    protected HealthBehaviour? health;
    protected TargetableBehaviour? targetable;
    protected IAudiable? sound;

    private int disabledCount;

    public bool IsDisabled => disabledCount > 0;

    /// <summary>Counted: each call with true needs one with false.</summary>
    public void SetDisabled(bool disabled) => disabledCount += disabled ? 1 : -1;

    public void OnPooled() => disabledCount = 0;

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        health = Get<HealthBehaviour>();
        if (health != null)
        {
            health.EventDeath.Add(HandleDeathEvent);
            health.EventDeath.Add(LeaveTraces);
        }
        ChooseSound();
    }

    protected void ChooseSound()
    {
        if (deathConfiguration == null) return;
        var name = unitSize switch
        {
            UnitSize.Small or UnitSize.Medium => deathConfiguration.deathSoundConfiguration.soundSmall,
            UnitSize.Big => deathConfiguration.deathSoundConfiguration.soundBig,
            _ => "",
        };
        if (name.Length > 0) sound = new AudioHandlerSoundGroup(name);
    }

    /// <summary>The point on the ground and the height above it.</summary>
    protected virtual Vector3 GetEffectPosition() => Transform.Position with { Z = 0 };

    protected virtual void HandleDeathEvent(HealthBehaviour dead)
    {
        if (IsDisabled || !IsDeathSeen(dead)) return;
        foreach (var effect in deathConfiguration!.deathEffects) SpawnParticle(effect);
        ExtraDeathLogic();
    }

    protected bool IsDeathSeen(HealthBehaviour dead)
    {
        if (Enabled) return deathConfiguration != null && !dead.IsDeathAnimationDisabled && (targetable == null || targetable.IsOnScreen);
        Log.Warning("Death effect not enabled and handling death event.", Object);
        return false;
    }

    /// <summary>Also leaves traces out of the player's sight, because the player may see them later.</summary>
    private void LeaveTraces(HealthBehaviour dead)
    {
        if (!Enabled || IsDisabled || deathConfiguration == null || dead.IsDeathAnimationDisabled) return;
        foreach (var trace in deathConfiguration.traces) ParticleSystem.Instance.Traces.Leave(Transform.Position.ToVector2(), trace);
    }

    protected void SpawnParticle(in ProjectileParticleConfiguration effect)
    {
        var particle = ParticleSystem.Instance.Spawn(Object, GetEffectPosition(), Vector3.UnitX, effect, 1);
        if (particle != null) ProcessParticle(particle);
    }

    protected virtual void ProcessParticle(ParticleScript particle) { }

    protected virtual void ExtraDeathLogic() => sound?.Play(Transform);
}
