using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Shows this enemy's health in a panel of its own, from its arrival to its death.</summary>
public sealed class BossPanelScript : Component
{
    public Template viewTemplate = null!;

    private HealthBehaviour health = null!;
    private BossFightView? view;

    protected override void OnStart()
    {
        health = Get<HealthBehaviour>()!;
        view = BossFightView.Open(viewTemplate, health);
        health.EventDeath.Add(_ => Hide());
    }

    protected override void OnFrame()
    {
        if (view != null) view.SetCurrentHealth(health.GetFactor());
    }

    private void Hide()
    {
        if (view != null) view.Close();
    }
}
