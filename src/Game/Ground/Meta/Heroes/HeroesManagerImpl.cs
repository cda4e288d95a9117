using Quellmarch.Settings;

namespace Quellmarch.Meta;

public sealed class HeroesManagerImpl : HeroesManager
{
    public const string HeroesSettingsFile = "Settings/HeroesProgressionSettings";

    private const string NameSuffix = "_NAME", Text1Suffix = "_TEXT_1", Text2Suffix = "_TEXT_2";

    private readonly List<string> heroesKey;
    private readonly Dictionary<string, HeroSettings> heroSettings = [];
    private readonly ProgressionSystemCommonConfiguration levels = new();
    private readonly IGameManager gameManager;

    public HeroesManagerImpl(IGameManager gameManager)
    {
        this.gameManager = gameManager;
        var settings = ConfigurationFactory.createConfigurationFromJSON(HeroesSettingsFile);
        heroesKey = [.. settings.GetKeys()!];
        foreach (var key in heroesKey)
        {
            var hero = settings.GetConfiguration(key);
            heroSettings.Add(key, new HeroSettings(hero.GetInt("unlockedAtStage", 0), hero.GetInt("startingLevel", 1),
                [.. HeroProgression.SkillSections.Select(skill => HeroProgression.GetStep(hero.GetConfiguration(skill, null)))]));
        }
        foreach (var key in heroesKey) GetHeroData(key); // gives stored heroes their starting level
    }

    /// <summary>The prefix of the hero's text keys.</summary>
    public static string GetHeroLocalizedKey(string heroKey) => heroKey.ToUpperInvariant();

    public List<string> GetHeroes() => heroesKey;

    public bool ExistsHero(string heroKey) => heroSettings.ContainsKey(heroKey);

    public int GetMaxHeroLevel() => levels.MaxHeroLevel;

    public int GetMaxHeroSkillLevel() => levels.MaxHeroSkillLevel;

    public HeroRoomData GetHeroRoomData(string heroKey) => GetHeroRoomData(GetHeroData(heroKey));

    public bool LevelUpSkill(string heroKey, int skillIndex) => LevelUpSkill(GetHeroData(heroKey), skillIndex);

    public void ResetSkillPoints(string heroKey) => GetHeroData(heroKey).ResetSkillPoints();

    public bool CanResetSkillPoints(string heroKey) => GetHeroData(heroKey).skillsLevel.Any(level => level > 0);

    public HeroData GetHeroData(string? heroKey)
    {
        if (string.IsNullOrEmpty(heroKey)) heroKey = HeroesConstants.HeroMarineKey;
        var hero = gameManager.GetCurrentSavegame().GetHeroData(heroKey) ?? new HeroData { heroKey = heroKey };
        if (hero is { level: 1, xp: 0 } && heroSettings.TryGetValue(heroKey, out var settings)) hero.level = settings.StartingLevel;
        return hero;
    }

    public bool CanLevelUpSkill(string heroKey, int skillIndex)
    {
        var hero = GetHeroData(heroKey);
        UnlockIfReached(hero);
        return (hero.owned || hero.unlocked) && CanLevelUpSkill(hero, skillIndex);
    }

    public string GetSelectedHeroKey()
    {
        var savegame = gameManager.GetCurrentSavegame();
        if (savegame.GetSelectedHero() is { } selected && ExistsHero(selected)) return selected;
        savegame.SetSelectedHero(HeroesConstants.HeroMarineKey);
        return HeroesConstants.HeroMarineKey;
    }

    public bool ExistsNewHeroUnlocked() => heroesKey.Exists(key => IsNewUnlocked(GetHeroData(key)));

    /// <summary>Including those whom the player has kept when he started over.</summary>
    public void ClearNewHeroesUnlocked()
    {
        foreach (var hero in heroesKey.Select(GetHeroData))
            if (hero.owned || UnlockIfReached(hero)) hero.isNew = false;
    }

    public void ResetHeroToLevel(HeroData hero, int level)
    {
        hero.level = Math.Min(level, GetMaxHeroLevel());
        hero.ResetSkillPoints();
        var points = CalculateSkillpoints(hero);
        for (var turn = 0; turn < points; turn++) LevelUpSkill(hero, turn % HeroData.SkillsCount); // a skill at its highest level loses its turn
    }

    public void CollectHeroesInSale(List<string> heroes, bool includeOwned) => heroes.AddRange(heroesKey.Where(key =>
        gameManager.GameConfiguration.GetOffer($"offer_{key}") != null && (includeOwned || !GetHeroData(key).owned)));

    public void CheckUnlockedHeroes()
    {
        var joined = heroesKey.ConvertAll(GetHeroData);
        joined.ForEach(hero => UnlockIfReached(hero));
        joined.RemoveAll(static hero => !hero.unlocked);
        joined.ForEach(gameManager.GetCurrentSavegame().AddHeroData);
        if (joined.Count > 0) gameManager.GetSavegames().SaveSavegame();
    }

    private HeroRoomData GetHeroRoomData(HeroData hero)
    {
        var key = hero.heroKey!;
        var lockedByStage = !UnlockIfReached(hero);
        var texts = GetHeroLocalizedKey(key);
        return new HeroRoomData
        {
            key = key,
            level = hero.level,
            skillpoints = CalculateSkillpoints(hero),
            xp = hero.xp,
            xpOfNextLevel = hero.level < GetMaxHeroLevel() ? levels.GetXpPerHeroLevel(hero.level) : 0,
            xpBarValue = hero.level < GetMaxHeroLevel() ? (float)hero.xp / levels.GetXpPerHeroLevel(hero.level) : 1,
            skillLevels = hero.skillsLevel,
            skillSteps = heroSettings[key].SkillSteps,
            name = Localization.GetLocalizedString(texts + NameSuffix),
            heroTexts = [Localization.GetLocalizedString(texts + Text1Suffix), Localization.GetLocalizedString(texts + Text2Suffix)],
            lockedByStage = lockedByStage,
            unlockedAtStage = heroSettings[key].UnlockedAtStage,
            heroData = hero,
        };
    }

    /// <summary>Some heroes only join at a certain stage. Returns false if the player hasn't reached it yet.</summary>
    private bool UnlockIfReached(HeroData hero)
    {
        var stage = heroSettings[hero.heroKey!].UnlockedAtStage;
        if (stage <= 0) return true;
        hero.unlocked = hero.unlocked || IsReached(stage);
        return hero.unlocked;
    }

    private int CalculateSkillpoints(HeroData hero) => levels.GetSkillpoints(hero.level) - hero.skillsLevel.Sum();

    private bool LevelUpSkill(HeroData hero, int skillIndex)
    {
        if (!CanLevelUpSkill(hero, skillIndex)) return false;
        hero.skillsLevel[skillIndex]++;
        return true;
    }

    private bool CanLevelUpSkill(HeroData hero, int skillIndex) =>
        CalculateSkillpoints(hero) > 0 && hero.skillsLevel[skillIndex] < GetMaxHeroSkillLevel();

    private bool IsNewUnlocked(HeroData hero) =>
        heroSettings[hero.heroKey!].UnlockedAtStage is > 0 and var stage && IsReached(stage) && hero.isNew;

    /// <summary>Whether the player has reached the stage, even without winning it. False while the stages are still being read.</summary>
    private bool IsReached(int stageNumber) => (gameManager.GetStagesManager()?.GetLastCompletedStageNumber() ?? -1) + 1 >= stageNumber;

    private readonly record struct HeroSettings(int UnlockedAtStage, int StartingLevel, float[] SkillSteps);
}
