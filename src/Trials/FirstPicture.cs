using System.Diagnostics;
using System.Globalization;

namespace Quellmarch.Developer;

/// <summary>Ends the program as soon as a scene has been drawn, and reports how long the program has been running and how much it worked.</summary>
public sealed class FirstPicture : Component
{
    public const string Says = "first picture after ";

    private string scene = "";
    private bool isDrawn;

    public static void AwaitIn(string scene)
    {
        var waiting = new SceneObject("~FirstPicture").Add<FirstPicture>();
        waiting.Object.KeepAcrossScenes();
        waiting.scene = scene;
    }

    // A frame is drawn at its end, so this can only be checked in the next one.
    protected override void OnFrame()
    {
        if (Scenes.ActiveName != scene) return;
        if (isDrawn)
        {
            var age = DateTime.Now - Process.GetCurrentProcess().StartTime;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Says}{age.TotalSeconds:0.000} s; {ProcessorTime.Now}"));
            GameLoop.RequestQuit();
        }
        isDrawn = true;
    }
}
