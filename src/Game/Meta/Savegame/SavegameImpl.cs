using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Meta;

public sealed class SavegameImpl : Savegame
{
    private const string DifficultySelected = "difficultySelected";

    private PlayerUpgrades playerUpgrades;
    private SavegamePowers savegamePowers;
    private SavegameAchievements achievements;
    private StagesProgress stagesProgress;
    private SavegameData savegameData;

    /// <summary>Creates the savegame of a new player.</summary>
    public SavegameImpl() => SetSavegameData(new SavegameData
    {
        selectedHeroKey = HeroesConstants.HeroMarineKey,
        heroes = { [HeroesConstants.HeroMarineKey] = new HeroData { heroKey = HeroesConstants.HeroMarineKey, owned = true, unlocked = true, isNew = false } },
    });

    public PlayerUpgrades GetPlayerUpgrades() => playerUpgrades;

    public SavegamePowers GetSavegamePowers() => savegamePowers;

    public SavegameAchievements GetSavegameAchievements() => achievements;

    public SavegameCurrency GetSavegameCurrency() => savegameData.currency;

    public string? GetSelectedHero() => savegameData.selectedHeroKey;

    public void SetSelectedHero(string? heroKey) => savegameData.selectedHeroKey = heroKey;

    public HeroData? GetHeroData(string heroKey) => savegameData.heroes.GetValueOrDefault(heroKey);

    public void AddHeroData(HeroData heroData) =>
        savegameData.heroes[heroData.heroKey ?? throw new ArgumentException("A hero without a key can't be stored")] = heroData;

    public List<HeroData> GetHeroesData() => [.. savegameData.heroes.Values];

    public void SetHeroesData(List<HeroData> heroesData) => heroesData.ForEach(AddHeroData);

    public StagesProgress GetStagesProgress() => stagesProgress;

    public List<string> GetNotificationsShown() => savegameData.notificationsShown;

    public void MarkNotificationAsShown(string id) => AddOnce(savegameData.notificationsShown, id);

    public bool WasNotified(string id) => savegameData.notificationsShown.Contains(id);

    public Dictionary<string, bool> GetBooleanSettings() => savegameData.booleanSettings;

    public bool GetBooleanSetting(string key, bool defaultValue) => savegameData.booleanSettings.GetValueOrDefault(key, defaultValue);

    public void SetBooleanSetting(string key, bool value) => savegameData.booleanSettings[key] = value;

    public Planet GetSelectedPlanet() => savegameData.selectedPlanet;

    public void SetSelectedPlanet(Planet planet) => savegameData.selectedPlanet = planet;

    public void SetSelectedDifficulty(GameDifficulty difficulty)
    {
        savegameData.selectedDifficulty = difficulty;
        SetBooleanSetting(DifficultySelected, true);
    }

    public GameDifficulty GetSelectedDifficulty() => savegameData.selectedDifficulty;

    public bool IsDifficultySelected() => GetBooleanSetting(DifficultySelected, false);

    public SavegameData GetSavegameData() => savegameData;

    [MemberNotNull(nameof(savegameData), nameof(playerUpgrades), nameof(savegamePowers), nameof(achievements), nameof(stagesProgress))]
    public void SetSavegameData(SavegameData data)
    {
        savegameData = data;
        playerUpgrades = new PlayerUpgradesImpl(data.upgradesData);
        savegamePowers = new SavegamePowersImpl(data.powersData);
        achievements = new SavegameAchievementsImpl(data.achievementsData);
        stagesProgress = new StagesProgress(data.stagesProgressData);
    }

    public void ClearProgress()
    {
        var data = savegameData;
        data.selectedPlanet = Planet.Fellwright;
        data.selectedDifficulty = GameDifficulty.Easy;
        (data.currency.techpoints, data.currency.techpointsCollected) = (0, 0);

        data.notificationsShown = [];
        data.booleanSettings = new()
        {
            [SavegameConstants.ImpossibleModeUnlocked] = GetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, false),
            [SavegameConstants.ModesTutorialNewModeReady] = false,
        };
        data.lastModesShownCount = 0;

        data.upgradesData = new();
        data.stagesProgressData = new();
        data.achievementsData = new();
        data.powersData.selectedPowers = new SavegamePowersData().selectedPowers;

        foreach (var hero in data.heroes.Values) hero.ResetProgress();
        if (GetHeroData(HeroesConstants.HeroMarineKey) is { } first) (first.owned, first.unlocked) = (true, true);
        SetSavegameData(data);
    }

    public ContentConsumer GetConsumedContent() => savegameData.consumedContent;

    public int GetModesCountWhenCompleted() => savegameData.modesCompletedCount;

    public void SetModesCountWhenCompleted(int count) => savegameData.modesCompletedCount = count;

    public void SetLastModesShownCount(int count) => savegameData.lastModesShownCount = count;

    public int GetLastModesShownCount() => savegameData.lastModesShownCount;

    public void MarkModeAsShown(string stageId) => AddOnce(savegameData.modesShown, stageId);

    public bool IsModeShown(string stageId) => savegameData.modesShown.Contains(stageId);

    private static void AddOnce(List<string> list, string entry)
    {
        if (!list.Contains(entry)) list.Add(entry);
    }
}
