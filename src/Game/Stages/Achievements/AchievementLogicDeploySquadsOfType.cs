using Quellmarch.Squads;

namespace Quellmarch.Stages;

public sealed class AchievementLogicDeploySquadsOfType(SquadFamily family, SquadType type = SquadType.NONE) : AchievementIngameLogic
{
    protected override void Configure() => Player.EventSquadDeployed.Add(squad =>
    {
        if (!achievement.IsCompleted() && squad.IsOf(family, type)) achievement.IncrementProgress(1);
    });
}

internal static class SquadKinds
{
    /// <summary>NONE matches any family or type.</summary>
    public static bool IsOf(this SquadBehaviour squad, SquadFamily family, SquadType type) =>
        (family == SquadFamily.NONE || squad.squadFamily == family) && (type == SquadType.NONE || squad.internalSquadType == type);
}
