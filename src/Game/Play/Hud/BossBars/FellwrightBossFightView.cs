using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Also shows how much health the boss will have regained after hiding.</summary>
public class FellwrightBossFightView : BossFightView
{
    private const string RegenerationState = "Regen", DefaultState = "Default";

    [Plays(RegenerationState, DefaultState)] public StateAnimator animator = null!;
    public Image healthImage = null!;
    public Image regenerationImage = null!;

    private BossHealthBar healthBar = null!, regenerationBar = null!;

    public override void SetCurrentHealth(float health) => healthBar.SetFactor(health);

    /// <summary>From 0 to 1.</summary>
    public void SetCurrentRegenerationHeatlh(float health) => regenerationBar.SetFactor(health);

    public void SetIsRegenerating(bool isRegenerating) => animator.Play(isRegenerating ? RegenerationState : DefaultState);

    protected override void OnCreate() => (healthBar, regenerationBar) = (CreateBar(healthImage), CreateBar(regenerationImage));

    protected override void OnFrame()
    {
        healthBar.Update(Time.Delta, tweenSpeed);
        regenerationBar.Update(Time.Delta, tweenSpeed);
    }
}
