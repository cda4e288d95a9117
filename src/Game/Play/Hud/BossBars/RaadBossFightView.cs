using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Lights up behind the boss's health bar while he regains health.</summary>
public sealed class RaadBossFightView : BossFightView
{
    public Image healthImage = null!;
    public Image regenImage = null!;

    /// <summary>Seconds.</summary>
    public float regenFadeTime = 0.2f;

    private BossHealthBar healthBar = null!, regenHealthBar = null!;
    private bool regenerating;
    private int regenTweenId;

    public override void SetCurrentHealth(float health)
    {
        healthBar.SetFactor(health);
        regenHealthBar.SetFactor(health);
    }

    public void StartRegeneration()
    {
        regenerating = true;
        Work.Cancel(regenTweenId);
        (regenImage.Enabled, regenImage.Alpha) = (true, 0);
        regenHealthBar.Update(1, 1); // it starts at the current health
        regenTweenId = Tween.Alpha(regenImage.Object, 1, regenFadeTime);
    }

    public void StopRegeneration()
    {
        Work.Cancel(regenTweenId);
        regenTweenId = Tween.Alpha(regenImage.Object, 0, regenFadeTime).OnComplete(() => regenerating = regenImage.Enabled = false);
    }

    protected override void OnCreate()
    {
        healthBar = CreateBar(healthImage);
        regenHealthBar = CreateBar(regenImage);
    }

    protected override void OnFrame()
    {
        healthBar.Update(Time.Delta, tweenSpeed);
        if (regenerating) regenHealthBar.Update(Time.Delta, tweenSpeed);
    }
}
