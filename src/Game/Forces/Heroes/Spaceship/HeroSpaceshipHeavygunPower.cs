namespace Quellmarch.Heroes;

/// <summary>Fires the big gun with whatever charge there is.</summary>
public class HeroSpaceshipHeavygunPower : HeroPowerBehaviour
{
    [Authored] private HeroSpaceshipHeavygunAbility _heavygun = null!;

    public override bool CanInvoke() => _heavygun.IsReady && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        _heavygun.FireAttack(GetPowerState(), GetPowerState().GetChargeFactor());
        OnPowerCompleted();
        return true;
    }
}
