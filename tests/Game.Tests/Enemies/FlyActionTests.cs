namespace Quellmarch.Game.Tests.Enemies;

public sealed class FlyActionTests : IDisposable
{
    private readonly Template template = Template.Build("Flyer", static o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<HealthBehaviour>().initHealth = 100;
        o.Add<FlyActionScript>();
        o.Add<ActionsBehaviour>();
    });

    private readonly List<string> news = [];

    public FlyActionTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void It_rises_and_lands_when_it_is_told_to()
    {
        var fly = Flyer();
        GameLoop.RunSeconds(0.2);
        Assert.Empty(news);
        foreach (var isRising in (bool[])[true, false])
        {
            fly.readyToChange = true;
            GameLoop.RunSeconds(0.2);
            Assert.True(fly.IsRunning());
            if (isRising) fly.OnFlight();
            else fly.OnLanded();
            Assert.Equal(!isRising, fly.IsOnGround);
            GameLoop.RunSeconds(0.2);
            Assert.False(fly.IsRunning());
        }
        Assert.Equal(["rises", "flies, was on the ground: True", "sinks", "stands, was on the ground: False"], news);
    }

    [Fact]
    public void A_broken_change_leaves_it_where_it_was_and_is_told_once()
    {
        var fly = Flyer();
        fly.readyToChange = true;
        GameLoop.RunSeconds(0.2);
        fly.StopRunning();
        fly.StopRunning();
        Assert.True(fly.IsOnGround);
        Assert.Equal(["rises", "broken"], news);
    }

    [Fact]
    public void A_flyer_that_fell_in_the_air_begins_its_next_life_on_the_ground()
    {
        var fly = Flyer();
        fly.OnFlight();
        fly.readyToChange = true;
        PoolManager.ReturnToPoolOrDestroy(fly.Object);
        GameLoop.Run(2);
        Assert.Equal(fly.Object, PoolManager.Spawn(template));
        Assert.Equal((true, false), (fly.IsOnGround, fly.readyToChange));
    }

    private FlyActionScript Flyer()
    {
        var fly = PoolManager.Spawn(template)!.Get<FlyActionScript>()!;
        fly.Get<HealthBehaviour>()!.currentHealth = 100;
        fly.EventOnStartedFlight.Add(() => news.Add("rises"));
        fly.EventOnStartedLanding.Add(() => news.Add("sinks"));
        fly.EventOnFlight.Add(() => news.Add($"flies, was on the ground: {fly.IsOnGround}"));
        fly.EventOnLanded.Add(() => news.Add($"stands, was on the ground: {fly.IsOnGround}"));
        fly.EventOnActionAborted.Add(() => news.Add("broken"));
        return fly;
    }
}
