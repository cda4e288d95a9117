using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class HeroPowerTests
{
    private readonly SceneObject hero;
    private readonly Trick power;
    private readonly InvokeHeroPowerScript action;

    public HeroPowerTests()
    {
        _ = new Field();
        hero = Template.Build("Hero", static o =>
        {
            o.Add<Trick>();
            o.Add<InvokeHeroPowerScript>().configurationKey = "special_trick";
            o.Add<ActionsBehaviour>();
        }).Instantiate();
        (power, action) = (hero.Get<Trick>()!, hero.Get<InvokeHeroPowerScript>()!);
        action.heroSpecial = power;
    }

    private void Configure(string more = "") => action.OnConfiguration(Field.Settings(
        $$"""{ "special_trick": { "duration": 2.0, {{more}} "cooldown": { "cooldown": 4.0 } } }"""));

    private bool Press() => action.CanInvoke() && action.InvokeSpecial(Vector2.Zero);

    [Fact]
    public void A_power_runs_out_and_recharges()
    {
        Configure();
        Assert.True(Press());
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false, 0), (action.IsBeingUsed, Press(), power.Depletions));
        Assert.Equal(0.5f, action.CurrentCharge, 0.05f);
        GameLoop.RunSeconds(1.1);
        Assert.Equal((false, 1), (action.IsBeingUsed, power.Depletions));
        GameLoop.RunSeconds(3.5);
        Assert.False(Press());
        GameLoop.RunSeconds(0.5);
        Assert.True(Press());
    }

    [Theory]
    [InlineData("", 1.2, true)] // it continues with what is left once the pause is over
    [InlineData("", 0.5, false)]
    [InlineData("\"unloadsChargeOnSecondUse\": true,", 1.2, false)]
    public void A_second_press_ends_a_power_that_can_be_switched(string more, double later, bool again)
    {
        Configure($"\"isToggable\": true, \"stopRunningAction\": false, \"delayAfterDeactivation\": 1.0, {more}");
        Assert.True(Press());
        GameLoop.RunSeconds(1);
        Assert.True(Press());
        Assert.False(action.IsBeingUsed);
        GameLoop.RunSeconds(later);
        Assert.Equal(again, Press());
    }

    [Fact]
    public void The_hero_stands_still_until_his_power_is_completed()
    {
        Configure();
        power.IsInstant = false;
        Assert.True(Press());
        GameLoop.RunSeconds(0.5);
        Assert.True(action.IsRunning());
        power.Complete();
        GameLoop.RunSeconds(0.1);
        Assert.False(action.IsRunning());

        power.Recharge();
        power.IsInstant = true; // it ends before the hero begins to stand still
        Assert.True(Press());
        GameLoop.RunSeconds(0.1);
        Assert.False(action.IsRunning());
    }

    [Fact]
    public void A_power_without_settings_stays_shut()
    {
        var log = new List<string>();
        void Listen(LogEntry entry) => log.Add(entry.Message);
        Log.Written.Add(Listen);
        action.OnConfiguration(Field.Settings("{ }"));
        Log.Written.Remove(Listen);
        Assert.Equal((false, false), (action.CanInvoke(), action.InvokeSpecial(Vector2.Zero)));
        Assert.Contains("special_trick", Assert.Single(log));
    }

    internal sealed class Trick : HeroPowerBehaviour
    {
        public bool IsInstant = true;

        public int Depletions { get; private set; }

        public override bool InvokeSpecial(HeroPowerHandler? handler)
        {
            base.InvokeSpecial(handler);
            if (IsInstant) OnPowerCompleted();
            return true;
        }

        public override void OnPowerChargeDepleted() => Depletions++;

        public void Complete() => OnPowerCompleted();
    }
}
