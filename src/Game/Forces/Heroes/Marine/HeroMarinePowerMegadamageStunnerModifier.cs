using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>While the marine has this modifier, his shots stun from time to time, beginning with the first.</summary>
public sealed class HeroMarinePowerMegadamageStunnerModifier : BaseDurationModifier
{
    private readonly Accumulator stunCooldown = new();

    public bool IsStunReady { get; private set; } = true;

    public void Configure(float duration, float stunCooldown)
    {
        Configure(null, duration);
        this.stunCooldown.total = stunCooldown;
    }

    public void UseStun()
    {
        IsStunReady = false;
        stunCooldown.Reset();
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        stunCooldown.Increase(Time.Delta);
        if (IsStunReady || !stunCooldown.IsFull()) return;
        IsStunReady = true;
        stunCooldown.Reset();
    }

    /// <summary>Resets the state, so that it is ready for the next unit that gets it from the pool.</summary>
    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        IsStunReady = true;
        base.OnRemoved(modifiers);
    }
}
