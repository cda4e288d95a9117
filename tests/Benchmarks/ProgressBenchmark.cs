using Quellmarch.Engine;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Benchmarks;

/// <summary>How much it costs to save the progress of a player who has reached everything, compared with a physics step of a battle.</summary>
internal static class ProgressBenchmark
{
    private const int Achievements = 60;

    public static void Run()
    {
        GameLoop.Reset();
        var folder = Directory.CreateTempSubdirectory("progress-benchmark-").FullName;
        StoredSettings.Open(folder);
        var savegames = GameManager.GetInstance().GetSavegames();
        Fill(savegames.GetCurrentSavegame(), GameManager.GetInstance().GetStagesManager());

        var share = BareBattle.Measure(() =>
        {
            savegames.GetCurrentSavegame().GetSavegameCurrency().credits++;
            savegames.SaveSavegame();
            GameLoop.Run(1);
        });
        var size = new SavegameJsonSerializer().ToJson(savegames.GetCurrentSavegame()).Length / 1024;
        StoredSettings.Close();
        Directory.Delete(folder, recursive: true);

        Console.WriteLine(FormattableString.Invariant($"Saving a full savegame of {size} KB takes {share:0.00} of a physics step's budget, ")
            + Figures.Judge("Saving a full savegame", share, 1));
    }

    private static void Fill(Savegame savegame, StagesManager stages)
    {
        foreach (var upgrade in UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions"))
            savegame.GetPlayerUpgrades().SetUpgradeLevel(upgrade.name, upgrade.maxLevel);
        foreach (var stage in stages.GetStageDefinitions().Values)
            savegame.GetStagesProgress().UpdateStageProgress(new StageProgress { stageId = stage.stageId, completedCount = 3 });
        for (var i = 0; i < 13; i++) savegame.AddHeroData(new HeroData { heroKey = $"hero_number_{i}", level = 11, xp = 5000 });
        for (var i = 0; i < Achievements; i++)
            savegame.GetSavegameAchievements().SetAchievementState($"ACHIEVEMENT_{i}", new AchievementState { currents = [i, i] });
        for (var i = 0; i < 100; i++) savegame.MarkNotificationAsShown($"notification_{i}");
    }
}
