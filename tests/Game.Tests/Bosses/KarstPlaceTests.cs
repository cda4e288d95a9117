using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The objects around Karst, on the ground where developers try him out.</summary>
public sealed class KarstPlaceTests : SceneTest
{
    public KarstPlaceTests()
    {
        Play("karst_place");
        GameLoop.RunSeconds(0.5);
    }

    [Fact]
    public void A_wall_bursts_until_it_may_fall_and_is_gone_when_the_smoke_is()
    {
        var wall = All<RaadBossWallScript>()[0];
        var barriers = wall.GetBarriers();
        Assert.Equal(5, barriers.Length);
        Assert.All(barriers, static barrier => Assert.Equal(0, Bursts(barrier)));

        wall.DestroyWall();
        GameLoop.RunSeconds(0.05);
        Assert.All(barriers, static barrier => Assert.Equal(1, Bursts(barrier)));
        GameLoop.RunSeconds(8);
        Assert.All(barriers, static barrier => Assert.True(barrier.model.ActiveSelf && Bursts(barrier) >= 4));

        wall.FinishExplosions();
        GameLoop.RunSeconds(0.3);
        var last = barriers.Select(Bursts).ToList();
        Assert.All(barriers, static barrier => Assert.False(barrier.model.ActiveSelf));
        Assert.DoesNotContain(All<NamedAnimationPlayer>(), player => player.looped && player.Object.GetInParents<RaadBossWallScript>() == wall);
        GameLoop.RunSeconds(2.7);
        Assert.True(wall.Object.ActiveSelf);
        Assert.Equal(last, barriers.Select(Bursts));
        GameLoop.RunSeconds(0.4);
        Assert.False(wall.Object.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Fact]
    public void One_kit_at_a_time_falls_on_the_field_and_repairs_only_the_Rarozira()
    {
        var patient = All<KarstPlaceTrial>()[0].rarozira.health!;
        var soldier = All<KarstPlaceTrial>()[0].hero;
        patient.currentHealth = 1000;
        var lives = new List<SceneObject>();
        for (var life = 0; life < 2; life++)
        {
            Assert.True(WaitFor(12, static () => All<RaadBossHealthPickup>().Count > 0));
            var kit = All<RaadBossHealthPickup>()[0];
            lives.Add(kit.Object);
            var way = (kit.Transform.Position - All<RaadBossHealthPickupsSpawner>()[0].Transform.Position).ToVector2();
            Assert.True(way is { X: >= -100 and <= -20, Y: >= 30 and <= 90 } or { X: >= 50 and <= 150, Y: >= -100 and <= -40 }, $"{way}");

            soldier.Transform.Place(kit.Transform.Position);
            GameLoop.RunSeconds(9);
            Assert.Equal([kit], All<RaadBossHealthPickup>());
            Assert.Equal(1000 + 5000 * life, patient.currentHealth);

            patient.Transform.Place(kit.Transform.Position + new Vector3(-60, 0, 0));
            Assert.True(WaitFor(6, () => patient.currentHealth > 1000 + 5000 * life));
            Assert.Equal(Math.Min(patient.initHealth, 6000 + 5000 * life), patient.currentHealth);
            Assert.True(WaitFor(1, () => !kit.Object.ActiveInScene));
            patient.Transform.Place(new Vector3(60, 60, 0));
        }
        Assert.Same(lives[0], lives[1]);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_bubble_leaves_when_its_first_line_has_had_its_time()
    {
        var dialogs = All<RaadBossPositionDialogsScript>()[0];
        var bubble = ((UnitDialogAnimatorCanvas)dialogs.bossDialog).canvasGroup;
        dialogs.ShowBossDialog(0);
        GameLoop.RunSeconds(2);
        dialogs.ShowBossDialog(1);
        GameLoop.RunSeconds(0.8);
        Assert.Equal(1, bubble.Alpha);
        GameLoop.RunSeconds(0.4);
        Assert.True(bubble.Alpha < 0.1f);
        Assert.True(dialogs.IsShowingDialog()); // the second one still counts
        GameLoop.RunSeconds(2.2);
        Assert.False(dialogs.IsShowingDialog());

        dialogs.ShowHeroDialog(0);
        GameLoop.RunSeconds(1);
        dialogs.HideHeroDialog();
        GameLoop.RunSeconds(0.5);
        Assert.True(((UnitDialogAnimatorCanvas)dialogs.heroDialog).canvasGroup.Alpha < 0.1f);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("hero_marine", "marine 1, marine 2")]
    [InlineData("hero_tank", "tank")]
    [InlineData("hero_sparas", "anybody")]
    public void Talks_for_the_hero_come_before_those_for_anybody(string hero, string expected)
    {
        var document = SpecialStage21Configuration.Read(new TextAsset("talks", """
            { "randomDialogs": [
              { "heroKey": "hero_marine", "heroDialogs": [{ "key": "marine 1" }] }, { "heroKey": "hero_tank", "heroDialogs": [{ "key": "tank" }] },
              { "heroDialogs": [{ "key": "anybody" }] }, { "heroKey": "hero_marine", "heroDialogs": [{ "key": "marine 2" }] } ] }
            """));
        var chosen = Enumerable.Range(0, 50).Select(_ => document.Choose(hero)!.heroDialogs[0].key).Distinct().Order();
        Assert.Equal(expected, string.Join(", ", chosen));
        Assert.Null(new SpecialStage21Configuration().Choose(hero));
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private static int Bursts(RaadBossWallBarrierScript barrier) =>
        Enumerable.Range(0, barrier.explosions.Transform.ChildCount).Count(i => barrier.explosions.Transform.Child(i).Object.ActiveSelf);
}
