using System.Globalization;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The same in plain numbers, for testing.</summary>
public sealed class BossFightViewDebugImplScript : BossFightSlide, BossFightViewFirstVersion
{
    public Image shieldImage = null!;
    public Image batteryBlastChargeImage = null!;
    public Label playerHealth = null!;
    public Label bossHealth = null!;

    private bool isShieldUp = true;
    private HealthProvider? bossHealthProvider, playerHealthProvider;

    public void Init(HealthProvider playerHealth, HealthProvider bossHealth)
    {
        (playerHealthProvider, bossHealthProvider) = (playerHealth, bossHealth);
        shieldImage.FillAmount = batteryBlastChargeImage.FillAmount = 0;
    }

    public void ShieldUp()
    {
        isShieldUp = true;
        (shieldImage.FillAmount, batteryBlastChargeImage.FillAmount) = (1, 0);
    }

    public void ShieldDown()
    {
        isShieldUp = false;
        shieldImage.FillAmount = batteryBlastChargeImage.FillAmount = 0;
    }

    public void UpdateRemainingShieldTime(float time)
    {
        if (isShieldUp) shieldImage.FillAmount = 1 - time;
    }

    public void UpdateRemainingBatteryChargeTime(float time)
    {
        if (!isShieldUp) batteryBlastChargeImage.FillAmount = time;
    }

    public void UpdatePlayerHealth(int health) => playerHealth.Text = health.ToString(CultureInfo.InvariantCulture);

    public override void Show()
    {
        if (moveTime > 0) base.Show();
    }

    public override void Hide()
    {
        if (moveTime > 0) base.Hide();
    }

    protected override void OnLateFrame()
    {
        if (Exists(playerHealthProvider)) UpdatePlayerHealth((int)MathF.Floor(playerHealthProvider.GetCurrentHealth()));
        if (Exists(bossHealthProvider)) bossHealth.Text = MathF.Floor(bossHealthProvider.GetCurrentHealth()).ToString(CultureInfo.InvariantCulture);
    }
}
