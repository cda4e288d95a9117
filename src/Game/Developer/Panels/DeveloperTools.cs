using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>What developers have over each scene: F2 tells its story, F3 opens the battle's panel. A player's game has none of it.</summary>
public sealed class DeveloperTools : Component
{
    private DebugPanelScript panel = null!; // from its creation on

    /// <summary>From now on each scene has them.</summary>
    public static void AddToScenes() => Scenes.Loaded.Add(AddTo);

    internal static void AddTo(string scene)
    {
        if (SceneObject.FindFirst<DeveloperTools>() == null) new SceneObject("~DeveloperTools").Add<DeveloperTools>();
    }

    protected override void OnCreate()
    {
        Object.Add<StoryOverlay>();
        panel = new SceneObject(UniqueGameObjects.DEBUG_PANEL_ID, Object).Add<DebugPanelScript>();
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F3)) panel.ToggleDebugPanel();
    }
}
