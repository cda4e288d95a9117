using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Combat;

public sealed class MeteoriteTests : SceneTest
{
    private static readonly Vector3 place = new(1000, 700, 0);

    private readonly MeteoriteControllerScript director;

    public MeteoriteTests()
    {
        Play("yard");
        GameLoop.Run(2);
        director = Template.Build("director", static o =>
        {
            var d = o.Add<MeteoriteControllerScript>();
            (d.meteoriteWarningTemplate, d.meteoriteSpawnerTemplate, d.meteoriteSmallSpawnerTemplate) =
                (Assets.LoadTemplate("meteorites/warning"), Assets.LoadTemplate("meteorites/big")!, Assets.LoadTemplate("meteorites/small")!);
        }).Instantiate().Get<MeteoriteControllerScript>()!;
        director.OnConfiguration(Field.Settings("""{ "smallMeteoriteWarningTime": 3.5, "bigMeteoriteWarningTime": 1.5 }"""));
        AddPlace("Here");
    }

    [Fact]
    public void A_big_one_is_announced_kills_and_leaves_a_rock_that_burns_once_it_is_broken()
    {
        for (var life = 0; life < 2; life++)
        {
            var victim = Stand(0);
            director.SendMeteorite("Here", life == 0 ? "Gate rock" : "", 0.5f);
            GameLoop.RunSeconds(1);
            Assert.Equal(place.ToVector2(), Assert.Single(director.meteoriteWarningList).Transform.Position.ToVector2());
            Assert.True(victim.IsAlive());
            GameLoop.RunSeconds(2);
            Assert.Empty(director.meteoriteWarningList);
            Assert.False(victim.IsAlive());

            director.BreakMeteorite(life == 0 ? "Gate rock" : "Meteorite rock"); // taken from the pool, it has its own name again
            director.BreakMeteorite("Gate rock");
            var walker = Stand(40);
            GameLoop.RunSeconds(2);
            Assert.InRange(walker.GetMissingHealth(), 400, 800);
            GameLoop.RunSeconds(4);
            Assert.Null(SceneObject.Find(life == 0 ? "Gate rock" : "Meteorite rock"));
            PoolManager.ReturnToPoolOrDestroy(walker.Object);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_warning_gives_way_to_the_stone_which_falls_where_its_place_is_by_then()
    {
        var victim = Stand(300);
        director.SendMeteorite("Here", "", 0);
        GameLoop.RunSeconds(1.3);
        Assert.Single(director.meteoriteWarningList);
        SceneObject.Find("Here")!.Transform.Place(place + new Vector3(300, 0, 0));
        GameLoop.RunSeconds(0.3);
        Assert.Empty(director.meteoriteWarningList);
        Assert.True(victim.IsAlive());
        GameLoop.RunSeconds(1);
        Assert.False(victim.IsAlive());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_shower_uses_each_place_before_any_again()
    {
        string[] places = ["A", "B", "C", "D"];
        foreach (var name in places) AddPlace(name);
        director.SendSmallMeteorite(places, 0, 0, 0);
        var drawn = Enumerable.Range(0, 12).Select(_ => director.GetNextPosition()).ToList();
        Assert.Equal(places, drawn.Take(4).Order());
        Assert.Equal("D", drawn[3]);
        Assert.All(drawn.Zip(drawn.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void A_missing_place_is_complained_of_and_nothing_falls()
    {
        director.SendMeteorite("Nowhere", "", 0);
        GameLoop.RunSeconds(3);
        Assert.Contains("Nowhere", Assert.Single(complaints));
        Assert.Empty(director.meteoriteWarningList);
    }

    private static void AddPlace(string name) => new SceneObject(name).Transform.Place(place);

    private static HealthBehaviour Stand(float x)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate("army/ranger")!)!;
        unit.Transform.Place(place + new Vector3(x, 0, 0));
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 5000;
        unit.Get<StunActionScript>()!.Stun();
        return health;
    }
}
