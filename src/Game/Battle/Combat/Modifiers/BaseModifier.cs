namespace Quellmarch.Combat;

/// <summary>A modifier that knows its unit and can show effects on it.</summary>
public class BaseModifier : Modifier
{
    protected SceneObject? target;

    /// <summary>The visible effect. It is reset when the modifier is removed, so it has to be set before each use.</summary>
    protected Template? modifierEffectControllerTemplate;

    protected ModifierEffectsControllerBaseScript? modifierEffectsController;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        target = modifiers.Object;
        RemoveEffects();
        if (modifierEffectControllerTemplate != null) ShowEffects(modifierEffectControllerTemplate);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        RemoveEffects();
        base.OnRemoved(modifiers);
        target = null;
        modifierEffectControllerTemplate = null;
    }

    private void ShowEffects(Template template)
    {
        var effects = PoolManager.Spawn(template);
        if (effects == null) return;
        modifierEffectsController = effects.Get<ModifierEffectsControllerBaseScript>();
        if (modifierEffectsController != null)
        {
            modifierEffectsController.CreateEffects(target!.Transform);
            return;
        }
        Log.Error($"The template {template.Name} can't show a modifier: it has no ModifierEffectsControllerBaseScript.", effects);
        PoolManager.ReturnToPoolOrDestroy(effects);
    }

    private void RemoveEffects()
    {
        if (modifierEffectsController != null) modifierEffectsController.Remove();
        modifierEffectsController = null;
    }
}
