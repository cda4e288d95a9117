using Quellmarch.Engine.Sprites;

namespace Quellmarch.Stages;

/// <summary>The arrows of a speed line, which light up while it pushes a unit.</summary>
public sealed class PeripheralSpeedlineModel : Component
{
    public Sprite lightModelSprite = null!;

    /// <summary>How fast the light comes on and goes out, in alpha a second.</summary>
    public float chargeRatio = 2, dischargeRatio = 4;

    private bool charging;

    public void SpeedlineTouched() => charging = true;

    public void NoUnitsInSpeedline() => charging = false;

    protected override void OnCreate() => lightModelSprite.Alpha = 0;

    protected override void OnLateFrame()
    {
        var alpha = lightModelSprite.Alpha;
        if (alpha == (charging ? 1 : 0)) return;
        lightModelSprite.Alpha = Math.Clamp(alpha + (charging ? chargeRatio : -dischargeRatio) * Time.Delta, 0, 1);
    }
}
