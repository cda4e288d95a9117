using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>The visual effects of modifiers on their units.</summary>
public sealed class ModifierEffectTests
{
    private static readonly Template effectTemplate = Template.Build("effect", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Sprite>();
        o.Add<SpriteAnimator>();
        o.Add<LayerBehaviour>();
        o.Add<ModifierEffectScript>();
    });

    private readonly TargetableBehaviour unit;

    public ModifierEffectTests()
    {
        _ = new Field();
        foreach (var (name, frames, wrap) in new[] { ("in", 6, WrapMode.Once),
            ("loop", 4, WrapMode.Loop), ("out", 12, WrapMode.Once), ("big_in", 6, WrapMode.Once) })
            SpriteCache.Instance.animations[name] =
                new Clip { Name = name, WrapMode = wrap, Frames = [.. Enumerable.Range(0, frames).Select(_ => new ClipFrame(default!))] };
        unit = Field.AddUnit(Players.PLAYER_1, 100, 50, fill: t =>
        {
            t.targetPoint = new Vector2(0, 16);
            t.Object.Add<LayerBehaviour>();
            t.Object.Add<ModifiersBehaviour>();
        });
    }

    private static Template Look<T>(params ModifierEffectConfiguration[] effects) where T
        : ModifierEffectsControllerGenericScript, new() => Template.Build("look", o =>
    {
        o.Add<PoolableBehaviour>();
        var controller = o.Add<T>();
        controller.defaultModifierTemplate = effectTemplate;
        controller.effects.AddRange(effects);
    });

    private static List<ModifierEffectScript> Shown
    {
        get
        {
            var found = new List<ModifierEffectScript>();
            SceneObject.FindAll(found);
            return found;
        }
    }

    private static SpriteAnimator Animator => Shown[0].Get<SpriteAnimator>()!;

    private void Apply(params ModifierEffectConfiguration[] effects) =>
        ModifierUtils.AddModifier<BaseDurationModifier>(unit.Object, "look", m => m.Configure(Look<ModifierEffectsControllerGenericScript>(effects), 99));

    private void End() => unit.modifiers!.RemoveModifier("look");

    [Fact]
    public void Start_loop_and_end_follow_each_other()
    {
        Apply(new ModifierEffectConfiguration { animationInName = "in", animationName = "loop", animationOutName = "out" },
            new ModifierEffectConfiguration { disabled = true });
        GameLoop.Run(2);
        Assert.True(Animator.IsPlaying("in"));
        GameLoop.RunSeconds(0.3f);
        Assert.True(Animator.IsPlaying("loop"));
        End();
        Assert.True(Animator.IsPlaying("out"));
        GameLoop.RunSeconds(0.35f);
        Assert.Single(Shown);
        GameLoop.RunSeconds(0.1f);
        Assert.Empty(Shown);
    }

    [Fact]
    public void Without_clips_it_fades_in_and_out()
    {
        Apply(new ModifierEffectConfiguration { animationName = "loop", fadeInTime = 0.4f, fadeOutTime = 0.3f });
        var sprite = Shown[0].Get<Sprite>()!;
        GameLoop.RunSeconds(0.2f);
        Assert.Equal(0.5f, sprite.Alpha, 0.1f);
        End();
        GameLoop.RunSeconds(0.25f);
        Assert.InRange(sprite.Alpha, 0.01f, 0.2f);
        GameLoop.RunSeconds(0.1f);
        Assert.Empty(Shown);
        Apply(new ModifierEffectConfiguration { animationName = "loop" });
        Assert.Equal(1, Shown[0].Get<Sprite>()!.Alpha);
    }

    [Theory]
    [InlineData(UnitSize.Medium, "in", 1, 5)]
    [InlineData(UnitSize.Huge, "big_in", 2, 9)]
    public void Big_units_may_have_another_look(UnitSize size, string clip, float scale, float x)
    {
        unit.unitSize = size;
        Apply(new ModifierEffectConfiguration
        {
            considerSize = true, animationInName = "in", animationInNameBig = "big_in", animationNameBig = "loop",
            offset = new Vector2(5, 0), bigExtraOffset = new Vector2(9, 0), bigScale = 2,
        });
        Assert.True(Animator.IsPlaying(clip));
        Assert.Equal((scale, 100 + x), (Animator.Sprite!.Scale.X, Shown[0].Transform.Position.X));
    }

    [Theory]
    [InlineData("{}", 1)]
    [InlineData("""{ "stunDurationMultiplier": 0.0 }""", 0)]
    [InlineData(null, 0)]
    public void A_great_bone_sees_no_stars(string? settings, int stars)
    {
        if (settings != null) unit.Object.Add<StunActionScript>().OnConfiguration(Field.Settings(settings));
        var look = Template.Build("stars", o =>
        {
            o.Add<PoolableBehaviour>();
            var controller = o.Add<ModifierEffectsControllerFromAssetsScript>();
            (controller.onlyIfStunned, controller.defaultModifierTemplate) = (true, effectTemplate);
            controller.effectsControllerConfiguration = new() { effects = [new() { animationName = "loop" }] };
        });
        ModifierUtils.AddModifier<BaseStunModifier>(unit.Object, "look", m => m.Configure(look, 99));
        Assert.Equal(stars, Shown.Count);
    }

    [Fact]
    public void It_follows_the_unit_in_front_of_it_but_not_to_its_next_life()
    {
        Apply(new ModifierEffectConfiguration { isOnFloor = true, fadeOutTime = 9 }, new ModifierEffectConfiguration());
        var layer = unit.Get<LayerBehaviour>()!;
        for (var i = 0; i < 20; i++)
        {
            unit.Transform.Position += new Vector3(3, i % 2 == 0 ? 3 : -5, 0);
            GameLoop.Run(1);
            Assert.Equal([unit.GetPosition(), unit.GetTargetPoint()], Shown.ConvertAll(effect => effect.Transform.Position.ToVector2()));
            Assert.All(Shown, effect => Assert.True(Layer.ComparateLayer(Cached(effect), Cached(layer)) > 0));
        }
        unit.Object.Add<PoolableBehaviour>();
        var last = unit.GetPosition();
        PoolManager.ReturnToPoolOrDestroy(unit.Object);
        GameLoop.Run(2);
        Assert.Equal([last], Shown.ConvertAll(effect => effect.Transform.Position.ToVector2()));
    }

    [Fact]
    public void A_shield_pulses_once_at_a_time()
    {
        var look = Look<ModifierEffectsControllerShieldScript>(new ModifierEffectConfiguration { animationName = "loop" });
        var controller = look.Get<ModifierEffectsControllerShieldScript>()!;
        (controller.startSize, controller.tweenTime, controller.tweenType) = (new Vector3(2), 0.2f, Easing.Linear);
        ModifierUtils.AddModifier<UnitShieldModifier>(unit.Object, "look", m =>
            m.Configure(new UnitShieldModifierConfiguration { effectTemplate = look, shieldHitpoints = 100, shieldDuration = 99 }));
        float Strike()
        {
            unit.health!.doDamage(new DamageData(null, 1, DamageType.Normal, RangeType.Melee));
            GameLoop.RunSeconds(0.1f);
            return MathF.Round(Shown[0].Transform.LocalScale.X, 1);
        }
        Assert.Equal((1.5f, 1, 1.5f), (Strike(), Strike(), Strike()));
        End();
        GameLoop.RunSeconds(0.1f);
        Assert.Empty(Shown);
    }

    private static LayerBehaviour Cached(Component c)
    {
        var layer = c.Get<LayerBehaviour>()!;
        layer.CachePosition();
        return layer;
    }
}
