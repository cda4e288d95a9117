using System.Globalization;
using System.IO;
using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>The content of a binary savegame: a flat list of named values. The names are part of every such file.</summary>
public sealed class SaveGameData
{
    private const string Mark = "QMSG1", Nothing = "NULL", Stages = "Stages";
    private const string Upgrade = "Upgrades.", Level = ".level", Power = "Powers.", Count = ".count", Setting = "BooleanSettings.";

    private readonly Dictionary<string, string> stringValues = [];
    private readonly Dictionary<string, int> intValues = [];
    private readonly Dictionary<string, bool> booleanValues = [];

    public SaveGameData(Savegame savegame)
    {
        var currency = savegame.GetSavegameCurrency();
        intValues["Currency.techpoints"] = currency.techpoints;
        intValues["Currency.credits"] = currency.credits;
        intValues["Currency.techpointsCollected"] = currency.techpointsCollected;
        intValues["Currency.creditsCollected"] = currency.creditsCollected;
        CollectHeroes(savegame);
        foreach (var (name, upgrade) in savegame.GetPlayerUpgrades().GetUpgradesData().upgrades)
            if (upgrade.level > 0) intValues[Upgrade + name + Level] = upgrade.level;
        CollectPowers(savegame.GetSavegamePowers().GetSavegamesPowerData());
        CollectStages(savegame.GetStagesProgress());
        stringValues["NotificationsShown"] = string.Join(',', savegame.GetNotificationsShown());
        foreach (var (key, value) in savegame.GetBooleanSettings()) booleanValues[Setting + key] = value;
        CollectAchievements(savegame.GetSavegameAchievements().GetAchievements());
        stringValues["SelectedPlanet"] = $"{savegame.GetSelectedPlanet()}";
    }

    private SaveGameData() { }

    public static SaveGameData Read(BinaryReader reader)
    {
        if (reader.ReadString() != Mark) throw new InvalidDataException("this is no savegame");
        var data = new SaveGameData();
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var name = reader.ReadString();
            switch (reader.ReadChar())
            {
                case 's': data.stringValues[name] = reader.ReadString(); break;
                case 'i': data.intValues[name] = reader.ReadInt32(); break;
                case 'b': data.booleanValues[name] = reader.ReadBoolean(); break;
                default: throw new InvalidDataException($"the kind of {name} is unknown");
            }
        }

        return data;
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Mark);
        writer.Write(stringValues.Count + intValues.Count + booleanValues.Count);
        WriteAll(stringValues, 's', writer.Write);
        WriteAll(intValues, 'i', writer.Write);
        WriteAll(booleanValues, 'b', writer.Write);

        void WriteAll<T>(Dictionary<string, T> values, char kind, Action<T> write)
        {
            foreach (var (name, value) in values)
            {
                writer.Write(name);
                writer.Write(kind);
                write(value);
            }
        }
    }

    /// <summary>Values that aren't listed stay unchanged in the savegame.</summary>
    public void LoadData(Savegame savegame)
    {
        var currency = savegame.GetSavegameCurrency();
        Find(intValues, "Currency.techpoints", value => currency.techpoints = value);
        Find(intValues, "Currency.credits", value => currency.credits = value);
        Find(intValues, "Currency.techpointsCollected", value => currency.techpointsCollected = value);
        Find(intValues, "Currency.creditsCollected", value => currency.creditsCollected = value);
        savegame.SetHeroesData([.. List("Heroes").Select(ReadHero)]);
        Find(stringValues, "SelectedHero", savegame.SetSelectedHero);
        foreach (var (name, level) in Between(intValues, Upgrade, Level)) savegame.GetPlayerUpgrades().SetUpgradeLevel(name, level);
        foreach (var (key, count) in Between(intValues, Power, Count)) savegame.GetSavegamePowers().GetPower(key).count = count;
        LoadSlots(savegame.GetSavegamePowers());
        foreach (var id in List(Stages)) savegame.GetStagesProgress().UpdateStageProgress(ReadStage(id));
        foreach (var id in List("NotificationsShown")) savegame.MarkNotificationAsShown(id);
        foreach (var (key, value) in Between(booleanValues, Setting, "")) savegame.SetBooleanSetting(key, value);
        LoadAchievements(savegame.GetSavegameAchievements());
        Find(stringValues, "SelectedPlanet", name => savegame.SetSelectedPlanet(Enum.TryParse<Planet>(name, out var planet) ? planet : Planet.Fellwright));
    }

    private static string HeroName(string? key) => $"Heroes.{key}";

    private static string StageName(string? id) => $"{Stages}.Campaing.{id}"; // existing files use this spelling

    private static string AchievementName(string? id) => $"Achievements.{id}";

    private static string Join(IEnumerable<string?> parts) => string.Concat(parts.Select(static part => part + ","));

    private static int[] Numbers(string text) =>
        [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static part => int.Parse(part, CultureInfo.InvariantCulture))];

    private static void Find<T>(Dictionary<string, T> values, string name, Action<T> take)
    {
        if (values.TryGetValue(name, out var value)) take(value);
    }

    private static T Require<T>(Dictionary<string, T> values, string name) =>
        values.TryGetValue(name, out var value) ? value : throw new InvalidDataException($"{name} is missing");

    private static IEnumerable<(string Name, T Value)> Between<T>(Dictionary<string, T> values, string start, string end) => values
        .Where(entry => entry.Key.Length >= start.Length + end.Length)
        .Where(entry => entry.Key.StartsWith(start, StringComparison.Ordinal) && entry.Key.EndsWith(end, StringComparison.Ordinal))
        .Select(entry => (entry.Key[start.Length..^end.Length], entry.Value));

    private void CollectHeroes(Savegame savegame)
    {
        foreach (var hero in savegame.GetHeroesData())
        {
            var name = HeroName(hero.heroKey);
            intValues[name + ".level"] = hero.level;
            intValues[name + ".xp"] = hero.xp;
            stringValues[name + ".skillsLevel"] = string.Join(',', hero.skillsLevel.Take(HeroData.SkillsCount));
            booleanValues[name + ".owned"] = hero.owned;
            booleanValues[name + ".isNew"] = hero.isNew;
        }

        stringValues["Heroes"] = Join(savegame.GetHeroesData().Select(static hero => hero.heroKey));
        if (savegame.GetSelectedHero() is { } selected) stringValues["SelectedHero"] = selected;
    }

    private void CollectPowers(SavegamePowersData powers)
    {
        foreach (var power in powers.powers) intValues[Power + power.powerKey + Count] = power.count;
        stringValues["SelectedPowers"] = Join(powers.selectedPowers.Select(static key => string.IsNullOrEmpty(key) ? Nothing : key));
    }

    private void CollectStages(StagesProgress stages)
    {
        foreach (var (id, stage) in stages.GetStages())
        {
            var name = StageName(id);
            intValues[name + ".completedCount"] = stage.completedCount;
            intValues[name + ".failedCount"] = stage.failedCount;
            intValues[name + ".difficulty"] = (int)stage.difficulty;
            booleanValues[name + ".completedAnimationShown"] = stage.completedAnimationShown;
            booleanValues[name + ".unlockedAnimationShown"] = stage.unlockedAnimationShown;
        }

        stringValues[Stages] = Join(stages.GetStages().Keys);
    }

    private void CollectAchievements(AchievementsData achievements)
    {
        foreach (var achievement in achievements.achievements)
        {
            if (achievement.state == null) continue;
            intValues[AchievementName(achievement.id) + ".state"] = (int)achievement.state.stateType;
            stringValues[AchievementName(achievement.id) + ".currents"] = string.Join(',', achievement.state.currents ?? []);
        }

        stringValues["Achievements"] = Join(achievements.achievements.Where(static achievement => achievement.state != null).Select(static achievement => achievement.id));
    }

    private string[] List(string name) => stringValues.TryGetValue(name, out var text) ? text.Split(',', StringSplitOptions.RemoveEmptyEntries) : [];

    private HeroData ReadHero(string key)
    {
        var name = HeroName(key);
        var hero = new HeroData { heroKey = key, level = Require(intValues, name + ".level"), xp = Require(intValues, name + ".xp") };
        var skills = Numbers(Require(stringValues, name + ".skillsLevel"));
        if (skills.Length > hero.skillsLevel.Length) throw new InvalidDataException($"{key} has {skills.Length} skills");
        skills.CopyTo(hero.skillsLevel, 0);
        Find(booleanValues, name + ".owned", value => hero.owned = value);
        Find(booleanValues, name + ".isNew", value => hero.isNew = value);
        return hero;
    }

    private void LoadSlots(SavegamePowers powers)
    {
        var slots = List("SelectedPowers");
        for (var i = 0; i < slots.Length; i++)
            if (slots[i] == Nothing) powers.UnselectPower(i);
            else powers.SetSelectedPower(slots[i], i);
    }

    private StageProgress ReadStage(string id)
    {
        var (name, stage) = (StageName(id), new StageProgress { stageId = id });
        Find(intValues, name + ".completedCount", value => stage.completedCount = value);
        Find(intValues, name + ".failedCount", value => stage.failedCount = value);
        Find(intValues, name + ".difficulty", value => stage.difficulty = (GameDifficulty)value);
        Find(booleanValues, name + ".completedAnimationShown", value => stage.completedAnimationShown = value);
        Find(booleanValues, name + ".unlockedAnimationShown", value => stage.unlockedAnimationShown = value);
        return stage;
    }

    private void LoadAchievements(SavegameAchievements achievements)
    {
        foreach (var id in List("Achievements"))
        {
            var state = (AchievementStateType)Require(intValues, AchievementName(id) + ".state");
            Find(stringValues, AchievementName(id) + ".currents",
                currents => achievements.SetAchievementState(id, new AchievementState { stateType = state, currents = Numbers(currents) }));
        }
    }
}
