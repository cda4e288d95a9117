using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Shows a boss's panel and hits him a few times. Then the panel disappears.</summary>
internal sealed class BossTrials : Component
{
    private const float Blow = 0.25f;
    private const int DuelPoints = 5;

    public Template fellwright = null!;
    public Template peripheral = null!;
    public Template raad = null!;
    public Template duel = null!;

    private Template? shown;
    private BossFightView? panel;
    private float health;
    private BossFightViewFirstVersion? duelView;
    private HealthBehaviour? duelHealth;

    public void HitFellwright()
    {
        if (Hit(fellwright) is not FellwrightBossFightView view) return;
        view.SetCurrentRegenerationHeatlh(Math.Min(health + Blow / 2, 1));
        view.SetIsSafe(health <= 0.5f);
        view.SetIsRegenerating(health <= 0.5f);
    }

    public void HitPeripheral()
    {
        if (Hit(peripheral) is PeripheralBossFightView view) view.SwitchMode(Math.Clamp((int)((1 - health) / Blow), 0, 2));
    }

    public void HitRaad()
    {
        if (Hit(raad) is not RaadBossFightView view) return;
        if (health <= 0.5f) view.StartRegeneration();
        else view.StopRegeneration();
    }

    /// <summary>Each press takes half a point from both. When nothing is left, the view disappears, and the next press shows it again.</summary>
    public void StepDuel()
    {
        if (duelHealth == null)
        {
            duelHealth = new SceneObject("Duel health", Object).Add<HealthBehaviour>();
            duelHealth.initHealth = DuelPoints;
            var view = duel.Instantiate();
            UniqueGameObjects.GetGameHud()!.AddElement(view);
            duelView = view.Get<BossFightViewFirstVersion>()!;
        }
        if (duelHealth.currentHealth <= 0)
        {
            duelHealth.SetToMax();
            duelView!.Init(duelHealth, duelHealth);
            duelView.ShieldUp();
            duelView.Show();
            return;
        }
        duelHealth.currentHealth -= 0.5f;
        duelView!.UpdateRemainingShieldTime(1 - duelHealth.GetFactor());
        if (duelHealth.currentHealth <= 0) duelView.Hide();
    }

    protected override void OnStart() =>
        TrialColumn.Add(this, new Vector2(-130, 20), ("Grumble", HitFellwright), ("Clerk Zero", HitPeripheral), ("Karst", HitRaad), ("Duel", StepDuel));

    /// <summary>Null once he is dead.</summary>
    private BossFightView? Hit(Template template)
    {
        var isNew = shown != template;
        if (isNew || health <= Blow)
        {
            if (panel != null) panel.Object.Destroy();
            (panel, shown) = (null, null);
            if (!isNew) return null;
            (shown, health) = (template, 1);
            panel = template.Instantiate().Get<BossFightView>()!;
            UniqueGameObjects.GetGameHud()!.AddElement(panel.Object);
        }
        else health -= Blow;
        panel!.SetCurrentHealth(health);
        return panel;
    }
}
