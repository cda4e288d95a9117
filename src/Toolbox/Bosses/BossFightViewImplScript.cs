using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Two rows of bars, and a line that goes down while the boss's shield runs out.</summary>
public sealed class BossFightViewImplScript : BossFightSlide, BossFightViewFirstVersion
{
    /// <summary>Each has a <see cref="BossFightHealthView"/>.</summary>
    public SceneObject playerHealthViewObject = null!;
    public SceneObject bossFightViewObject = null!;

    /// <summary>The line's position for a new shield, and for one that is about to end.</summary>
    public float shieldLineMaxY = 43;
    public float shieldLineMinY;

    public Image shieldChargeGlow = null!;
    public Image shieldChargeLine = null!;
    public Image shieldAnimation = null!;

    public void Init(HealthProvider playerHealth, HealthProvider bossHealth)
    {
        playerHealthViewObject.Get<BossFightHealthView>()!.ConfigureHealth(playerHealth);
        bossFightViewObject.Get<BossFightHealthView>()!.ConfigureHealth(bossHealth);
    }

    public void ShieldUp()
    {
        SetShieldActive(true);
        UpdateRemainingShieldTime(0);
    }

    public void ShieldDown() => SetShieldActive(false);

    public void UpdateRemainingShieldTime(float time)
    {
        shieldChargeGlow.FillAmount = 1 - time;
        var line = RectTransform.Of(shieldChargeLine.Object);
        line.AnchoredPosition = line.AnchoredPosition with { Y = float.Lerp(shieldLineMaxY, shieldLineMinY, time) };
    }

    /// <summary>Does nothing, because this view doesn't show it.</summary>
    public void UpdateRemainingBatteryChargeTime(float time) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.LocalPosition = OriginalPosition - moveOffset;
    }

    private void SetShieldActive(bool active)
    {
        shieldChargeGlow.Object.SetActive(active);
        shieldChargeLine.Object.SetActive(active);
        shieldAnimation.Object.SetActive(active);
    }
}
