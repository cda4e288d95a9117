using System.IO;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>If a trial's keys don't explain what there is to see, this shows the first line of the trial's file.</summary>
internal sealed class TrialPurpose : Component
{
    // By now, all keys have been declared.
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
