using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class StormTests : SceneTest
{
    [Fact]
    public void Only_so_many_blasts_go_off_and_lightning_comes_and_goes()
    {
        Play("borealis");
        GameLoop.Run(1);
        var blast = SceneObject.Find("Blast")!.Get<Stage16ExplosionScript>()!;
        (blast.randomMinTime, blast.randomMaxTime, blast.maxExplosions) = (0.1f, 0.2f, 3);
        var lightning = SceneObject.Find("Lightning")!.Get<Stage16RayRandomActivationScript>()!;
        (lightning.randomMinTime, lightning.randomMaxTime) = (0.5f, 0.6f);
        var seen = new List<bool>();
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(0.1);
            var isThere = lightning.Transform.Child(0).Object.ActiveSelf;
            if (seen.Count == 0 || seen[^1] != isThere) seen.Add(isThere);
        }
        Assert.Equal(3, blast.currentExplosions);
        Assert.Equal([true, false, true, false, true], seen.Take(5));
        Assert.Empty(complaints);
    }
}
