using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Shows a duel: the health of both sides, the boss's shield and the blast that he is charging. Times are shares from 0 to 1.</summary>
public interface BossFightViewFirstVersion : IEngineObject
{
    void ShieldUp();
    void ShieldDown();

    /// <summary>0 for a new shield.</summary>
    void UpdateRemainingShieldTime(float time);

    /// <summary>1 when the blast is ready.</summary>
    void UpdateRemainingBatteryChargeTime(float time);

    void Init(HealthProvider playerHealth, HealthProvider bossHealth);
    void Show();
    void Hide();
}
