namespace Quellmarch.Engine.Tests;

public sealed class RecyclingTests : EngineTest
{
    [Fact]
    public void Marked_fields_go_back_to_what_they_were_after_creation()
    {
        var template = Template.Build("unit", o => o.Add<Unit>().MaxHealth = 30);
        var unit = template.Instantiate().Get<Unit>()!;
        Assert.Equal((30f, 1f), (unit.Health, unit.Timer.Spent));
        var (targets, timer) = (unit.Targets, unit.Timer);
        for (var use = 0; use < 2; use++)
        {
            unit.Use();
            Assert.Equal(0, Allocated.By(() => Recycling.RestoreMarked(unit.Object)));
            Assert.Equal((30f, 1f, 5f, 1f), (unit.Health, unit.Speed, unit.Timer.Total, unit.Timer.Spent));
            Assert.Equal([unit], unit.Targets);
            Assert.Equal((targets, timer, null), (unit.Targets, unit.Timer, unit.WhenDead));
            Assert.Equal(use + 1, unit.Uses);
        }
    }

    internal class Mover<T> : Component
    {
        [PerUse] private T? speed;

        public T? Speed { get => speed; protected set => speed = value; }
    }

    internal sealed class Unit : Mover<float>
    {
        public float MaxHealth;
        public int Uses;

        [PerUse] public readonly List<Unit> Targets = [];
        [PerUse] public readonly Clock Timer = new() { Total = 5 };
        [PerUse, NotAuthored] public Action? WhenDead;
        [PerUse] private float health;

        public float Health => health;

        public void Use()
        {
            Uses++;
            (health, Speed, WhenDead, Timer.Total) = (3, 4, () => { }, 7);
            Timer.Run();
            Targets.Clear();
            Targets.AddRange([this, this]);
        }

        protected override void OnCreate()
        {
            Recycling.Remember(Object);
            (health, Speed) = (MaxHealth, 1);
            Timer.Run();
            Targets.Add(this);
        }

        // Changes during the first use belong to that use.
        protected override void OnEnable() => Speed = 2;
    }

    internal sealed class Clock
    {
        public float Total;
        [PerUse] private float spent;

        public float Spent => spent;

        public void Run() => spent++;
    }
}
