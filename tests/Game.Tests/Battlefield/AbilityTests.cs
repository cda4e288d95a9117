using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>When units use abilities other than fighting, and how this is shown.</summary>
public sealed class AbilityTests
{
    public AbilityTests()
    {
        _ = new Field();
        AddClip("cast", (3, "hit"), (6, "other"), (9, "hit"));
        AddClip("start");
        AddClip("middle", (5, "heal"));
        AddClip("end");
    }

    private static void AddClip(string name, params (int Frame, string Info)[] marks)
    {
        var clip = new Clip { Name = name, WrapMode = WrapMode.Once, Frames = [.. Enumerable.Range(0, 15).Select(_ => new ClipFrame(default!))] };
        foreach (var (frame, info) in marks) (clip.Frames[frame].TriggersEvent, clip.Frames[frame].EventInfo) = (true, info);
        SpriteCache.Instance.animations[name] = clip;
    }

    private static T AddUnit<T>(Action<T>? fill = null) where T : GenericAbilityBase, new() => Field.AddUnit(Players.PLAYER_0, fill: t =>
    {
        t.Object.Add<MovementBehaviour>().speed = 3;
        t.Object.Add<NavMovementBehaviour>();
        t.Object.Add<SpriteAnimator>();
        var ability = t.Object.Add<T>();
        t.Object.Add<ActionsBehaviour>();
        fill?.Invoke(ability);
    }).Get<T>()!;

    private static Spell AddSpell(params string[] marks) => AddUnit<Spell>(spell =>
    {
        (spell.clipName, spell.eventActionNames) = ("cast", marks);
        spell.animator = spell.Get<SpriteAnimator>();
    });

    [Fact]
    public void It_is_ready_three_seconds_after_its_last_end()
    {
        var spell = AddSpell();
        GameLoop.RunSeconds(12);
        Assert.Equal(3, spell.Starts.Count);
        Assert.Equal(3, spell.Starts[0], 0.15f);
        Assert.All(spell.Starts.Zip(spell.Starts.Skip(1)), pair => Assert.Equal(3.5f, pair.Second - pair.First, 0.2f));
    }

    [Fact]
    public void Its_condition_is_asked_five_times_a_second()
    {
        var spell = AddSpell();
        spell.Condition = false;
        spell.SetReady(true);
        GameLoop.RunSeconds(2);
        Assert.InRange(spell.Asked, 8, 11);
        spell.Condition = true;
        GameLoop.RunSeconds(0.3f);
        Assert.Single(spell.Starts);
    }

    [Fact]
    public void It_waits_until_the_unit_stands_unless_told_otherwise()
    {
        var spell = AddSpell();
        spell.Get<NavMovementBehaviour>()!.SetDestination(new Vector2(900, 0));
        GameLoop.RunSeconds(4);
        Assert.Empty(spell.Starts);
        spell.checkMovementCondition = false;
        GameLoop.RunSeconds(0.1f);
        Assert.Single(spell.Starts);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(2, "hit")]
    [InlineData(0, "none")]
    public void It_takes_effect_at_its_marks(int times, params string[] marks)
    {
        var spell = AddSpell(marks);
        spell.animator!.Play(SpriteCache.Instance.GetAnimation("cast"));
        GameLoop.RunSeconds(1);
        Assert.Equal(0, spell.Effects); // the clip alone isn't an ability
        spell.SetReady(true);
        GameLoop.RunSeconds(1);
        Assert.Equal(times, spell.Effects);
    }

    [Fact]
    public void A_healer_shares_its_power_among_those_around()
    {
        var healer = AddUnit<UnitHealingActionBehaviour>(heal =>
        {
            var pictures = heal.Object.Add<AbilityAnimationDelegate>();
            pictures._abilityDataAsset = new AbilityAnimationDelegateDataAsset
            {
                _startClip = [new("start")], _middleClip = [new("middle")], _endClip = [new("end")], animationEvents = ["heal"],
            };
            heal.abilityAnimation = pictures;
        });
        healer.OnConfiguration(Field.Settings("""
            { "healing_skill": { "totalHealth": 60.0, "minRange": 0.0, "maxRange": 100.0, "cooldown": 1.0, "maxUnits": 1, "minHealthFactor": 0.5, "duration": 1.0 } }
            """));
        var allies = new[] { 10f, 20, 30, 300 }.Select(x => Field.AddUnit(Players.PLAYER_0, x, fill: t => t.Object.Add<ModifiersBehaviour>())).ToList();
        float[] Missing() => [.. allies.Select(ally => MathF.Round(ally.health!.GetMissingHealth()))];
        allies[3].health!.currentHealth = 10;
        allies[1].health!.currentHealth = 75;
        GameLoop.RunSeconds(4);
        Assert.Equal([0, 25, 0, 90], Missing()); // too little damage to heal
        allies[0].health!.currentHealth = 60;
        GameLoop.RunSeconds(2.4f);
        Assert.Equal([20, 25, 0, 90], Missing());
        Assert.False(healer.isActive);
    }

    internal sealed class Spell : GenericAnimatedAbilityBehaviour
    {
        public readonly List<float> Starts = [];
        public int Asked, Effects;
        public bool Condition = true;

        public override bool AbilityCondition()
        {
            Asked++;
            return Condition;
        }

        public override void OnStartRunning()
        {
            Starts.Add((float)Time.Now);
            base.OnStartRunning();
        }

        public override IEnumerator<Wait> OnAbilityAnimationEvent()
        {
            Effects++;
            yield break;
        }
    }
}
