using Quellmarch.Hud;

namespace Quellmarch.Bosses;

// Its panel also shows how much health it will have regained when it comes up again.
public sealed partial class FellwrightBossControllerImplementation
{
    private const float LeastRegeneration = 0.005f;

    private FellwrightBossHealthBarHelperScript healthBarScript = null!;

    /// <summary>True while the sound of its regeneration plays.</summary>
    private bool regenerating;
    private bool isSafe, healsLater;

    public FellwrightBossFightView? BossFightView { get; private set; }

    private void InitHealthBar()
    {
        var helper = new SceneObject("HealthBarHelper", Object);
        healthBarScript = helper.Add<FellwrightBossHealthBarHelperScript>();
        healthBarScript.Configure(health);
    }

    private void UpdateHealthBarValues()
    {
        healthBarScript.regenerating = state == FellwrightBossStates.Hidden;
        healthBarScript.traveling = state == FellwrightBossStates.Traveling;
        var rest = GetCurrentHiddenConfiguration();
        healthBarScript.healthRegeneration = rest.regeneration;
        healthBarScript.healthMaxRegeneration = rest.regenerationMaxHealth;
    }

    private void FeedHealthBar()
    {
        if (BossFightView == null) return;
        BossFightView.SetCurrentHealth(health.GetFactor());
        BossFightView.SetCurrentRegenerationHeatlh(healthBarScript.regenerationFactor);
        var hides = healthBarScript.regenerating || healthBarScript.traveling;
        var safe = hides || health.invulnerable;
        var isBelow = healthBarScript.regenerationFactor - health.GetFactor() >= LeastRegeneration;
        var heals = hides && isBelow;
        var later = isBelow && attackingState.IsChargingBlast && !locationConfiguration.isLastLocation;
        if (later != healsLater) BossFightView.SetHealsLater(healsLater = later);
        if (heals == regenerating && safe == isSafe) return;
        var changesSound = heals != regenerating;
        (isSafe, regenerating) = (safe, heals);
        BossFightView.SetIsSafe(safe);
        BossFightView.SetIsRegenerating(heals);
        if (!changesSound) return;
        if (heals)
        {
            regenerationLoopSound.Play(Transform);
            return;
        }
        regenerationLoopSound.FadeAndStop();
        regenerationLoopEndSound.Play(Transform);
    }
}
