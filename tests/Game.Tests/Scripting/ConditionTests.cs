using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class ConditionTests
{
    public ConditionTests() => _ = new Field();

    [Fact]
    public void A_delayed_one_holds_once_the_inner_one_has_held_for_so_long()
    {
        var inner = new SceneObject("Inner").Add<Answer>();
        var delayed = new SceneObject("Delayed").Add<TriggerDelayedCondition>();
        (delayed.Condition, delayed.Delay) = (inner, 1.9f);
        var holds = "";
        for (var second = 0; second < 8; second++)
        {
            inner.Yes = second != 0 && second != 4;
            holds += delayed.Evaluate() ? '1' : '0';
            GameLoop.RunSeconds(1);
        }
        Assert.Equal("00110011", holds);

        (inner.Yes, delayed.Delay) = (false, 0);
        Assert.False(delayed.Evaluate());
    }

    [Fact]
    public void A_pause_doesnt_help_a_delayed_one()
    {
        var delayed = new SceneObject("Delayed").Add<TriggerDelayedCondition>();
        (delayed.Condition, delayed.Delay) = (new SceneObject("Inner").Add<Answer>(), 60);
        ((Answer)delayed.Condition).Yes = true;
        Time.Scale = 0;
        GameLoop.RunSeconds(70);
        Assert.False(delayed.Evaluate());
        Time.Scale = 1;
        GameLoop.RunSeconds(61);
        Assert.True(delayed.Evaluate());
    }

    [Theory]
    [InlineData(1000000, 1000000.5f, "Equal LessOrEqual Less")]
    [InlineData(0.001f, 0.0011f, "LessOrEqual Less")]
    [InlineData(2, 2, "Equal LessOrEqual GreaterOrEqual")]
    [InlineData(3, 2, "GreaterOrEqual Greater")]
    public void Values_are_compared(float a, float b, string expected)
    {
        var values = new SceneObject("Counters").Add<ValueContainerBehaviour>();
        values.valueContainer.values.Add(new ValueDefinitionEntry { name = "a", value = new ValueEngine { number = a } });
        values.valueContainer.values.Add(new ValueDefinitionEntry { name = "b", value = new ValueEngine { number = b } });
        var comparison = new SceneObject("Comparison").Add<TriggerComparison>();
        (comparison.a.container, comparison.a.key, comparison.b.container, comparison.b.key) = (values, "a", values, "b");
        var holding = Enum.GetValues<TriggerComparison.ComparisonType>().Where(type =>
        {
            comparison.comparison = type;
            return comparison.Evaluate();
        });
        Assert.Equal(expected.Split(' ').Order(), holding.Select(type => $"{type}").Order());

        var count = new SceneObject("Count").Add<TriggerModifyVariableAction>();
        (count.a.container, count.a.key, count.b.container, count.b.key) = (values, "a", values, "b");
        count.Perform();
        Assert.Equal((a + b, b), (values.Get("a")!.GetFloat(), values.Get("b")!.GetFloat()));
    }

    [Theory]
    [InlineData(60, false)]
    [InlineData(50, true)]
    [InlineData(0, false)]
    public void Wounded_means_alive_with_so_little_health(float health, bool holds)
    {
        var unit = Field.AddUnit(Players.PLAYER_0);
        var wounded = Template.Build("Wounded", o =>
        {
            var condition = o.Add<TriggerAliveHealthCondition>();
            (condition.health, condition.healthPercentage) = (unit.health!, 50);
        }).Instantiate().Get<TriggerAliveHealthCondition>()!;
        unit.health!.currentHealth = health;
        Assert.Equal(holds, wounded.Evaluate());
    }

    [Fact]
    public void Chance_picks_one_action_with_all_that_it_holds()
    {
        var random = Template.Build("Random", o =>
        {
            o.Add<TriggerRandomAction>();
            var group = new SceneObject("Group", o);
            group.Add<TriggerActionsGroup>();
            new SceneObject("First", group).Add<TriggerWaitAction>();
            new SceneObject("Second", group).Add<TriggerWaitAction>();
        }).Instantiate();
        var collected = new List<TriggerAction>();
        random.Get<TriggerRandomAction>()!.Collect(collected);
        Assert.Equal(["First", "Second"], collected.Select(action => action.Object.Name));
    }

    internal sealed class Answer : TriggerCondition
    {
        public bool Yes { get; set; }

        public override string ConditionName => "Answer";

        public override bool Evaluate() => Yes;
    }
}
