using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

// He flashes white when his battery is hit.
public partial class FellwrightBossControllerScript
{
    /// <summary>A white copy of his figure, drawn in front of him.</summary>
    public Renderer whiteEffect = null!;

    public Color damageColor = Color.White;
    public float damageEffectAlpha = 0.5f;

    // In seconds. The weaker the battery, the shorter the flash.
    public float damageAnimationEffectMaxTime = 0.25f;
    public float damageAnimationEffectMinTime = 0.05f;

    private readonly Material flashMaterial = new("Boss flash", Engine.Drawing.Effect.Silhouette);
    private bool animatingDamage;

    private void PrepareFlash()
    {
        whiteEffect.Material = flashMaterial;
        whiteEffect.Visible = false;
    }

    private void OnBatteryDamaged(HealthBehaviour battery, DamageData hit)
    {
        if (animatingDamage) return;
        animatingDamage = whiteEffect.Visible = true;
        var time = float.Lerp(damageAnimationEffectMinTime, damageAnimationEffectMaxTime, Math.Clamp(battery.GetFactor(), 0, 1));
        Tween.Value(whiteEffect.Object, damageEffectAlpha, 0, time, SetFlash).OnComplete(EndFlash);
    }

    private void SetFlash(float alpha) => flashMaterial.Color = damageColor.WithAlpha(alpha);

    private void EndFlash() => animatingDamage = whiteEffect.Visible = false;
}
