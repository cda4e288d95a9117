using Quellmarch.Services;

namespace Quellmarch.Meta;

/// <summary>The game manager as its own services see it.</summary>
public interface IGameManager
{
    Savegame GetCurrentSavegame();
    GameConfiguration GameConfiguration { get; }
    IRewardsProvider RewardsProvider { get; }
    PlayerEventsService PlayerEventsService { get; }

    /// <summary>Null while the services before it are being built.</summary>
    StagesManager? GetStagesManager();
    HeroesManager GetHeroesManager();
    ISavegamesManager GetSavegames();
    UserSettings UserSettings { get; }
    IAgePolicyService AgePolicyService { get; }
}
