namespace Quellmarch.Meta;

/// <summary>The game manager as its own services see it.</summary>
public interface IGameManager
{
    Savegame GetCurrentSavegame();
    GameConfiguration GameConfiguration { get; }
    IRewardsProvider RewardsProvider { get; }
    StagesManager GetStagesManager();
    ISavegamesManager GetSavegames();
    UserSettings UserSettings { get; }
}
