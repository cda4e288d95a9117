using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>Dust where he touches down; no shadow below a wreck.</summary>
public class HeroMechaLandingScript : Component
{
    public Template? landingEffectTemplate;

    private readonly Action<HealthBehaviour> onDeath;
    private ShadowOwnerBehaviour? shadowOwner;
    private HealthBehaviour? health;

    public HeroMechaLandingScript() => onDeath = _ => HideShadow();

    /// <summary>For the moment of a clip in which he stands.</summary>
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
