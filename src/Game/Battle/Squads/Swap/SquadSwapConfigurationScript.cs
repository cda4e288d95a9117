namespace Quellmarch.Squads;

/// <summary>How the members of a squad are replaced with those of a different one.</summary>
public sealed class SquadSwapConfigurationScript : Component
{
    /// <summary>Controls the swap of the whole squad; has a <see cref="SwapSquadControllerScript"/>.</summary>
    public Template swapQuadControllerTemplate = null!;

    /// <summary>Displayed on each member; has a <see cref="SwapUnitEffectScript"/>.</summary>
    public Template swapUnitEffectTemplate = null!;
}
