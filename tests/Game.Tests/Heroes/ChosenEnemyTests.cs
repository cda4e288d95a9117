using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Squads;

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
}
