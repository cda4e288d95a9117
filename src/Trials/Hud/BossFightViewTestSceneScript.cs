using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Old Grumble's panel, and the view of his duel.</summary>
internal sealed class BossFightViewTestSceneScript : Component
{
    private const float Points = 5, HideTime = 0.5f;

    public Template bossFightViewTemplate = null!;

    /// <summary>His panel.</summary>
    public FellwrightBossFightView newBossFightView = null!;

    // In percent.
    public float currentHealth = 100;
    public float currentRegeneration = 100;

    protected override void OnStart()
    {
        var view = bossFightViewTemplate.Instantiate();
        view.Transform.SetParent(UniqueGameObjects.GetGameCanvas()!.Transform, keepWorld: false);
        var duel = view.Get<BossFightViewFirstVersion>()!;
        duel.Init(AddHealth(), AddHealth());
        duel.Show();
        var (keys, panel) = (TrialKeys.Of(this), newBossFightView.Get<HudAnimationScript>()!);
        keys.Released(Key.Alpha3, "his panel goes", () => panel.Hide(HideTime));
        keys.Released(Key.Alpha4, "his panel comes", () => panel.Show());
    }

    protected override void OnFrame()
    {
        newBossFightView.SetCurrentHealth(currentHealth / 100);
        newBossFightView.SetCurrentRegenerationHeatlh(currentRegeneration / 100);
    }

    private HealthBehaviour AddHealth()
    {
        var health = Object.Add<HealthBehaviour>();
        health.canBeHeal = false;
        health.initHealth = health.currentHealth = Points;
        return health;
    }
}
