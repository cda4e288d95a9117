using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class ParabolaTests
{
    private readonly Template shell = Shots.Of<ParabolaBehaviour>();

    public ParabolaTests() => _ = new Field();

    [Fact]
    public void Rises_and_lands_exactly_on_its_destination()
    {
        var shot = Shots.Take<ParabolaBehaviour>(shell);
        shot.Fire(new Vector3(0, 0, 20), new Vector3(146, 0, 0), Shots.At(146, 0));
        var top = 0f;
        Vector3? landed = null;
        shot.EventDestinationReached.Add((projectile, _) => landed = projectile.GetPosition());
        while (landed == null)
        {
            GameLoop.Run(1);
            top = Math.Max(top, shot.GetPosition().Z);
        }
        Assert.InRange(top, 69.5f, 70.4f);
        Assert.Equal((new Vector3(146, 0, 0), 0.73f), (landed, shot.GetT()));
        Assert.Equal(22, Time.Step);
    }

    [Theory]
    [InlineData(50, 0.5f)]
    [InlineData(250, 0.75f)]
    [InlineData(900, 1)]
    public void Far_shots_take_longer(float distance, float seconds)
    {
        var shot = Shots.Take<ParabolaBehaviour>(Shots.Of<ParabolaBehaviour>(p =>
        {
            p.timeDependsOnDistance = true;
            p.timeDistanceConfiguration = new ParabolaTimeConfiguration { range = new Interval(100, 400), time = new Interval(0.5f, 1) };
        }));
        shot.Fire(default, new Vector3(0, distance * 0.75f, 0), Shots.At(0, 0));
        Assert.Equal(seconds, shot.t1, 1e-4f);
    }

    [Fact]
    public void Falls_off_an_edge_and_flies_a_whole_arc_in_its_next_use()
    {
        var shot = Shots.Take<ParabolaBehaviour>(shell);
        shot.Fall(new Vector3(10, 0, 30), new Vector3(130, 0, 0), 2, Shots.At(130, 0));
        Assert.Equal(new Vector3(10, 0, 30), shot.GetPosition().RoundCoordinates());
        Assert.InRange(Shots.StepsToArrival(shot), 60, 61);
        GameLoop.Run(1);

        var again = Shots.Take<ParabolaBehaviour>(shell);
        Assert.Same(shot, again);
        again.Fire(default, new Vector3(100, 0, 0), Shots.At(100, 0));
        Assert.Equal((0, ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_T1, ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_G), (again.GetT(), again.t1, again.g));
    }
}
