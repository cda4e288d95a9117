using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds input handlers in a battle that would get in each other's way, and missing named objects.</summary>
internal sealed class BattleCheck : IFileCheck
{
    private const string File = "templates/battle.json";

    private static readonly string[] named =
    [
        UniqueGameObjects.WORLD_CAMERA_ID, UniqueGameObjects.GUI_CAMERA_ID, UniqueGameObjects.GAME_CANVAS_ID,
        InputManagerBehaviour.INPUT_MANAGER_ID, UniqueGameObjects.SCROLL_MANAGER_ID,
        UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG, UniqueGameObjects.INPUT_BLOCKER_ID,
    ];

    private static readonly string[] panels =
    [
        UniqueGameObjects.RESOURCE_VIEW_ID, UniqueGameObjects.TIMER_VIEW_ID, UniqueGameObjects.NOTIFICATIONS_VIEW_ID,
        UniqueGameObjects.HUD_ALERT_VIEW_ID, UniqueGameObjects.MAIN_HERO_PORTRAIT_ID, UniqueGameObjects.POWERS_VIEW_ID,
    ];

    /// <summary>In the order in which they are asked.</summary>
    private static readonly string[] order =
    [
        "InputBlockerScript", "StandaloneQuickMenuDoubleClickScript", "StandaloneUnitsSelectionTouchBehaviour", "StandaloneUnitMovementControllerTouchBehaviour",
        "PrioritizeTargetTouchScript", "CameraScrollBehaviour", "ScreenTouchBehaviour", "GameBackgroundTouchBehaviour",
    ];

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        if (!System.IO.File.Exists(Path.Combine(content.Folder, File))) return [];
        var drafts = new SceneDrafts(content.Folder);
        return [.. drafts.ReadTemplate("battle").SelectMany(CheckTemplate), .. CheckScenes(drafts)];
    }

    private static IEnumerable<ContentProblem> CheckTemplate(SceneObject battle)
    {
        var touches = new List<TouchBehaviour>();
        battle.GetAllInChildren(touches, includeInactive: true);
        foreach (var name in named.Concat(panels.Select(static panel => $"{UniqueGameObjects.GAME_CANVAS_ID}/{panel}")))
            if (battle.Child(name) == null) yield return new(File, 0, name, "", $"a battle needs the object \"{name}\"");

        var above = default(TouchBehaviour);
        foreach (var kind in order)
        {
            var touch = touches.Find(touch => touch.GetType().Name == kind);
            if (touch == null) continue;
            if (above != null && touch.touchPriority >= above.touchPriority)
                yield return new(File, 0, touch.Object.Name, "touchPriority", $"{kind} must be asked after {above.GetType().Name}, whose priority is {above.touchPriority}");
            above = touch;
        }
    }

    /// <summary>If two objects have such a name, a search could find either of them.</summary>
    private static IEnumerable<ContentProblem> CheckScenes(SceneDrafts scenes)
    {
        foreach (var scene in scenes.Names)
        {
            var trees = scenes.Read(scene);
            if (!trees.Any(static tree => tree.Child(UniqueGameObjects.INPUT_BLOCKER_ID) != null)) continue; // not a battle
            foreach (var tree in trees)
                if (named.Contains(tree.Name))
                    yield return new($"scenes/{scene}.json", 0, tree.Name, "", "\"battle\" brings this object: say there what differs in this scene");
        }
    }
}
