using Quellmarch.Battlefield;

namespace Quellmarch.Heroes;

/// <summary>A power for which the tank has no clip. Derived classes report when it is completed.</summary>
public abstract class HeroTankPowerBehaviour : HeroPowerBehaviour
{
    protected TargetableBehaviour targetable = null!;
    protected NavMovementBehaviour movement = null!;

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        StartPower();
        return true;
    }

    /// <summary>If the tank can't act, the power is used up without an effect.</summary>
    public void StartPower()
    {
        if (targetable.IsActiveAndEnabled && targetable.IsAlive()) Begin();
        else OnPowerCompleted();
    }

    protected abstract void Begin();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        movement = Get<NavMovementBehaviour>()!;
    }
}
