namespace Quellmarch.Meta;

/// <summary>
/// Repairs a savegame after reading. Missing records, lists of the wrong length and meaningless numbers get the values of a new
/// record; the rest stays.
/// </summary>
internal static class SavegameRepair
{
    public static void Repair(SavegameData data)
    {
        Mend(ref data.selectedPlanet);
        Mend(ref data.selectedDifficulty);
        MendRecords(ref data.notificationsShown);
        MendRecords(ref data.purchasedUniqueOffers);
        MendRecords(ref data.modesShown);
        data.booleanSettings ??= [];
        data.currency ??= new();
        RepairHeroes(data);
        RepairAchievements(data);
        RepairUpgradesAndPowers(data);
        RepairStages(data);
        data.consumedContent ??= new();
        data.consumedContent.uniqueId ??= new ContentConsumer().uniqueId;
        MendRecords(ref data.consumedContent.consumedContents);
    }

    private static void RepairHeroes(SavegameData data)
    {
        MendRecords(ref data.heroes);
        foreach (var (key, hero) in data.heroes)
        {
            hero.heroKey = key;
            hero.level = Math.Max(hero.level, 1);
            hero.skillsLevel ??= [];
            Array.Resize(ref hero.skillsLevel, HeroData.SkillsCount);
        }
    }

    private static void RepairAchievements(SavegameData data)
    {
        data.achievementsData ??= new();
        MendRecords(ref data.achievementsData.achievements);
        data.achievementsData.achievements.RemoveAll(achievement => achievement.id == null);
        foreach (var achievement in data.achievementsData.achievements)
        {
            achievement.state ??= new();
            Mend(ref achievement.state.stateType);
        }
    }

    private static void RepairUpgradesAndPowers(SavegameData data)
    {
        data.upgradesData ??= new();
        MendRecords(ref data.upgradesData.upgrades);
        data.powersData ??= new();
        data.powersData.selectedPowers ??= [];
        while (data.powersData.selectedPowers.Count < SavegamePowersData.SlotsCount) data.powersData.selectedPowers.Add(null);
        MendRecords(ref data.powersData.powers);
        data.powersData.powers.RemoveAll(power => power.powerKey == null);
    }

    private static void RepairStages(SavegameData data)
    {
        data.stagesProgressData ??= new();
        MendRecords(ref data.stagesProgressData.stages);
        foreach (var (id, stage) in data.stagesProgressData.stages)
        {
            stage.stageId = id;
            Mend(ref stage.difficulty);
        }
    }

    private static void Mend<T>(ref T value) where T : struct, Enum
    {
        if (!Enum.IsDefined(value)) value = default;
    }

    private static void MendRecords<T>(ref List<T> records) where T : class
    {
        records ??= [];
        records.RemoveAll(record => record == null);
    }

    private static void MendRecords<T>(ref Dictionary<string, T> records) where T : class, new()
    {
        records ??= [];
        foreach (var key in records.Where(entry => entry.Value == null).Select(entry => entry.Key).ToList()) records[key] = new T();
    }
}
