namespace Quellmarch.Heroes;

/// <summary>The charge of a power, from 0 to 1. It goes up while the power isn't used, and down while it is.</summary>
public sealed class HeroPowerState
{
    private const float AtOnce = 100000; // a share per second

    private readonly Accumulator currentCharge = new();

    public float RechargeRate { get; private set; }
    public float UnloadRate { get; private set; }
    public bool IsActive { get; set; }
    public bool IsActivating { get; set; }

    /// <summary>
    /// The times are seconds from empty to full and back. Without an unload time, the power doesn't lose charge while it is in use.
    /// </summary>
    public void ConfigureTotalCharge(float totalCharge, float rechargeTime, float unloadTime)
    {
        currentCharge.total = totalCharge;
        RechargeRate = rechargeTime > 0 ? 1 / rechargeTime : AtOnce;
        UnloadRate = unloadTime > 0 ? 1 / unloadTime : 0;
        currentCharge.Fill();
    }

    public void Update(float dt)
    {
        if (!IsActive)
        {
            currentCharge.Increase(RechargeRate * dt);
            return;
        }
        currentCharge.Decrease(UnloadRate * dt);
        if (currentCharge.IsEmpty()) IsActive = false;
    }

    /// <summary>A power in use loses its remaining charge.</summary>
    public void End()
    {
        if (IsActive) Deplete();
        IsActive = false;
    }

    public void Deplete() => currentCharge.Reset();

    public void Recharge() => currentCharge.Fill();

    public bool IsRecharging() => !IsActive && !IsCharged();

    public bool IsCharged() => currentCharge.IsFull();

    public float GetChargeFactor() => currentCharge.GetAlpha();

    public void SetChargeFactor(float factor) => currentCharge.current = currentCharge.total * factor;
}
