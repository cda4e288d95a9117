using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>Heroes who change their look on the way.</summary>
public sealed class TransformationWalkTests : HeroTest
{
    private const int Transformation = 1;

    [Theory]
    [InlineData("dr_dirad")]
    [InlineData("rizerar")]
    public void They_walk_on_afterward(string name)
    {
        var hero = Bring("heroes/" + name);
        var squad = player.GetMainHeroSquad()!;
        var goal = place + new Vector2(250, 0);
        squad.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(0.6);
        Invoke(hero, Transformation);
        GameLoop.RunSeconds(0.3);
        var stop = hero.Transform.Position;
        GameLoop.RunSeconds(0.3);
        Assert.Equal(stop, hero.Transform.Position); // the change takes its time
        GameLoop.RunSeconds(10);
        Assert.InRange(Vector2.Distance(goal, hero.Transform.Position.ToVector2()), 0, 5);

        // An order to stop still reaches them during the change.
        squad.ChangeSquadPosition(place, showFeedback: false);
        GameLoop.RunSeconds(0.6);
        Invoke(hero, Transformation);
        GameLoop.RunSeconds(0.3);
        squad.HaltSquad();
        stop = hero.Transform.Position;
        GameLoop.RunSeconds(3);
        Assert.InRange(Vector3.Distance(stop, hero.Transform.Position), 0, 5);
        Assert.Empty(complaints);
    }
}
