using Quellmarch.Developer;
using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>The small scenes in which developers try out one thing each.</summary>
public sealed class TrialScenesTests : SceneTest
{
    private static readonly Key[] others = // for scenes that read their keys themselves
        [Key.Alpha1, Key.Alpha2, Key.Alpha3, Key.Alpha4, Key.Alpha5, Key.Alpha6, Key.Alpha9, Key.Alpha0, Key.A, Key.Mouse0, Key.Mouse1];

    public static TheoryData<string> Names => [.. FindScenes()];

    public override void Dispose()
    {
        Scenes.Loaded.Remove(DeveloperTools.AddTo);
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void It_does_what_its_keys_and_buttons_say_without_a_complaint(string scene)
    {
        Scenes.Loaded.Add(DeveloperTools.AddTo);
        Play(scene);
        GameLoop.RunSeconds(1);
        var trial = SceneObject.FindFirst<TrialKeys>();
        List<string> expected = trial == null ? [] : trial.expectedErrors;
        var presses = FindPresses();
        presses.AddRange(presses.ToArray());
        new Random(1).Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(presses));
        foreach (var press in presses)
        {
            press();
            GameLoop.RunSeconds(0.2f);
        }
        GameLoop.RunSeconds(8);
        complaints.RemoveAll(complaint => expected.Exists(complaint.Contains));
        Assert.Empty(complaints);
    }

    private static List<Action> FindPresses()
    {
        var declared = new List<TrialKeys>();
        SceneObject.FindAll(declared);
        var keys = declared.SelectMany(static trial => trial.All).Select(static key => key.Key).Distinct().ToList();
        if (keys.Count == 0) keys.AddRange(others);
        var presses = keys.ConvertAll<Action>(static key => () => InputFeed.Tap(key));
        foreach (var button in SceneObject.FindFirst<DebugPanelScript>()!.OwnButtons)
            presses.Add(() =>
            {
                if (button.Button != null) button.Button.Clicked.Raise();
            });
        return presses;
    }

    private static IEnumerable<string> FindScenes()
    {
        var scenes = Path.Combine(GameFolders.Content, "scenes");
        foreach (var file in Directory.EnumerateFiles(Path.Combine(scenes, "trials"), "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            yield return Path.GetRelativePath(scenes, file)[..^".json".Length].Replace('\\', '/');
    }
}
