using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Stages;
using Quellmarch.Units;
using Path = System.IO.Path;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds what would end the first stage's lessons: places out of reach, ways past its barrier, enemies who take the crystals.</summary>
internal static class Stage1Check
{
    /// <summary>Where the player has to go, and whether only past the barrier.</summary>
    private static readonly (string Name, bool IsBehind)[] places =
    [
        (TriggerLogicStage1.Base, false), (TriggerLogicStage1.CommandPoint, false),
        (TriggerLogicStage1.BesideBarrier1, false), (TriggerLogicStage1.BesideBarrier2, false),
        (TriggerLogicStage1.HeroPlace, true), (TriggerLogicStage1.Pass, true), (TriggerLogicStage1.Crystals, true),
    ];

    public static void AddTo(ContentRules rules, string content) =>
        rules.Add<TriggerLogicStage1>((director, review) =>
        {
            if (!review.IsScene) return;
            CheckPlaces(review);
            foreach (var file in (string[])[director.packsFileName, director.packsSpecialFileName]) CheckEnemies(Path.Combine(content, file + ".xml"), review);
        });

    private static void CheckPlaces(ContentReview review)
    {
        var stage = new StageParts(review.Trees);
        var ground = new WalkableGround();
        foreach (var area in stage.All<GroundArea>())
            ground.AddArea((int)area.Kind).SetPolygon([.. area.Points.Select(point => Vector2.Transform(point, area.Transform.Matrix))]);
        var barrier = stage.All<NavMeshObstacle2dQuad>().FirstOrDefault(static obstacle => obstacle.Object.Name == TriggerLogicStage1.Barrier);
        var wall = ground.AddObstacle();
        if (barrier == null) review.Report($"nothing on \"{TriggerLogicStage1.Barrier}\" itself keeps anybody out");
        else wall.SetBox(barrier.Transform.Position.ToVector2(), barrier.size, barrier.Transform.Angle);

        CheckWays(isOpen: false);
        wall.Enabled = false;
        CheckWays(isOpen: true);

        void CheckWays(bool isOpen)
        {
            ground.ApplyChanges();
            var way = new GroundPath();
            foreach (var (name, isBehind) in places)
            {
                if (Find(TriggerLogicStage1.FirstGoal) is not { } from || Find(name) is not { } to) continue; // another rule tells
                var isReached = ground.FindPath(from, to, AreaMask.Walkable, way) && !way.IsPartial;
                if (!isReached && isOpen == isBehind) review.Report($"nobody can get to \"{name}\"");
                if (isReached && isBehind && !isOpen) review.Report($"one can get to \"{name}\" while the barrier stands");
            }
        }

        Vector2? Find(string name) => review.Trees.Select(tree => tree.Name == name ? tree : tree.Child(name))
            .FirstOrDefault(static found => found != null)?.Transform.Position.ToVector2();
    }

    private static void CheckEnemies(string file, ContentReview review)
    {
        if (!File.Exists(file)) return; // another rule tells
        foreach (var name in new PacksXMLParser(file, static _ => { }).Parse(File.ReadAllText(file)).SelectMany(static pack => pack.packVariation)
            .SelectMany(static variation => variation.gameWaves).SelectMany(static wave => wave.spawns).Select(static spawn => spawn.creep).Distinct())
        {
            var unit = Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name));
            if (unit?.Get<GameSettingsConfigurationScript>() is { } key && !TriggerLogicStage1.WhoCantCapture.Contains(key.ConfigurationKey))
                review.Report($"\"{name}\" of {Path.GetFileName(file)} could take the crystals");
        }
    }
}
