namespace Quellmarch.Game.Tests.Developer;

public sealed class ManyStagesTests : SceneTest
{
    private const int Changes = 40, Known = 5;
    private const long MostBytes = 2_000_000;

    /// <summary>Every stage from the fifth on has been visited before, so any memory that the game still takes is never returned.</summary>
    [Fact]
    public void Going_from_stage_to_stage_for_an_evening_takes_no_more_memory()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        var before = 0L;
        for (var change = 0; change < Changes; change++)
        {
            if (change == Known) before = GC.GetTotalMemory(forceFullCollection: true);
            GoTo($"Stage{change % Known + 1}");
            GoTo(LoadingSceneScript.MAP_SCENE_NAME);
        }
        var grown = GC.GetTotalMemory(forceFullCollection: true) - before;
        Assert.True(grown < MostBytes, $"{Changes - Known} stages left {grown / 1000:N0} KB behind.");
        Assert.Empty(complaints);
    }

    private static void GoTo(string scene)
    {
        Assert.True(LoadingSceneScript.LoadScene(scene));
        while (LoadingSceneScript.IsChanging) GameLoop.Run(1);
        GameLoop.RunSeconds(1);
        Assert.Equal(scene, Scenes.ActiveName);
    }
}
