using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Also shows how much health the boss will have regained after hiding, and says when nothing can hurt him.</summary>
public sealed class FellwrightBossFightView : BossFightView
{
    private const string RegenerationState = "Regen", DefaultState = "Default";

    [NameOf("text")] private const string IsSafeAndHeals = "BOSS_SAFE_AND_HEALS", HealsLater = "BOSS_HEALS_LATER";

    /// <summary>Says that nothing can hurt him, or why.</summary>
    [NameOf("text")] public string safeText = "BOSS_SAFE";

    [Plays(RegenerationState, DefaultState)] public StateAnimator animator = null!;
    public Image healthImage = null!;
    public Image regenerationImage = null!;

    /// <summary>Beside his name.</summary>
    public Label conditionText = null!;

    private BossHealthBar healthBar = null!, regenerationBar = null!;
    private bool isSafe, isRegenerating, healsLater;

    public override void SetCurrentHealth(float health) => healthBar.SetFactor(health);

    /// <summary>From 0 to 1.</summary>
    public void SetCurrentRegenerationHeatlh(float health) => regenerationBar.SetFactor(health);

    /// <summary>True while nothing can hurt him.</summary>
    public void SetIsSafe(bool isSafe)
    {
        this.isSafe = isSafe;
        ShowCondition();
    }

    /// <summary>Only possible while he is safe.</summary>
    public void SetIsRegenerating(bool isRegenerating)
    {
        this.isRegenerating = isRegenerating;
        animator.Play(isRegenerating ? RegenerationState : DefaultState);
        ShowCondition();
    }

    /// <summary>True while he can be hurt, but will regain what he loses.</summary>
    public void SetHealsLater(bool healsLater)
    {
        this.healsLater = healsLater;
        ShowCondition();
    }

    protected override void OnCreate() => (healthBar, regenerationBar) = (CreateBar(healthImage), CreateBar(regenerationImage));

    protected override void OnFrame()
    {
        healthBar.Update(Time.Delta, tweenSpeed);
        regenerationBar.Update(Time.Delta, tweenSpeed);
    }

    private void ShowCondition()
    {
        var condition = !isSafe ? healsLater ? HealsLater : "" : isRegenerating ? IsSafeAndHeals : safeText;
        conditionText.SetLocalizedText(condition.Length > 0 ? Localization.GetLocalizedString(condition) : "");
    }
}
