using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>The small scenes in which developers try one way of one enemy.</summary>
public sealed class TrialScenesTests : SceneTest
{
    private static readonly Key[] keys =
        [Key.Alpha1, Key.Alpha2, Key.Alpha3, Key.Alpha4, Key.Alpha5, Key.Alpha6, Key.Alpha9, Key.Alpha0, Key.A, Key.Mouse0, Key.Mouse1];

    public static TheoryData<string> Names => [.. FindScenes()];

    [Theory]
    [MemberData(nameof(Names))]
    public void It_does_what_its_keys_say_without_a_complaint(string scene)
    {
        Play(scene);
        GameLoop.RunSeconds(1);
        foreach (var key in keys)
        {
            InputFeed.Tap(key);
            GameLoop.RunSeconds(0.2f);
        }
        GameLoop.RunSeconds(8);
        Assert.Empty(complaints);
    }

    private static IEnumerable<string> FindScenes()
    {
        var scenes = Path.Combine(GameFolders.Content, "scenes");
        foreach (var file in Directory.EnumerateFiles(Path.Combine(scenes, "trials"), "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            yield return Path.GetRelativePath(scenes, file)[..^".json".Length].Replace('\\', '/');
    }
}
