namespace Quellmarch.Meta;

/// <summary>
/// The player's progress. Nothing here writes to the disk: after a change, call the owner, <see cref="ISavegamesManager"/>, to save.
/// Don't keep a savegame or parts of it, because loading replaces them.
/// </summary>
public interface Savegame
{
    PlayerUpgrades GetPlayerUpgrades();
    SavegamePowers GetSavegamePowers();
    SavegameAchievements GetSavegameAchievements();
    SavegameCurrency GetSavegameCurrency();

    string? GetSelectedHero();
    void SetSelectedHero(string? heroKey);

    /// <summary>The live record, or null for an unknown hero.</summary>
    HeroData? GetHeroData(string heroKey);
    void AddHeroData(HeroData heroData);
    List<HeroData> GetHeroesData();
    void SetHeroesData(List<HeroData> heroesData);

    StagesProgress GetStagesProgress();

    List<string> GetNotificationsShown();
    void MarkNotificationAsShown(string id);
    bool WasNotified(string id);

    Dictionary<string, bool> GetBooleanSettings();
    bool GetBooleanSetting(string key, bool defaultValue);
    void SetBooleanSetting(string key, bool value);

    Planet GetSelectedPlanet();
    void SetSelectedPlanet(Planet planet);
    void SetSelectedDifficulty(GameDifficulty difficulty);
    GameDifficulty GetSelectedDifficulty();

    /// <summary>False until the player has chosen one.</summary>
    bool IsDifficultySelected();

    SavegameData GetSavegameData();
    void SetSavegameData(SavegameData data);

    /// <summary>Resets the campaign. Anything bought with credits stays.</summary>
    void ClearProgress();

    ContentConsumer GetConsumedContent();

    int GetModesCountWhenCompleted();
    void SetModesCountWhenCompleted(int count);
    void SetLastModesShownCount(int count);
    int GetLastModesShownCount();
    void MarkModeAsShown(string stageId);
    bool IsModeShown(string stageId);
}

public static class SavegameExtensions
{
    public static void MarkComicShown(this Savegame savegame, string comicName) => savegame.SetBooleanSetting($"{comicName}Shown", true);

    public static bool IsComicShown(this Savegame savegame, string comicName) => savegame.GetBooleanSetting($"{comicName}Shown", false);
}
