using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Insects burst in a single splash that depends on their size.</summary>
public sealed class FellwrightDeathEffectScript : GenericDeathEffectScript
{
    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!IsDeathSeen(dead)) return;
        SpawnParticle(deathConfiguration!.deathEffects[unitSize switch { UnitSize.Small => 2, UnitSize.Medium => 1, _ => 0 }]);
        ExtraDeathLogic();
    }
}
