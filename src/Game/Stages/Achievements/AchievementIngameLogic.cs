using Quellmarch.Army;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Watches one stage, and ends with it.</summary>
public abstract class AchievementIngameLogic : AchievementLogic
{
    /// <summary>Set before it begins.</summary>
    public TriggerLogic TriggerLogic { get; set; } = null!;

    protected static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    /// <summary>Neither the hero nor one that was sent home.</summary>
    protected static bool IsCounted(SquadBehaviour squad) => !squad.dismissed && squad.squadFamily is not (SquadFamily.HERO or SquadFamily.NONE);
}
