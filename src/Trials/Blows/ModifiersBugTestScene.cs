using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Modifier effects that are shown twice, or on units without that modifier. None of them may stay behind.</summary>
internal sealed class ModifiersBugTestScene : BaseTestSceneScript
{
    private const float Duration = 5;

    public Template areaDamageTemplate = null!;
    public GenericAreaDamageConfiguration areaDamageConfiguration;
    public Template modifierEffectTemplate = null!;
    public SceneObject selectedObject = null!;

    private ModifierEffectsControllerBaseScript? modifierEffectController;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "ground that hurts, at the pointer", () =>
        {
            var area = TrialField.Bring(areaDamageTemplate, TrialField.Pointer);
            if (area != null) area.Get<AreaEffectDamage>()!.Init(areaDamageConfiguration);
        });
        Keys.Released(Key.Alpha2, "shows the look", ShowLook);
        Keys.Released(Key.Alpha3, "takes it away", HideLook);
        Keys.Released(Key.Alpha4, "a modifier that is added twice", AddTwice);
    }

    private void ShowLook()
    {
        if (modifierEffectController == null)
        {
            var look = PoolManager.Spawn(modifierEffectTemplate);
            if (look == null) return;
            modifierEffectController = look.Get<ModifierEffectsControllerBaseScript>()!;
        }
        modifierEffectController.CreateEffects(selectedObject.Transform);
    }

    private void HideLook()
    {
        if (modifierEffectController != null) modifierEffectController.Remove();
        modifierEffectController = null;
    }

    private void AddTwice()
    {
        var modifiers = selectedObject.Get<ModifiersBehaviour>();
        var added = ModifierUtils.AddModifier<BaseDurationModifier>(modifiers, null, more => more.Configure(modifierEffectTemplate, Duration));
        added?.OnAdded(modifiers!);
    }
}
