using System.IO;
using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Says what there is to see in a trial whose keys don't: the first line of its file.</summary>
internal sealed class TrialPurpose : Component
{
    // By then all keys are declared.
    protected override void OnFrame()
    {
        Enabled = false;
        var keys = SceneObject.FindFirst<TrialKeys>();
        if (keys == null || keys.All.Count == 0) TrialKeys.OpenHelp(keys == null ? Vector2.Zero : keys.Offset).UpdateHelp([Read()]);
    }

    private static string Read()
    {
        var line = File.ReadLines(Path.Combine(GameFolders.Content, "scenes", TrialsMenu.Find(Scenes.ActiveName) + ".json")).First();
        return line.Split("./play")[0].Trim('/', ' ', ':');
    }
}
