using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// F1 shows developers where things are. Escape ends the program or goes to a different scene: from a test scene to the list of all scenes.
/// It is on the camera's object.
/// </summary>
[Order(-2000)]
internal sealed class SceneKeys : Component
{
    /// <summary>The scene that Escape goes to. If it is empty, the program ends.</summary>
    public string sceneBehind = "";

    private Camera camera = null!;

    protected override void OnCreate()
    {
        if (TrialsMenu.Has(Scenes.ActiveName))
        {
            TrialBounds.Enter();
            Object.Add<TrialPurpose>();
        }
        camera = Get<Camera>()!;
        Object.Add<EscapeTaker>().Taken.Add(Leave); // windows that open later have priority
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F1) && SceneObject.FindFirst<DeveloperTools>() != null) DebugLines.Shown = !DebugLines.Shown;
        DebugLines.Ellipse(camera.ScreenToWorld(Input.Pointer), new(40, 30), Color.White);
    }

    private void Leave()
    {
        if (TrialsMenu.Has(Scenes.ActiveName)) LoadingSceneScript.LoadSceneWithSimpleTransition(TrialsMenu.Name);
        else if (sceneBehind == "") GameLoop.RequestQuit();
        else LoadingSceneScript.LoadScene(sceneBehind);
    }
}
