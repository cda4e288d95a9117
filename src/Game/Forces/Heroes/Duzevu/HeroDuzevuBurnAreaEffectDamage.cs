using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The fire below his jetpack.</summary>
public sealed class HeroDuzevuBurnAreaEffectDamage : AreaEffectDamage
{
    public SceneObject extraSmoke = null!;

    public void SetBoostEngineEnabled(bool enabled) => extraSmoke.SetActive(enabled);
}
