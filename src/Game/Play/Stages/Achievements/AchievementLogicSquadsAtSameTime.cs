using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Awarded for having a certain number of squads of each kind on the field at the same time.</summary>
public class AchievementLogicSquadsAtSameTime : AchievementIngameLogic
{
    private readonly Dictionary<SquadType, int> squadsCount;
    private readonly List<SquadBehaviour> activeSquads = [];

    public AchievementLogicSquadsAtSameTime(Dictionary<SquadType, int> squadsCount) => this.squadsCount = squadsCount;

    protected virtual void UpdateProgress()
    {
        if (CheckAchievement()) achievement.IncrementProgress(1);
    }

    protected bool CheckAchievement()
    {
        foreach (var (type, required) in squadsCount)
            if (activeSquads.Count(squad => squad.internalSquadType == type) < required) return false;
        return true;
    }

    protected override void Configure()
    {
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads()) Watch(squad); // the stage provided these, so they aren't enough by themselves
        Player.EventSquadDeployed.Add(RegisterSquad);
    }

    private void RegisterSquad(SquadBehaviour squad)
    {
        Watch(squad);
        if (!achievement.IsCompleted()) UpdateProgress();
    }

    private void Watch(SquadBehaviour squad)
    {
        if (activeSquads.Contains(squad)) return;
        squad.EventSquadDestroyed.Add(RemoveSquad);
        squad.EventSquadSwapCompleted.Add(HandleSquadSwap);
        activeSquads.Add(squad);
    }

    private void RemoveSquad(SquadBehaviour squad)
    {
        squad.EventSquadDestroyed.Remove(RemoveSquad);
        squad.EventSquadSwapCompleted.Remove(HandleSquadSwap);
        activeSquads.Remove(squad);
    }

    private void HandleSquadSwap(SquadBehaviour squad, SquadBehaviour specialized)
    {
        RemoveSquad(squad);
        RegisterSquad(specialized);
    }
}
