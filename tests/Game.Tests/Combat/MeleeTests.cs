using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Combat;

public sealed class MeleeTests
{
    public MeleeTests() => _ = new Field();

    private static MeleeBehaviour[] Fighters(int count, bool mirror = true)
    {
        var template = Field.UnitTemplate(Players.PLAYER_1, fill: t =>
        {
            var melee = t.Object.Add<MeleeBehaviour>();
            melee.mirrorBlockPositions = mirror;
            melee.blockPositions.Add(new MeleeBlockPosition(new Vector2(10, 0)));
            melee.blockPositions.Add(new MeleeBlockPosition(new Vector2(8, 5)));
        });
        return [.. Enumerable.Range(0, count).Select(_ => template.Instantiate().Get<MeleeBehaviour>()!)];
    }

    [Fact]
    public void Every_place_has_a_twin_on_the_left()
    {
        var melee = Fighters(1)[0];
        Assert.Equal([new(10, 0), new(-10, 0), new(8, 5), new(-8, 5)], melee.blockPositions.Select(p => p.localPosition));
        Assert.Equal((10, -10, 10),
            (melee.GetBlockPosition(true).localPosition.X, melee.GetBlockPosition(false).localPosition.X, melee.maxLocalDistanceToBlockPosition));
        var plain = Fighters(1, mirror: false)[0];
        Assert.Same(plain.GetBlockPosition(true), plain.GetBlockPosition(false));
    }

    [Fact]
    public void Places_are_held_one_by_one_until_the_unit_dies()
    {
        var fighters = Fighters(3);
        var (target, first, second) = (fighters[0], fighters[1], fighters[2]);
        // As close as its twin, but earlier in the list.
        var above = new MeleeBlockPosition(new Vector2(0, 50));
        above.SetTransform(target.Transform);
        var place = target.FindNearestBlockPosition(above)!;
        Assert.Equal(new Vector2(8, 5), place.localPosition);
        place.Block(first);
        place.Unblock(second);
        Assert.Same(place, target.GetBlockPositionFor(first));
        Assert.Null(second.GetFirstBlockedPosition());
        Assert.Equal(new Vector2(-8, 5), target.FindNearestBlockPosition(above)!.localPosition);
        foreach (var free in target.blockPositions) free.Block(second);
        Assert.Null(target.FindNearestBlockPosition(above));
        target.health!.Kill();
        Assert.Null(target.GetFirstBlockedPosition());
    }

    [Theory]
    [InlineData(98, "hit")]
    [InlineData(97)]
    public void Blows_fall_with_the_events_of_the_clip(float healthLeft, params string[] events)
    {
        ClipFrame Frame(string text) => new(default!) { TriggersEvent = text.Length > 0, EventInfo = text };
        var clip = new Clip { Name = "strike", FramesPerSecond = 10,
            Frames = [Frame(""), Frame("hit"), Frame("growl"), Frame("hit"), Frame("")], WrapMode = WrapMode.Once };
        SpriteCache.Instance.animations["strike"] = clip;
        var enemy = Field.AddUnit(Players.PLAYER_1, 5, 0);
        var unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<Sprite>();
            var animator = t.Object.Add<AttackPictureTests.Animator>();
            var attack = t.Object.Add<RangeAttackMeleeEventBehaviour>();
            (attack.animator, attack.attackClipName, attack.eventActionNames) = (animator, "strike", events);
        });
        var attack = unit.Get<RangeAttackMeleeEventBehaviour>()!;
        attack.OnConfiguration(Field.Settings("""{ "damage": { "minDamage": 1.0, "maxDamage": 1.0 }, "range": { "maxRange": 20.0 } }"""));
        Assert.Equal(0.5f, attack.AttackDuration);
        attack.OnStopRunning();
        attack.animator.Play(clip);
        GameLoop.RunSeconds(0.6f);
        Assert.Equal(100, enemy.health!.currentHealth); // no shot in progress
        Assert.True(attack.Run());
        attack.animator.Play(clip);
        GameLoop.RunSeconds(0.6f);
        Assert.Equal(healthLeft, enemy.health.currentHealth);
    }
}
