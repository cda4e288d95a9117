using Quellmarch.Engine;

namespace Quellmarch.Combat.Modifiers;

/// <summary>A modifier that knows its unit and may show itself on it.</summary>
public class BaseModifier : Modifier
{
    protected SceneObject? target;

    /// <summary>The look; forgotten at removal, so it is set anew before every application.</summary>
    protected Template? modifierEffectControllerTemplate;

    public override void OnAdded(ModifiersBehaviour modifiers) => throw new NotImplementedException();

    public override void OnRemoved(ModifiersBehaviour modifiers) => throw new NotImplementedException();
}
