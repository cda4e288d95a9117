namespace Quellmarch.Meta;

/// <summary>The game manager as its own services see it.</summary>
public interface IGameManager
{
    Savegame GetCurrentSavegame();
    StagesManager GetStagesManager();
    ISavegamesManager GetSavegames();
    UserSettings UserSettings { get; }
}
