using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Lights up behind the boss's life while he wins some of it back.</summary>
public class RaadBossFightView : BossFightView
{
    public Image healthImage = null!;
    public Image regenImage = null!;

    /// <summary>The part of the way to its new length that a bar goes in a second.</summary>
    public float tweenSpeed = 6;
    public float minHealthFactor;
    public float maxHealthFactor = 1;

    /// <summary>Seconds.</summary>
    public float regenFadeTime = 0.2f;

    private BossHealthBar healthBar = null!, regenHealthBar = null!; // from its creation on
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
        regenHealthBar.Update(1, 1); // it begins where the health is
        regenTweenId = Tween.Alpha(regenImage.Object, 1, regenFadeTime);
    }

    public void StopRegeneration()
    {
        Work.Cancel(regenTweenId);
        regenTweenId = Tween.Alpha(regenImage.Object, 0, regenFadeTime).OnComplete(() => regenerating = regenImage.Enabled = false);
    }

    public void Show()
    {
        if (GetInChildren<HideableView>() is var view && Exists(view)) view.Show();
    }

    public void Hide()
    {
        if (GetInChildren<HideableView>() is var view && Exists(view)) view.Hide(true);
    }

    protected override void OnCreate()
    {
        healthBar = new BossHealthBar(healthImage) { MinFactor = minHealthFactor, MaxFactor = maxHealthFactor };
        regenHealthBar = new BossHealthBar(regenImage) { MinFactor = minHealthFactor, MaxFactor = maxHealthFactor };
    }

    protected override void OnFrame()
    {
        healthBar.Update(Time.Delta, tweenSpeed);
        if (regenerating) regenHealthBar.Update(Time.Delta, tweenSpeed);
    }
}
