using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Strengthens a unit's attacks, and marks it on the ground.</summary>
public sealed class HeroMarineCallOfValorModifier : BaseDurationModifier
{
    private const float FadeTime = 0.25f;

    private readonly Action<SceneObject> onFaded;
    private float damageMultiplier = 1;
    private float appliedMultiplier = 1;
    private DamageModifierBehaviour? damageModifier;
    private Template? decalTemplate;
    private SceneObject? decal;

    public HeroMarineCallOfValorModifier() => onFaded = static decal => decal.Destroy();

    public void Configure(float damageMultiplier, Template? decalTemplate, float duration)
    {
        this.damageMultiplier = damageMultiplier;
        this.decalTemplate = decalTemplate;
        Configure(null, duration);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        damageModifier = modifiers.Get<DamageModifierBehaviour>();
        appliedMultiplier = damageMultiplier;
        if (damageModifier != null) damageModifier.damageMultiplier *= appliedMultiplier;
        if (decalTemplate == null) return;
        decal = decalTemplate.Instantiate();
        decal.Transform.Place(modifiers.Transform.Position);
        Tween.Alpha(decal, 1, FadeTime).From(0);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        if (decal != null) decal.Transform.Position = modifiers.Transform.Position; // null once its time is over
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (damageModifier != null) damageModifier.damageMultiplier /= appliedMultiplier;
        damageModifier = null;
        if (decal != null) Tween.Alpha(decal, 0, FadeTime).OnComplete(onFaded, decal);
        decal = null;
        base.OnRemoved(modifiers);
    }
}
