namespace Quellmarch.Combat;

/// <summary>Shows effects from a list. They follow their unit and end automatically.</summary>
public abstract class ModifierEffectsControllerGenericBaseScript : ModifierEffectsControllerBaseScript
{
    /// <summary>For effects without their own template.</summary>
    public Template? defaultModifierTemplate;

    protected readonly List<ModifierEffectBaseScript> effectScripts = [];

    public abstract int GetEffectCount();

    public abstract ModifierEffectConfiguration GetEffectConfiguration(int index);

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        RemoveCurrentEffects();
        for (var i = 0; i < GetEffectCount(); i++) Show(target, GetEffectConfiguration(i));
    }

    public override void Remove()
    {
        RemoveCurrentEffects();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Show(Transform target, ModifierEffectConfiguration configuration)
    {
        var template = configuration.template ?? defaultModifierTemplate;
        if (configuration.disabled || template == null) return;
        var o = PoolManager.Spawn(template);
        var effect = o == null ? null : o.Get<ModifierEffectBaseScript>();
        if (effect == null) return;
        effect.Init(target, configuration);
        effect.StartEffect();
        effect.Place();
        effectScripts.Add(effect);
    }

    private void RemoveCurrentEffects()
    {
        foreach (var effect in effectScripts)
            if (effect != null) effect.EndEffect();
        effectScripts.Clear();
    }
}

/// <summary>The list is in its template.</summary>
public class ModifierEffectsControllerGenericScript : ModifierEffectsControllerGenericBaseScript
{
    public List<ModifierEffectConfiguration> effects = [];

    public override int GetEffectCount() => effects.Count;

    public override ModifierEffectConfiguration GetEffectConfiguration(int index) => effects[index];
}

/// <summary>The list is a data asset.</summary>
public sealed class ModifierEffectsControllerFromAssetsScript : ModifierEffectsControllerGenericBaseScript
{
    public EffectControllerConfigurationAsset? effectsControllerConfiguration;

    /// <summary>Shows nothing on what can't be stunned, such as bones and portals.</summary>
    public bool onlyIfStunned;

    public override int GetEffectCount() => effectsControllerConfiguration?.effects.Count ?? 0;

    public override ModifierEffectConfiguration GetEffectConfiguration(int index) => effectsControllerConfiguration!.effects[index];

    public override void CreateEffects(Transform target)
    {
        if (!onlyIfStunned || target.Object.Get<StunActionScript>() is { StunDurationMultiplier: > 0 }) base.CreateEffects(target);
    }
}
