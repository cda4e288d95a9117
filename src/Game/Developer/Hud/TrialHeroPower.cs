using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Nothing hurts the hero while it lasts.</summary>
internal sealed class TrialHeroPower : Component, HeroPower
{
    /// <summary>Seconds of use, and until it can be used again.</summary>
    public float lasts = 4;
    public float recharges = 12;

    /// <summary>A second press ends it.</summary>
    public bool isToggable;

    private HealthBehaviour health = null!; // from its creation on

    public bool IsBeingUsed { get; private set; }
    public float CurrentCharge { get; private set; } = 1;
    public bool IsCharged => CurrentCharge >= 1;
    public bool IsToggableAndUnloads => isToggable;
    public bool IsActivating => false;

    public bool CanInvoke() => health.IsAlive() && (IsCharged || IsBeingUsed);

    public bool InvokeSpecial(Vector2 position)
    {
        if (IsBeingUsed && !isToggable) return false;
        if (IsBeingUsed) CurrentCharge = 0;
        IsBeingUsed = health.Invulnerable = !IsBeingUsed;
        return true;
    }

    protected override void OnCreate() => health = Get<HealthBehaviour>()!;

    protected override void OnPhysicsStep()
    {
        CurrentCharge = Math.Clamp(CurrentCharge + (IsBeingUsed ? -Time.Delta / lasts : Time.Delta / recharges), 0, 1);
        if (IsBeingUsed && CurrentCharge <= 0) IsBeingUsed = health.Invulnerable = false;
    }
}
