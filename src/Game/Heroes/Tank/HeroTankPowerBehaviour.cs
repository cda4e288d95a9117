using Quellmarch.Battlefield;

namespace Quellmarch.Heroes;

/// <summary>A power that the tank has no clip for: it says itself when it is completed.</summary>
public abstract class HeroTankPowerBehaviour : HeroPowerBehaviour
{
    protected TargetableBehaviour targetable = null!; // these from its creation on
    protected NavMovementBehaviour movement = null!;

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        StartPower();
        return true;
    }

    /// <summary>Used by somebody who can't act, it is spent for nothing.</summary>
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
