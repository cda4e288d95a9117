using Quellmarch.Toolbox;
using static Quellmarch.Units.ActionsPriorities;

namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>A step is one physics step. Capital letters are the actions in order of importance.</summary>
public sealed class ActionTests
{
    private readonly List<string> heard = [];
    private readonly SceneObject unit;
    private readonly ActionsBehaviour arbiter;

    public ActionTests()
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
        unit = new SceneObject("unit");
        arbiter = unit.Add<ActionsBehaviour>();
    }

    private Act Add(string name, string key)
    {
        var act = unit.Add<Act>();
        (act.Name, act.Key, act.Heard) = (name, key, heard);
        arbiter.ReloadActions();
        return act;
    }

    private string Step()
    {
        heard.Clear();
        GameLoop.Run(2);
        return string.Join(" ", heard);
    }

    [Fact]
    public void While_an_action_goes_on_only_a_more_important_one_interrupts_from_outside()
    {
        var attack = Add("B", PRIORITY_KEY_PRE_ATTACK_2);
        var stun = Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1);
        var idle = Add("C", PRIORITY_KEY_POST_CHASE);
        attack.Wants = true;
        Assert.Equal("A? B+", Step());
        stun.Wants = idle.Wants = true;
        idle.Passive = () => Assert.False(arbiter.StopRunningAction(idle));
        Assert.Equal("B+", Step());
        idle.Passive = null;
        stun.Passive = () => Assert.True(arbiter.StopRunningAction(stun));
        Assert.Equal("B- A+", Step());
        Assert.True(stun.IsRunning());
    }

    [Fact]
    public void Equals_do_not_interrupt_each_other_until_one_is_done()
    {
        var (first, second) = (Add("A", PRIORITY_KEY_PRE_ATTACK_2), Add("B", PRIORITY_KEY_PRE_ATTACK_2));
        first.Wants = true;
        Step();
        Assert.False(arbiter.CanStopRunningAction(second));
        first.Wants = false;
        second.Asked = () => Assert.True(arbiter.CanStopRunningAction(second));
        Assert.Equal("A? B? A-", Step());
    }

    [Fact]
    public void When_the_running_action_is_done_all_are_asked_in_the_same_step()
    {
        var (_, b, c) = (Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1), Add("B", PRIORITY_KEY_PRE_ATTACK_0), Add("C", PRIORITY_KEY_POST_CHASE));
        b.Wants = true;
        Step();
        (b.Wants, c.Wants) = (false, true);
        Assert.Equal("B? A? C+ B-", Step());
        c.Enabled = false;
        Assert.Equal("A? B? C-", Step());
    }

    [Fact]
    public void A_lenient_action_lets_only_those_before_it_take_over()
    {
        var (a, b, c) = (Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1), Add("B", PRIORITY_KEY_PRE_ATTACK_0), Add("C", PRIORITY_KEY_POST_CHASE));
        b.Wants = b.Lenient = true;
        Assert.Equal("A? B+ C?", Step());
        c.Wants = true;
        Assert.Equal("B+ A?", Step());
        a.Wants = true;
        Assert.Equal("B+ A+ B-", Step());
    }

    [Fact]
    public void A_reload_in_the_middle_of_a_step_is_survived()
    {
        var (a, b) = (Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1), Add("B", PRIORITY_KEY_PRE_ATTACK_0));
        a.Asked = () =>
        {
            b.Enabled = false;
            arbiter.ReloadActions();
        };
        Assert.Equal("A?", Step());
        b.Enabled = true;
        a.Asked = null;
        Assert.Equal("A?", Step());
        arbiter.ReloadActions();
        Assert.Equal("A? B?", Step());
    }

    [Fact]
    public void A_unit_that_an_action_sent_away_does_nothing_more()
    {
        Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1).Asked = () => unit.SetActive(false);
        Add("B", PRIORITY_KEY_PRE_ATTACK_0);
        Assert.Equal("A?", Step());
    }

    [Fact]
    public void Parallel_sets_are_on_while_their_action_runs()
    {
        var set = new SceneObject("gun", unit).Add<ActionsBehaviour>();
        set.Object.SetActive(false);
        var parallel = unit.Add<ParallelActionsBehaviour>();
        parallel.parallelActions = [set];
        var stun = Add("A", PRIORITY_KEY_SPECIAL_ATTACK_1);
        Step();
        Assert.True(set.Object.ActiveSelf);
        stun.Wants = true;
        stun.Passive = () => arbiter.StopRunningAction(stun);
        Step();
        Assert.False(set.Object.ActiveSelf);
    }

    [Theory]
    [InlineData("IdleBehaviour", 2000)]
    [InlineData("PRE_ATTACK_SKILL_2", 1050)]
    [InlineData("ChasePriorityTargetActionScript", 1050)]
    [InlineData(PRIORITY_KEY_POST_ATTACK_1, 1300)]
    [InlineData(nameof(NappingBehaviour), 2000)]
    public void Keys_and_classes_have_their_rank(string key, int priority)
    {
        _ = new NappingBehaviour();
        Init();
        Assert.Equal(priority, GetPriorityById(key));
    }

    internal sealed class NappingBehaviour : IdleBehaviour;

    /// <summary>Records each question (?), run (+) and end (-).</summary>
    internal sealed class Act : ActionBehaviour
    {
        public string Name = "", Key = PRIORITY_KEY_POST_CHASE;
        public List<string> Heard = [];
        public bool Wants, Lenient;
        public Action? Passive, Asked;

        public override string GetActionPriorityKey() => Key;
        public override bool ShouldContinueActionsExecution() => Lenient;
        public override void RunPassive() => Passive?.Invoke();

        public override bool Run()
        {
            Asked?.Invoke();
            Heard.Add(Name + (Wants ? "+" : "?"));
            return Wants;
        }

        public override void OnStopRunning()
        {
            base.OnStopRunning();
            Heard.Add(Name + "-");
        }
    }
}
