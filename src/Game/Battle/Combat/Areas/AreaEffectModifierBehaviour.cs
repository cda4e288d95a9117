namespace Quellmarch.Combat;

/// <summary>Applies a modifier to the units inside. Areas that use the same name share one modifier on each unit, so they don't add up.</summary>
public abstract class AreaEffectModifierBehaviour : AreaEffectBehaviour
{
    public string modifierIdentifier = "";

    /// <summary>Shows the modifier on the unit.</summary>
    public Template? modifierEffectControllerTemplate;
}
