using Quellmarch.Services;

namespace Quellmarch.Meta;

/// <summary>The game manager as its own services see it.</summary>
public interface IGameManager
{
    Savegame GetCurrentSavegame();
    GameConfiguration GameConfiguration { get; }
    IRewardsProvider RewardsProvider { get; }
    PlayerEventsService PlayerEventsService { get; }
    StagesManager GetStagesManager();
    ISavegamesManager GetSavegames();
    UserSettings UserSettings { get; }
    IAgePolicyService AgePolicyService { get; }
}
