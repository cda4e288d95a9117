using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// F1 shows a developer where things are, Escape ends the program or leads to another scene: from a trial to the list of all. Belongs to the camera.
/// </summary>
[Order(-2000)]
internal sealed class SceneKeys : Component
{
    /// <summary>Where Escape leads; without one it ends the program.</summary>
    public string sceneBehind = "";

    private Camera camera = null!; // from its creation on

    protected override void OnCreate()
    {
        if (TrialsMenu.Has(Scenes.ActiveName))
        {
            TrialBounds.Enter();
            Object.Add<TrialPurpose>();
        }
        camera = Get<Camera>()!;
        Object.Add<EscapeTaker>().Taken.Add(Leave); // windows that open later come first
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
