using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Dust when he lands, and no shadow below his wreck.</summary>
public sealed class HeroMechaLandingScript : Component, HeroEvents
{
    public Template? landingEffectTemplate;

    private readonly Action<HealthBehaviour> onDeath;
    private ShadowOwnerBehaviour? shadowOwner;
    private HealthBehaviour? health;

    public HeroMechaLandingScript() => onDeath = _ => HideShadow();

    public void OnHeroDeploy() { }

    /// <summary>Also called while he is still in his pod.</summary>
    public void OnHeroDeployCompleted()
    {
        if (Object.ActiveInScene) CreateDust();
    }

    public void OnHeroRecall() { }

    public void CreateDust()
    {
        var dust = landingEffectTemplate == null ? null : PoolManager.Spawn(landingEffectTemplate);
        if (dust != null) dust.Transform.Place(Transform.Position);
    }

    protected override void OnEnable()
    {
        shadowOwner = Get<ShadowOwnerBehaviour>();
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(onDeath);
    }

    private void HideShadow()
    {
        if (shadowOwner != null) shadowOwner.Hide();
    }
}
