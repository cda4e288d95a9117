using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>How modifiers are added to a unit and removed.</summary>
public sealed class ModifierTests
{
    private readonly TargetableBehaviour unit;
    private readonly ModifiersBehaviour modifiers;

    public ModifierTests()
    {
        _ = new Field();
        ModifiersPoolSingleton.Init();
        unit = AddUnit();
        modifiers = unit.modifiers!;
    }

    private static TargetableBehaviour AddUnit() => Field.AddUnit(Players.PLAYER_1, fill: t =>
    {
        t.Object.Add<MovementBehaviour>();
        t.Object.Add<ModifiersBehaviour>();
    });

    private static void Step(int steps = 1) => GameLoop.Run(steps * 2);

    private Probe Apply(string? identifier, float seconds = 1) => ModifierUtils.AddModifier<Probe>(modifiers, identifier, m => m.Configure(null, seconds))!;

    private List<string?> OnUnit => modifiers.CollectAllModifiers([]).ConvertAll(m => m.Identifier);

    [Fact]
    public void The_same_name_renews_and_another_adds()
    {
        var first = Apply("slow", 0.5f);
        Step(10);
        Assert.Same(first, Apply("slow"));
        Apply("curse");
        Assert.Equal((1, 1, 0), (first.Added, first.Refreshed, first.Removed));
        Step(20);
        Assert.Equal(["slow", "curse"], OnUnit);
        Step(12);
        Assert.Empty(OnUnit);
        Assert.Equal(1, first.Removed);
    }

    [Fact]
    public void Without_a_name_it_answers_with_its_class()
    {
        Apply(null);
        Assert.Equal(["Probe"], OnUnit);
        modifiers.RemoveModifier("Probe");
        Assert.Empty(OnUnit);
    }

    /// <summary>Otherwise salvos would prefer one enemy after some fights.</summary>
    [Fact]
    public void A_mark_counts_its_missiles_anew()
    {
        var mark = ModifierUtils.AddModifier<TargetingModifier>(modifiers, "mark", null)!;
        mark.TargetedCount = 3;
        modifiers.RemoveModifier("mark");
        var next = ModifierUtils.AddModifier<TargetingModifier>(AddUnit().modifiers, "mark", null)!;
        Assert.Same(mark, next);
        Assert.Equal(0, next.TargetedCount);
    }

    [Fact]
    public void Locks_are_counted_and_leave_what_is_there()
    {
        var known = Apply("known");
        unit.CanReceiveModifier = unit.CanReceiveModifier = false;
        unit.CanReceiveModifier = true;
        Assert.Equal((false, 0), (modifiers.ApplyModifier(known), known.Refreshed));
        Apply("other");
        Assert.Equal(["known"], OnUnit);
        unit.CanReceiveModifier = true;
        Apply("other");
        Assert.Equal(["known", "other"], OnUnit);
        ModifiersPoolSingleton.DisableAllModifiers();
        Assert.False(modifiers.ApplyModifier(known));
    }

    [Fact]
    public void What_a_unit_resists_goes_back_to_the_pool()
    {
        var template = Template.Build("immune", o =>
        {
            o.Add<ModifiersBehaviour>();
            o.Add<Immune>();
        });
        template.Get<ModifiersBehaviour>()!._modifiersResistanceDelegate = template.Get<Immune>();
        var immune = template.Instantiate().Get<ModifiersBehaviour>()!;
        var refused = ModifierUtils.AddModifier<Probe>(immune, "poison", null);
        Assert.Empty(immune.CollectAllModifiers([]));
        Assert.Same(refused, ModifierUtils.AddModifier<Probe>(immune, "fire", null));
        Assert.Single(immune.CollectAllModifiers([]));
    }

    [Fact]
    public void One_that_waits_for_the_next_step_can_be_renewed_applied_and_taken_back()
    {
        var waiting = modifiers.AddModifier<Probe>("late");
        waiting.Configure(null, 1);
        Assert.Same(waiting, modifiers.AddModifier<Probe>("late"));
        Assert.Empty(OnUnit);
        modifiers.RemoveModifier("late");
        Step();
        Assert.Equal((0, 0, 0), (waiting.Added, waiting.Refreshed, waiting.Removed));

        waiting = modifiers.AddModifier<Probe>("late");
        waiting.Configure(null, 1);
        Assert.True(modifiers.ApplyModifier(waiting));
        Step();
        Assert.Equal(["late"], OnUnit);
        Assert.Equal(1, waiting.Added);
    }

    [Fact]
    public void A_unit_killed_by_one_loses_each_of_them_once_and_none_acts_anymore()
    {
        var before = Apply("before");
        Apply("deadly").Acting = () => unit.health!.Kill();
        var after = Apply("after");
        after.Ending = () => modifiers.RemoveAllModifiers();
        Step();
        Assert.Empty(OnUnit);
        Assert.Equal((1, 1, 0, 1), (before.Updated, before.Removed, after.Updated, after.Removed));
        Apply("too late");
        Assert.Empty(OnUnit);
    }

    [Fact]
    public void One_that_leaves_another_behind_does_so_only_when_it_ends_alone()
    {
        Apply("shield").Ending = () => Apply("cooldown");
        modifiers.RemoveModifier("shield");
        Assert.Equal(["cooldown"], OnUnit);
        Apply("shield").Ending = () => Apply("again");
        modifiers.RemoveAllModifiers();
        Assert.Empty(OnUnit);
    }

    [Fact]
    public void A_modifier_has_one_unit_and_one_place_in_the_pool()
    {
        var first = Apply("first");
        var other = AddUnit();
        Assert.False(other.modifiers!.ApplyModifier(first));
        modifiers.RemoveModifier(first);
        modifiers.RemoveModifier(first);
        ModifiersPoolSingleton.Destroy(first);
        Assert.False(modifiers.ApplyModifier(first));
        var (a, b) = (ModifiersPoolSingleton.Spawn<Probe>(), ModifiersPoolSingleton.Spawn<Probe>());
        Assert.Same(first, a);
        Assert.NotSame(a, b);
        Assert.Equal("Probe", a.Identifier);
        ModifiersPoolSingleton.Destroy(b);
        ModifiersPoolSingleton.Destroy(a);
        Assert.Equal([b, a], [ModifiersPoolSingleton.Spawn(typeof(Probe)), ModifiersPoolSingleton.Spawn<Probe>()]);
    }

    [Fact]
    public void Without_a_pool_each_is_new()
    {
        ModifiersPoolSingleton.Destroy();
        var first = Apply("first");
        modifiers.RemoveModifier(first);
        Assert.NotSame(first, Apply("first"));
        Assert.Null(ModifiersPoolSingleton.Spawn(typeof(string)));
    }

    [Fact]
    public void Steady_renewing_allocates_nothing()
    {
        Action<SpeedModifier> slow = m => m.Configure(null, 0.5f, 0.2f);
        void Fight()
        {
            for (var i = 0; i < 20; i++)
            {
                ModifierUtils.AddModifier(modifiers, "slow", slow);
                if (i % 4 == 0) modifiers.RemoveModifier("slow");
            }
        }
        Fight();
        Assert.Equal(0, Allocated.By(() => Fight()));
    }

    internal sealed class Immune : Component, ModifierResistance
    {
        public bool Resists(Modifier m) => m.Identifier == "poison";
    }

    private sealed class Probe : BaseDurationModifier
    {
        public int Added, Refreshed, Updated, Removed;
        public Action? Acting, Ending;

        public override void OnAdded(ModifiersBehaviour modifiers)
        {
            base.OnAdded(modifiers);
            Added++;
        }

        public override void OnRefresh(ModifiersBehaviour modifiers)
        {
            base.OnRefresh(modifiers);
            Refreshed++;
        }

        public override void OnUpdated(ModifiersBehaviour modifiers)
        {
            Updated++;
            Acting?.Invoke();
            if (IsOn(modifiers)) base.OnUpdated(modifiers);
        }

        public override void OnRemoved(ModifiersBehaviour modifiers)
        {
            Removed++;
            var ending = Ending;
            (Acting, Ending) = (null, null);
            ending?.Invoke();
            base.OnRemoved(modifiers);
        }
    }
}
