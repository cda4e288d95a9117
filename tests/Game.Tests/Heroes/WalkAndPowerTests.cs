using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>The player sends a hero away and uses a power while he is on his way.</summary>
public sealed class WalkAndPowerTests : HeroTest
{
    private readonly Vector2 way = new(200, 0);

    [Theory]
    [InlineData("dr_dirad")]
    [InlineData("duzevu")]
    [InlineData("gunslinger")]
    [InlineData("marine")]
    [InlineData("mecha")]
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
    public void A_power_for_which_he_has_to_stand_ends_his_walk(string name)
    {
        var hero = Bring("heroes/" + name);
        GameLoop.RunSeconds(5); // some begin with a full charge only once their companions are there
        for (var i = -1; i < 2; i += 2) Enemy(way * 0.7f + new Vector2(0, 60 * i)); // some powers need one, and take it away
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        var walk = hero.Get<ChangeRallyPointBehaviourBase>()!;
        for (var power = 0; power < 2; power++)
        {
            Send(hero, power == 0 ? place + way : Place(hero) - way);
            var holds = powers[power].heroSpecial.ShouldStopRunningAction();
            Invoke(hero, power);
            var walks = false;
            for (var i = 0; i < 80; i++)
            {
                GameLoop.RunSeconds(0.1);
                walks |= walk.IsRunning();
            }
            Assert.Equal((power, !holds), (power, walks));
        }
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sent_away_in_the_step_in_which_his_power_begins_he_goes_after_it(bool isSentFirst)
    {
        var hero = Bring("heroes/dr_dirad");
        GameLoop.RunSeconds(5);
        var here = Place(hero);
        if (isSentFirst) player.GetMainHeroSquad()!.ChangeSquadPosition(place + way, showFeedback: false);
        Invoke(hero, 1);
        if (!isSentFirst) player.GetMainHeroSquad()!.ChangeSquadPosition(place + way, showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Assert.InRange(Vector2.Distance(here, Place(hero)), 0, 5);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(place + way, Place(hero)), 0, 12);
    }

    [Fact]
    public void Sent_elsewhere_just_after_his_power_has_begun_he_does_not_glide_along_in_its_pose()
    {
        var hero = Bring("heroes/dr_dirad");
        GameLoop.RunSeconds(5);
        var here = Place(hero);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + way + new Vector2(0, 60), showFeedback: false);
        Invoke(hero, 1);
        GameLoop.Run(2); // one physics step
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + way, showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Assert.InRange(Vector2.Distance(here, Place(hero)), 0, 5);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(place + way, Place(hero)), 0, 12);
    }

    /// <summary>Heroes with blades and pets return to where the squad was sent.</summary>
    [Theory]
    [InlineData("paragon", 1)]
    [InlineData("shatra", 0)]
    [InlineData("zudarud", 0)]
    [InlineData("sparas", 0)]
    public void Nobody_walks_on_later(string name, int power)
    {
        var hero = Bring("heroes/" + name);
        GameLoop.RunSeconds(5);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + 2 * way, showFeedback: false);
        GameLoop.RunSeconds(1);
        Invoke(hero, power);
        var here = Place(hero);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(here, Place(hero)), 0, 20);
        if (hero.Get<HeroSparasSwapMinionPowerBehaviour>() is { } pets)
            Assert.InRange(Vector2.Distance(here, pets.Minion!.Transform.Position.ToVector2()), 0, 100);
    }

    [Theory]
    [InlineData("paragon")]
    [InlineData("sparas")]
    public void Whoever_is_stunned_on_his_way_stays_there(string name)
    {
        var hero = Bring("heroes/" + name);
        GameLoop.RunSeconds(5);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + 2 * way, showFeedback: false);
        GameLoop.RunSeconds(1);
        var (here, stun) = (Place(hero), hero.Get<StunActionScript>()!);
        stun.Stun();
        GameLoop.RunSeconds(0.2);
        stun.RemoveStun();
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(here, Place(hero)), 0, 20);
        if (hero.Get<HeroSparasSwapMinionPowerBehaviour>() is { } pets)
            Assert.InRange(Vector2.Distance(here, pets.Minion!.Transform.Position.ToVector2()), 0, 100);
    }

    [Theory]
    [InlineData("marine")]
    [InlineData("paragon")]
    public void But_nobody_stays_on_a_press(string name)
    {
        var hero = Bring("heroes/" + name);
        var press = Assets.LoadTemplate("structures/trap_press")!.Instantiate().Get<PeripheralTrapPressScript>()!;
        press.Transform.Place((place + way).ToVector3());
        press.SetIdleTimes([12]);
        GameLoop.RunSeconds(0.2);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + 2 * way, showFeedback: false);
        Assert.True(WaitFor(5, () => press.Strikes(Place(hero), -30)));
        var stun = hero.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(1);
        stun.RemoveStun();
        GameLoop.RunSeconds(14);
        Assert.True(hero.IsAlive());
    }

    [Fact]
    public void The_mecha_whirls_on_to_where_it_was_sent()
    {
        var mecha = Bring("heroes/mecha");
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + 2 * way, showFeedback: false);
        GameLoop.RunSeconds(1);
        Invoke(mecha, 1);
        GameLoop.RunSeconds(7);
        Assert.InRange(Vector2.Distance(place + 2 * way, Place(mecha)), 0, 12);
    }

    [Theory]
    [InlineData("officer", 0)]
    [InlineData("dr_dirad", 1)]
    public void He_stays_where_something_stops_him_after_his_power(string name, int power)
    {
        var hero = Bring("heroes/" + name);
        var squad = player.GetMainHeroSquad()!;
        var stun = hero.Get<StunActionScript>()!;
        foreach (var interrupt in (Action[])[squad.StopSquad, squad.HaltSquad, BeStunned, squad.Recall])
        {
            var powers = new List<HeroPowerBehaviour>();
            hero.Object.GetAll(powers);
            powers.ForEach(static power => power.Recharge());
            Send(hero, Place(hero) + way);
            Invoke(hero, power);
            GameLoop.RunSeconds(0.2);
            var stop = Place(hero);
            interrupt();
            GameLoop.RunSeconds(4);
            Assert.Equal(stop, Place(hero));
        }
        Assert.Empty(complaints);

        void BeStunned()
        {
            stun.Stun();
            GameLoop.RunSeconds(0.3);
            stun.RemoveStun();
        }
    }

    private static Vector2 Place(HealthBehaviour hero) => hero.Transform.Position.ToVector2();

    private void Send(HealthBehaviour hero, Vector2 goal)
    {
        player.GetMainHeroSquad()!.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Assert.True(Vector2.Distance(goal, Place(hero)) < way.Length() - 5);
    }
}
