/*
 * Keeps a savegame in memory and is its own manager: GetCurrentSavegame returns the object itself.
 * Currency, heroes and consumed content live in one replaceable SavegameData, while powers and
 * boolean settings are held beside it.
 */
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// A savegame that is empty at the beginning and never saved. It has everything that the store needs. Anything else causes an error.
/// </summary>
internal sealed class SavegameMock : Savegame, ISavegamesManager
{
    /// <summary>
    /// Not part of savegameData, so SetSavegameData leaves the powers as they are.
    /// </summary>
    private readonly SavegamePowersMock savegamePowers = new();
    /// <summary>
    /// Also outside savegameData, and untouched when that is replaced.
    /// </summary>
    private readonly Dictionary<string, bool> booleanValues = [];
    private SavegameData savegameData = new();

    /// <summary>
    /// The manager's members are explicit, so they can only be called through ISavegamesManager.
    /// </summary>
    bool ISavegamesManager.IsStoringEarned => false;
    Savegame ISavegamesManager.GetCurrentSavegame() => this;
    /// <summary>
    /// Does nothing, so changes made since the start survive a load instead of being rolled back.
    /// </summary>
    void ISavegamesManager.LoadSavegame() { }
    void ISavegamesManager.SaveSavegame() { }
    /// <summary>
    /// Throws rather than doing nothing, because a caller would otherwise believe that the data is
    /// gone. The same holds for observers, who would wait for calls that never come.
    /// </summary>
    void ISavegamesManager.DeleteSavegame() => throw new NotImplementedException();
    void ISavegamesManager.ClearSavegameProgress() => throw new NotImplementedException();
    void ISavegamesManager.Register(ISavegamesObserver observer) => throw new NotImplementedException();
    void ISavegamesManager.Unregister(ISavegamesObserver observer) => throw new NotImplementedException();

    public SavegamePowers GetSavegamePowers() => savegamePowers;
    /// <summary>
    /// Returns the live object, and StoreManagerMock changes the credits through it. After
    /// SetSavegameData, a reference taken earlier still points to the old data.
    /// </summary>
    public SavegameCurrency GetSavegameCurrency() => savegameData.currency;
    /// <summary>
    /// Null for a hero who was never added.
    /// </summary>
    public HeroData? GetHeroData(string heroKey) => savegameData.heroes.GetValueOrDefault(heroKey);
    /// <summary>
    /// The hero's key must be set. A second entry with the same key replaces the first.
    /// </summary>
    public void AddHeroData(HeroData heroData) => savegameData.heroes[heroData.heroKey!] = heroData;
    /// <summary>
    /// For a key that was never set, the caller's default is returned but not stored.
    /// </summary>
    public bool GetBooleanSetting(string key, bool defaultValue) => booleanValues.GetValueOrDefault(key, defaultValue);
    public void SetBooleanSetting(string key, bool value) => booleanValues[key] = value;
    public SavegameData GetSavegameData() => savegameData;
    public void SetSavegameData(SavegameData data) => savegameData = data;
    public ContentConsumer GetConsumedContent() => savegameData.consumedContent;

    public PlayerUpgrades GetPlayerUpgrades() => throw new NotImplementedException();
    public SavegameAchievements GetSavegameAchievements() => throw new NotImplementedException();
    public string GetSelectedHero() => throw new NotImplementedException();
    public void SetSelectedHero(string? heroKey) => throw new NotImplementedException();
    /// <summary>
    /// Heroes can only be reached one at a time, through GetHeroData and AddHeroData.
    /// </summary>
    public List<HeroData> GetHeroesData() => throw new NotImplementedException();
    public void SetHeroesData(List<HeroData> heroesData) => throw new NotImplementedException();
    public StagesProgress GetStagesProgress() => throw new NotImplementedException();
    public List<string> GetNotificationsShown() => throw new NotImplementedException();
    public void MarkNotificationAsShown(string id) => throw new NotImplementedException();
    public bool WasNotified(string id) => throw new NotImplementedException();
    /// <summary>
    /// Settings are likewise only available by key, through GetBooleanSetting.
    /// </summary>
    public Dictionary<string, bool> GetBooleanSettings() => throw new NotImplementedException();
    public Planet GetSelectedPlanet() => throw new NotImplementedException();
    public void SetSelectedPlanet(Planet planet) => throw new NotImplementedException();
    public void SetSelectedDifficulty(GameDifficulty difficulty) => throw new NotImplementedException();
    public GameDifficulty GetSelectedDifficulty() => throw new NotImplementedException();
    public bool IsDifficultySelected() => throw new NotImplementedException();
    public void ClearProgress() => throw new NotImplementedException();
    public int GetModesCountWhenCompleted() => throw new NotImplementedException();
    public void SetModesCountWhenCompleted(int count) => throw new NotImplementedException();
    public void SetLastModesShownCount(int count) => throw new NotImplementedException();
    public int GetLastModesShownCount() => throw new NotImplementedException();
    public void MarkModeAsShown(string stageId) => throw new NotImplementedException();
    public bool IsModeShown(string stageId) => throw new NotImplementedException();
}
