using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>
/// Puts a modifier on those who stand in it. Areas that use the same name share one modifier on each unit: they don't add up.
/// </summary>
public abstract class AreaEffectModifierBehaviour : AreaEffectBehaviour
{
    public string modifierIdentifier = "";

    /// <summary>How the modifier looks on the unit.</summary>
    public Template? modifierEffectControllerTemplate;
}
