using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Watches a single stage, and ends with it.</summary>
public abstract class AchievementIngameLogic : AchievementLogic
{
    /// <summary>Set before Configure is called.</summary>
    public TriggerLogic TriggerLogic { get; set; } = null!;

    protected static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    /// <summary>The hero's squad and squads that were sent home don't count.</summary>
    protected static bool IsCounted(SquadBehaviour squad) => !squad.dismissed && squad.squadFamily is not (SquadFamily.HERO or SquadFamily.NONE);
}
