using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class FirstSquadsTests : SceneTest
{
    [Theory]
    [InlineData("Stage5", "ArmySniperSquad", "SquadPosition1", 0, 8)] // lands
    [InlineData("Stage5", "ArmyHeroSquad", "DropshipHeroPosition", 0, 13)]
    [InlineData("Stage7", "MasterDiplomatSquad", "Place of the diplomats", 2, 12)] // appears later and walks there
    public void They_come_to_where_the_story_says(string stage, string squad, string place, float before, float after)
    {
        Play(stage);
        GameLoop.RunSeconds(0.1 + before);
        if (before > 0) Assert.True(SceneObject.Find(squad) == null);
        GameLoop.RunSeconds(after);
        Assert.InRange(Vector3.Distance(SceneObject.Find(squad)!.Transform.Position, SceneObject.Find(place)!.Transform.Position), 0, 30);
    }

    /// <summary>A click on them would open the site's ring.</summary>
    [Theory]
    [InlineData("Stage10")]
    [InlineData("Minigame13")]
    public void They_do_not_stand_on_a_building_site(string stage)
    {
        Play(stage);
        GameLoop.RunSeconds(1);
        var sites = new List<TowerHolderScript>();
        SceneObject.FindAll(sites);
        Assert.NotEmpty(sites);
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            Assert.All(sites, site => Assert.False(Utils.IsInRange(squad.Transform.Position.ToVector2(), site.Transform.Position.ToVector2(), 50)));
    }

    /// <summary>He begins by reloading, so his idle clip only plays later.</summary>
    [Fact]
    public void A_brawler_has_a_picture_as_soon_as_he_has_landed()
    {
        Play("Stage13");
        Assert.True(WaitFor(5, static () => SceneObject.Find("Brawler") is { ActiveInScene: true }));
        Assert.NotNull(SceneObject.Find("Brawler")!.GetInChildren<Sprite>()!.Definition);
    }
}
