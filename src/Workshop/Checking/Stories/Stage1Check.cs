using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Stages;
using Quellmarch.Units;
using Path = System.IO.Path;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds mistakes that would end the first stage's lessons: places out of reach, ways
/// past its barrier, enemies who take the crystals.
/// </summary>
internal sealed class Stage1Check : IComponentCheck
{
    /// <summary>Where the player has to go, before the barrier and behind it.</summary>
    private static readonly string[] before =
        [TriggerLogicStage1.Base, TriggerLogicStage1.CommandPoint, TriggerLogicStage1.BesideBarrier1, TriggerLogicStage1.BesideBarrier2];
    private static readonly string[] behind = [TriggerLogicStage1.HeroPlace, TriggerLogicStage1.Pass, TriggerLogicStage1.Crystals];

    public static void AddTo(ContentRules rules, CheckedContent content) =>
        rules.Add<TriggerLogicStage1>((director, review) =>
        {
            if (!review.IsScene) return;
            CheckPlaces(review);
            foreach (var file in (string[])[director.packsFileName, director.packsSpecialFileName])
                CheckEnemies(Path.Combine(content.Folder, file + ".xml"), director, review);
        });

    private static void CheckPlaces(ContentReview review)
    {
        var barrier = new StageParts(review.Trees).All<NavMeshObstacle2dQuad>()
            .FirstOrDefault(static obstacle => obstacle.Object.Name == TriggerLogicStage1.Barrier)?.Object;
        if (barrier == null) review.Report($"nothing on \"{TriggerLogicStage1.Barrier}\" itself keeps anybody out");
        var ways = new StageWays(review, TriggerLogicStage1.FirstGoal, barrier);
        ways.MustReach(before);
        ways.MustNotReach(barrier, behind);
        ways.Open(barrier);
        ways.MustReach(behind);
    }

    /// <summary>Nothing tells the player to take the crystals back.</summary>
    private static void CheckEnemies(string file, TriggerLogicStage1 director, ContentReview review)
    {
        if (!File.Exists(file)) return; // a different rule reports this
        foreach (var name in new PacksXMLParser(file, static _ => { }).Parse(File.ReadAllText(file)).SelectMany(static pack => pack.packVariation)
            .SelectMany(static variation => variation.gameWaves).SelectMany(static wave => wave.spawns).Select(static spawn => spawn.creep).Distinct())
        {
            var unit = Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name));
            if (unit?.Get<GameSettingsConfigurationScript>() is { } key
                && !director.numbers.Exists(number => number.path == $"{key.ConfigurationKey}.captureWeight" && number.value == 0))
                review.Report($"\"{name}\" of {Path.GetFileName(file)} could take the crystals");
        }
    }
}
