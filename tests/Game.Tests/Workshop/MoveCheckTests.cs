using Quellmarch.Workshop.Checking;
using Quellmarch.Workshop.Puppets;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class MoveCheckTests
{
    private static readonly Puppet[] puppets =
    [
        new("clock", [],
        [
            new("Tick", 2, 1, static _ => []) { Loops = true },
            new("Strike", 2, 1, static _ => []) { Events = new Dictionary<int, string> { [1] = "dong" } },
            new("Stop", 2, 1, static _ => [])
        ])
    ];

    [Theory]
    [InlineData("Tick", "Strike", "")]
    [InlineData("Tock", "Strike", "no move \"Tock\"")]
    [InlineData("Strike", "Strike", "counts on its going on")]
    [InlineData("Tick", "Tick", "never ends|never tells \"dong\"")]
    [InlineData("Tick", "Stop", "never tells \"dong\"")]
    public void It_finds_moves_that_a_figure_lacks_or_that_end_otherwise(string idle, string strike, string expected)
    {
        var tower = new SceneObject("tower").Add<Tower>();
        tower.figure = tower.Object.Add<ExoSkeletonAnimator>();
        tower.figure.data = tower.Object.Add<ExoSkeletonData>();
        tower.figure.data.asset = new ExoSkeletonDataAsset { document = "skeletons/clock" };
        (tower.idle, tower.strikes) = (idle, [strike]);

        var mistakes = MoveCheck.FindMistakes(tower, puppets).Select(static mistake => mistake.Message).ToList();

        var words = expected.Split('|', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(words.Length, mistakes.Count);
        Assert.All(words.Zip(mistakes), static pair => Assert.Contains(pair.First, pair.Second));
    }

    internal sealed class Tower : Component
    {
        public ExoSkeletonAnimator figure = null!;
        [MoveOf(nameof(figure), Loops = true)] public string idle = "";
        [MoveOf(nameof(figure), Tells = ["dong"])] public string[] strikes = [];
    }
}
