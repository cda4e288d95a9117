using Quellmarch.Services;

namespace Quellmarch.Meta;

/// <summary>The part of the game manager that its own services use.</summary>
public interface IGameManager
{
    Savegame GetCurrentSavegame();
    GameConfiguration GameConfiguration { get; }
    IRewardsProvider RewardsProvider { get; }
    PlayerEventsService PlayerEventsService { get; }

    /// <summary>Null while the earlier services are being built.</summary>
    StagesManager? GetStagesManager();
    HeroesManager GetHeroesManager();
    ISavegamesManager GetSavegames();
    UserSettings UserSettings { get; }
    IAgePolicyService AgePolicyService { get; }
}
