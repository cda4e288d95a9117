using Quellmarch.Battlefield;
using Quellmarch.Hud;

namespace Quellmarch.Bosses;

/// <summary>The fight against the mother from the great egg: her panel, and how much the hits of a large army hurt her.</summary>
public sealed class MotherFight : Component
{
    /// <summary>Has a <see cref="BossFightView"/>.</summary>
    public Template viewTemplate = null!;

    /// <summary>So many fighters hurt her as usual. The more there are when she hatches, the thicker is her skin.</summary>
    public float fairFight = 3;

    private HealthBehaviour health = null!;
    private BossFightView? view;
    private float skin = 1; // the share of each hit that hurts her

    public void Begin(int fighters)
    {
        skin = Math.Min(1, fairFight / Math.Max(1, fighters));
        if (UniqueGameObjects.GetGameHud() is not { } hud) return;
        view = viewTemplate.Instantiate().Get<BossFightView>()!;
        hud.AddElement(view.Object);
        view.SetBoss(health);
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>()!;
        health.EventPreProcessDamage.Add(hit => hit.damageData.damage *= skin);
        health.EventDeath.Add(_ =>
        {
            if (view != null) view.Hide();
        });
    }

    protected override void OnFrame()
    {
        if (view != null) view.SetCurrentHealth(health.GetFactor());
    }
}
