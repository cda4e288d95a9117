using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Where the boss of the Peripherals lands to load his beams.</summary>
public class PeripheralBossChargingStation : Component
{
    public bool IsCharging => throw new NotImplementedException();

    /// <summary>He may lift off, and the callback comes, after so many seconds.</summary>
    public void Charge(float chargeTime, Action? callback) => throw new NotImplementedException();
}
