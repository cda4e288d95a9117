using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Watches a single stage, and ends with it.</summary>
public abstract class AchievementIngameLogic : AchievementLogic
{
    /// <summary>Set before Configure is called.</summary>
    public TriggerLogic TriggerLogic { get; set; } = null!;

    protected static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
}
