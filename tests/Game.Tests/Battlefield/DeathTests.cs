using Quellmarch.Engine.Sprites;
using static Quellmarch.Units.ActionsPriorities;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class DeathTests
{
    private readonly List<string> heard = [];

    public DeathTests()
    {
        _ = new Field();
        Clips.Add("death");
    }

    private Template UnitTemplate<T>(Action<T>? fill = null) where T : DeathActionScript, new() => Field.UnitTemplate(Players.PLAYER_0, fill: t =>
    {
        t.Object.Add<PoolableBehaviour>();
        t.Object.Add<Sprite>();
        t.Object.Add<SpriteAnimator>();
        var death = t.Object.Add<T>();
        fill?.Invoke(death);
        t.Object.Add<ActionsBehaviour>();
    });

    private (HealthBehaviour Health, Sprite Sprite) Spawn(Template template)
    {
        var unit = PoolManager.Spawn(template)!;
        var death = unit.Get<DeathActionScript>()!;
        death.RaiseDeathAnimationFinishedEvent.Add(() => heard.Add("removed"));
        if (death is DeathWithAlphaActionScript fading) fading.RaiseAlphaAnimationFinishedEvent.Add(() => heard.Add("faded"));
        GameLoop.Run(2);
        return (unit.Get<HealthBehaviour>()!, unit.Get<Sprite>()!);
    }

    [Fact]
    public void The_body_falls_lies_and_fades_and_its_next_use_is_seen()
    {
        var template = UnitTemplate<SimpleAnimationDeathHandlerBehaviour>(d => d.deathClipName = "death");
        var (health, sprite) = Spawn(template);
        health.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.Empty(heard);
        GameLoop.RunSeconds(0.1);
        Assert.Equal(["removed"], heard);
        GameLoop.RunSeconds(1.9);
        Assert.Equal(1, sprite.Alpha);
        GameLoop.RunSeconds(0.4);
        Assert.InRange(sprite.Alpha, 0.01f, 0.99f);
        GameLoop.RunSeconds(0.3);
        Assert.Equal((2, false), (heard.Count, health.Object.ActiveSelf));
        health.SetToMax();
        Assert.Equal((health, 1), (PoolManager.Spawn(template)!.Get<HealthBehaviour>(), sprite.Alpha));
    }

    [Fact]
    public void A_death_without_a_clip_takes_the_body_away_at_once()
    {
        var (health, _) = Spawn(UnitTemplate<SimpleAnimationDeathHandlerBehaviour>(d => d.deathClipName = "death"));
        health.DisableDeathAnimation();
        health.Kill();
        Assert.Equal(["removed", "faded"], heard);
        Assert.False(health.Object.ActiveSelf);
    }

    [Fact]
    public void A_body_that_does_not_fade_goes_with_the_end_of_its_clip()
    {
        var (health, _) = Spawn(UnitTemplate<SimpleAnimationDeathHandlerBehaviour>(d => (d.deathClipName, d.dieWithAlpha) = ("death", false)));
        health.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(["removed"], heard);
        Assert.False(health.Object.ActiveSelf);
    }

    [Fact]
    public void The_dying_do_nothing_else()
    {
        var template = UnitTemplate<SimpleAnimationDeathHandlerBehaviour>(d =>
        {
            d.deathClipName = "death";
            d.Object.Add<ActionTests.Act>();
        });
        var health = PoolManager.Spawn(template)!.Get<HealthBehaviour>()!;
        var act = health.Get<ActionTests.Act>()!;
        (act.Name, act.Key, act.Wants, act.Heard) = ("A", PRIORITY_KEY_PRE_ATTACK_0, true, heard);
        health.Get<ActionsBehaviour>()!.ReloadActions();
        GameLoop.Run(2);
        health.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(["A+", "A-"], heard);
    }

    [Fact]
    public void A_disabled_handler_leaves_the_body_and_says_so()
    {
        var (health, _) = Spawn(UnitTemplate<DeathActionScript>());
        health.Get<DeathActionScript>()!.Enabled = false;
        var warnings = 0;
        Log.Written.Add(entry => warnings += entry.Level == LogLevel.Warning ? 1 : 0);
        health.Kill();
        Assert.Equal((1, true), (warnings, health.Object.ActiveSelf));
    }

    [Fact]
    public void A_structure_explodes_collapses_and_stands_again_with_all_its_parts()
    {
        var template = UnitTemplate<StructureAnimationDeathHandlerBehaviour>(d =>
        {
            d.deathClipName = "death";
            d.destroyTime.total = 1;
            var (flag, gun) = (new SceneObject("flag", d.Object), new SceneObject("gun", d.Object));
            flag.Add<Sprite>();
            d.partsToFade.Add(flag);
            d.partsToDeactivate.Add(gun);
            d.explosionTemplate = Template.Build("explosion", o =>
            {
                o.Add<PoolableBehaviour>();
                o.Add<Sprite>();
                o.Add<SpriteAnimator>();
                o.Add<StructureExplosionScript>().bigAnimationName = "death";
            });
        });
        var (health, sprite) = Spawn(template);
        health.Get<TargetableBehaviour>()!.unitSize = UnitSize.Big;
        var (flag, gun) = (health.Object.Child("flag")!, health.Object.Child("gun")!);
        health.Kill();
        var explosion = SceneObject.FindFirst<StructureExplosionScript>()!;
        Assert.True(explosion.Get<SpriteAnimator>()!.IsPlaying("death"));
        GameLoop.RunSeconds(0.9);
        Assert.Equal((true, false), (gun.ActiveSelf, explosion.Object.ActiveSelf));
        GameLoop.RunSeconds(2.8);
        Assert.False(gun.ActiveSelf);
        Assert.InRange(flag.Get<Sprite>()!.Alpha, 0.01f, 0.99f);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(["removed", "faded"], heard);
        health.SetToMax();
        PoolManager.Spawn(template);
        Assert.Equal((true, 1, 1), (gun.ActiveInScene, sprite.Alpha, flag.Get<Sprite>()!.Alpha));
    }

    [Theory]
    [InlineData(UnitSize.Small, "small", 0.5f)]
    [InlineData(UnitSize.Huge, "huge", 1.5f)]
    [InlineData(UnitSize.Tiny, "tiny", 0.25f)]
    [InlineData(UnitSize.Undefined, "big", 0)]
    public void Explosions_are_as_large_as_what_explodes(UnitSize size, string clip, float shake)
    {
        var explosion = new StructureExplosionScript
        {
            hugeAnimationName = "huge", bigAnimationName = "big", mediumAnimationName = "medium", smallAnimationName = "small", tinyAnimationName = "tiny",
        };
        Assert.Equal((clip, shake), (explosion.GetClipName(size), explosion.GetCameraShakeMagnitude(size)));
    }
}
