using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Shows health as a row of bars, one for each point. They are lost from first to last. A full bar disappears with an animation.</summary>
public sealed class BossFightHealthViewScript : Component, BossFightHealthView
{
    private const string HiddenState = "Hidden", DamageState = "Damage";

    public List<Image> healthBars = [];

    private readonly List<StateAnimator?> healthBarAnimators = []; // one for each bar
    private HealthProvider? health;

    public void ConfigureHealth(HealthProvider health)
    {
        this.health = health;
        foreach (var bar in healthBars)
        {
            bar.Object.SetActive(true);
            (bar.Enabled, bar.Color) = (true, Color.White);
        }
    }

    protected override void OnCreate()
    {
        foreach (var bar in healthBars)
        {
            var animator = bar.Get<StateAnimator>();
            healthBarAnimators.Add(animator);
            if (animator != null) animator.Completed.Add((_, _) => bar.Enabled = false);
        }
    }

    protected override void OnLateFrame()
    {
        if (Exists(health)) UpdateHealth(health.GetCurrentHealth());
    }

    private void UpdateHealth(float current)
    {
        var whole = (int)MathF.Floor(current);
        var rest = current - whole;
        var firstWhole = healthBars.Count - whole;
        for (var i = 0; i < healthBars.Count; i++)
        {
            if (rest > 0 && i == firstWhole - 1) continue; // this bar is partly empty
            SetEnableHealthBar(i, i >= firstWhole, animate: rest <= 0);
            healthBars[i].FillAmount = 1;
        }
        if (rest <= 0 || firstWhole < 1 || firstWhole > healthBars.Count) return;
        SetEnableHealthBar(firstWhole - 1, true, animate: false);
        healthBars[firstWhole - 1].FillAmount = rest;
    }

    private void SetEnableHealthBar(int index, bool enabled, bool animate)
    {
        var (bar, animator) = (healthBars[index], healthBarAnimators[index]);
        if (bar.IsActiveAndEnabled == enabled) return;
        if (!enabled && animate && animator != null)
        {
            if (animator.CurrentState() == HiddenState) bar.Object.SetActive(false);
            else if (!animator.IsPlaying(DamageState))
            {
                animator.Enabled = true;
                animator.Play(DamageState, 0);
            }
            return;
        }
        bar.Object.SetActive(enabled);
        bar.Enabled = enabled;
        if (!enabled || bar.Alpha >= 1) return;
        if (animator != null) animator.Enabled = false;
        bar.Alpha = 1;
    }
}
