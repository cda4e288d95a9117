namespace Quellmarch.Heroes;

/// <summary>Fires the big gun with whatever charge there is.</summary>
public sealed class HeroSpaceshipHeavygunPower : HeroPowerBehaviour
{
    [Authored] private HeroSpaceshipHeavygunAbility _heavygun = null!;

    public override string Obstacle => _heavygun.LacksTarget ? NobodyInReach : "";

    public override bool CanInvoke() => _heavygun.IsReady && !_heavygun.isActive && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        _heavygun.FireAttack(GetPowerState(), GetPowerState().GetChargeFactor());
        OnPowerCompleted();
        return true;
    }
}
