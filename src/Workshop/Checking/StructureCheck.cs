using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Structures;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Ground;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds towers that can't be bought, structures that lack something they need, and control points where nothing can be built.</summary>
internal sealed class StructureCheck(string content, Func<string, bool> hasText) : IFileCheck
{
    private const string Folder = "structures";
    private const float PlatformWidth = 84;

    /// <summary>Frame events that the game waits for.</summary>
    private static readonly (string Clip, string Event)[] awaited =
        [("army_chest_captured", "reward"), ("army_tower_swap", "start"), ("army_tower_swap", "end"), ("army_structure_satcom_waiting", "signal")];

    private readonly ILookup<string, Pictures.Clip> clips = PictureSources.All.SelectMany(static source => source.Clips()).ToLookup(static clip => clip.Name);
    private readonly HashSet<TowerType> towers = [];
    private readonly List<Vector2> platforms = []; // the platforms that a base has next to it
    private readonly List<ContentProblem> problems = [];

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new StructureCheck(content.Folder, content.Texts.Has).Run();

    public List<ContentProblem> Run()
    {
        foreach (var structure in TemplateFolder.Load(content, Folder)) Check(structure);
        CheckTowerTypes();
        foreach (var (clip, text) in awaited)
            if (!clips[clip].Any(found => found.Events.Any(happening => happening.Text == text)))
                problems.Add(new("clips", 0, clip, "", $"the game waits for the event \"{text}\", which this clip doesn't have"));
        var scenes = new SceneDrafts(content);
        foreach (var scene in scenes.Names) CheckPoints(scene, scenes.Read(scene));
        return problems;
    }

    private void Check(Template structure)
    {
        if (structure.Get<UnitDeployerScript>() is { } deployer && deployer.spawnPoints.Count == 0)
            Report(structure, "spawnPoints", "no squad can come here");
        if (structure.Get<EnergyCollectorFeedbackScript>() is { } feedback && feedback.offsets.Count == 0)
            Report(structure, "offsets", "there is no place for the sparks of its energy");
        if (structure.Get<CheckpointArmyStructureScript>() is { } refinery)
            foreach (var own in refinery.structureDefinitions) platforms.Add(own.offset);
        if (structure.Get<TowerScript>() is { } tower
            && ArmyPlayerController.GetTowerTemplateName(tower.towerType) is { } name)
            CheckTower(structure, tower.towerType, name);
        if (structure.Get<GenericTwoCannonRangeAttackScript>() is { } rockets)
            foreach (var cannon in rockets.animators) CheckFires(structure, cannon.Get<NamedAnimationPlayer>()!.animationName);
        if (structure.Get<LaserInstakillScript>() is { } ray) CheckFires(structure, ray.sourceLaserAnimationName);
    }

    private void CheckFires(Template structure, string clip)
    {
        if (!clips[clip].Any(static found => found.Events.Count > 0)) Report(structure, clip, "no frame of this clip has an event, so nothing is ever fired");
    }

    private void CheckTowerTypes()
    {
        if (towers.Count == 0) return;
        foreach (var type in Enum.GetValues<TowerType>())
            if (ArmyPlayerController.GetTowerTemplateName(type) is { } name && !towers.Contains(type))
                problems.Add(new($"templates/{Folder}", 0, name, "towerType", $"no tower is of the type {type}, which can be built"));
    }

    private void CheckTower(Template structure, TowerType type, string name)
    {
        towers.Add(type);
        if (Assets.LoadTemplate("army/Player")!.Get<CheckpointsPlayerEnabledActionsScript>()!.playerConfigData.GetTemplate(name) != structure)
            Report(structure, "towerType", $"the player's data has no \"{name}\", by which this tower is built");
        var settings = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings);
        RaadsGameSettings.LoadSettings(settings); // the Gaar barracks
        if (settings.GetConfiguration("player").GetFloat(ArmyPlayerController.GetTowerCostKey(type)!, 0) <= 0)
            Report(structure, "towerType", $"the settings of the player have no price \"{ArmyPlayerController.GetTowerCostKey(type)}\"");
        if (structure.Get<TowerSpecialsController>() is { } specials && structure.Get<GameSettingsConfigurationScript>() is { } own)
            CheckSpecials(structure, type, specials.quickMenuSpriteNames.Count, settings.GetConfiguration(own.ConfigurationKey));
    }

    private static int CountSpecialButtons()
    {
        var buttons = new List<QuickMenuTowerSpecialActionScript>();
        Assets.LoadTemplate("hud/SelectedObjectMenu")?.Root.GetAllInChildren(buttons, includeInactive: true);
        return buttons.Count;
    }

    private void CheckSpecials(Template tower, TowerType type, int count, Configuration settings)
    {
        if (count > CountSpecialButtons()) Report(tower, "quickMenuSpriteNames", "the menu around a tower has fewer buttons for specials");
        if (settings.GetConfiguration(TowerSpecialsController.KeyOf(count), null) != null)
            Report(tower, "quickMenuSpriteNames", $"the settings have \"{TowerSpecialsController.KeyOf(count)}\", which has no icon here");
        for (var special = 0; special < count; special++)
        {
            if (settings.GetConfiguration(TowerSpecialsController.KeyOf(special), null)?.HasValue("cost") != true)
                Report(tower, "quickMenuSpriteNames", $"the settings have no price for it, \"{TowerSpecialsController.KeyOf(special)}.cost\"");
            foreach (var key in TowerSpecialsController.GetTextKeys(type, special))
                if (!hasText(key)) Report(tower, key, "this text is missing");
        }
    }

    private void CheckPoints(string scene, IReadOnlyList<SceneObject> trees)
    {
        var points = All<CheckpointScript>(trees);
        if (points.Count == 0) return;
        var players = All<PlayerControllerBase>(trees);
        var plan = GroundPlanReader.Read(trees)?.Plan;
        foreach (var point in points)
        {
            if (!point.NotControlled && !players.Exists(player => player.playerName == point.currentPlayer && player.checkpointStructureTemplate != null))
                Report($"\"{point.currentPlayer}\" has no structure for control points, but owns this one");
            if (plan == null) continue;
            foreach (var location in point.teamHoldersLocation) CheckPlaces($"a holder of \"{location.player}\"", location.positions);
            CheckPlaces("a rally point", point.armyRallyPoints);
            CheckPlaces("the place to deploy squads", point.armyDeployStructurePosition.Count > 0 ? point.armyDeployStructurePosition : platforms, PlatformWidth);

            void Report(string message) => problems.Add(new($"scenes/{scene}.json", 0, point.Object.Name, "", message));

            void CheckPlaces(string what, List<Vector2> offsets, float width = 0)
            {
                foreach (var offset in offsets)
                    if (!IsWalkable(offset) || !IsWalkable(offset with { X = offset.X - width / 2 }) || !IsWalkable(offset with { X = offset.X + width / 2 }))
                        Report(FormattableString.Invariant($"{what}, [{offset.X}, {offset.Y}], lies off the walkable ground"));
            }

            bool IsWalkable(Vector2 offset) => plan.IsWalkable(new Vector2(point.Transform.Position.X, point.Transform.Position.Y) + offset);
        }
    }

    private static List<T> All<T>(IReadOnlyList<SceneObject> trees) where T : class
    {
        var all = new List<T>();
        foreach (var tree in trees) tree.GetAllInChildren(all, includeInactive: true);
        return all;
    }

    private void Report(Template structure, string field, string message) => problems.Add(new($"templates/{Folder}", 0, structure.Name, field, message));
}
