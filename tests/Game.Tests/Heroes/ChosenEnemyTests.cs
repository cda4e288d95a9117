namespace Quellmarch.Game.Tests.Heroes;

/// <summary>Heroes who strike with their hands, and an enemy whom the player has chosen.</summary>
public sealed class ChosenEnemyTests : HeroTest
{
    [Theory]
    [InlineData("mecha", false)]
    [InlineData("mecha", true)]
    [InlineData("paragon", false)]
    [InlineData("paragon", true)]
    public void They_reach_him_wherever_he_walks(string hero, bool walks)
    {
        Bring("heroes/" + hero);
        var enemy = Enemy(new Vector2(170, 0));
        if (walks)
        {
            var squad = player.GetMainHeroSquad()!;
            squad.ChangeSquadPosition(enemy.Transform.Position.ToVector2(), showFeedback: false);
            squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy.Targetable!);
        }
        else player.ToggleManualTarget(enemy.Targetable!);
        for (var i = 0; i < 150; i++)
        {
            if (walks) enemy.Transform.Place(enemy.Transform.Position + new Vector3(2.5f, 0, 0));
            GameLoop.RunSeconds(0.1);
        }
        Assert.True(enemy.initHealth - enemy.currentHealth > 200, $"lost {enemy.initHealth - enemy.currentHealth}");
        Assert.Empty(complaints);
    }

    /// <summary>The briefing of stage 14 names the two who can't.</summary>
    [Theory]
    [InlineData("dr_dirad")]
    [InlineData("duzevu", false)]
    [InlineData("gunslinger")]
    [InlineData("marine")]
    [InlineData("mecha", false)]
    [InlineData("mercenary")]
    [InlineData("officer")]
    [InlineData("paragon")]
    [InlineData("power_girl")]
    [InlineData("rizerar")]
    [InlineData("shatra")]
    [InlineData("spaceship")]
    [InlineData("sparas")]
    [InlineData("tank")]
    [InlineData("zudarud")]
    public void They_go_to_a_flyer_and_hurt_him_or_say_that_they_cannot(string hero, bool can = true)
    {
        Bring("heroes/" + hero);
        var flyer = Enemy(new Vector2(350, 0), "fellwright/fellwing");
        var squad = player.GetMainHeroSquad()!;
        Assert.Equal(can, squad.CanReach(flyer.Targetable!));
        if (!can) return;
        squad.ChangeSquadPosition(flyer.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(flyer.Targetable!);
        GameLoop.RunSeconds(12);
        Assert.True(flyer.initHealth - flyer.currentHealth > 100, $"lost {flyer.initHealth - flyer.currentHealth}");
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_stays_where_he_lands_instead_of_going_on_with_an_old_attack(bool dies)
    {
        var hero = Bring("heroes/gunslinger");
        var squad = player.GetMainHeroSquad()!;
        var enemy = Enemy(new Vector2(400, 0));
        var balloon = enemy.Object.AddComponentIfNotExist<FixedUnitVisionScript>(); // he stays in sight while the hero is away
        (balloon.playerName, balloon.visionRange) = (Players.PLAYER_0, 100);
        squad.ChangeSquadPosition(enemy.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy.Targetable!);
        GameLoop.RunSeconds(1);
        Assert.True(hero.Transform.Position.X > place.X + 20);
        if (dies)
        {
            hero.Kill();
            GameLoop.RunSeconds(4);
            hero.Get<RespawnActionScript>()!.FillRespawn();
        }
        else squad.Recall();
        GameLoop.RunSeconds(4);

        player.DeployMainHero(place);
        GameLoop.RunSeconds(10);
        Assert.True(hero.IsAlive() && hero.Object.ActiveInScene);
        Assert.InRange(Vector2.Distance(place, hero.Transform.Position.ToVector2()), 0, 20);
        Assert.Empty(complaints);
    }
}
