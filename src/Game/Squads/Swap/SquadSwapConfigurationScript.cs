using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>How the members of a squad change into those of another one.</summary>
public class SquadSwapConfigurationScript : Component
{
    /// <summary>Watches over the whole squad: a <see cref="SwapSquadControllerScript"/>.</summary>
    public Template swapQuadControllerTemplate = null!;

    /// <summary>Plays over each of them: a <see cref="SwapUnitEffectScript"/>.</summary>
    public Template swapUnitEffectTemplate = null!;
}
