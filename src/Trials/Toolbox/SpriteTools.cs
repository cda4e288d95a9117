using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The tools for sprites, clips and fades.</summary>
internal sealed class SpriteTools : ToolShow
{
    private const string Walk = "army_marine_walk", Idle = "army_marine_idle", Death = "army_marine_death";
    private const string Rock = "debris_rock_0003", Metal = "debris_metal_0001", Blue = "debris_blue_0002";
    private static readonly string[] shots = ["army_marine_shoot_down", "army_marine_shoot", "army_marine_shoot_up"];

    protected override void SetUp()
    {
        SetUpFades();
        SetUpClips();
        SetUpPictures();
        SetUpFollowers();
        SetUpAnswers();
    }

    private void SetUpFades()
    {
        Stand<FadingObjectScript>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<FadingObjectScript>();
        });
        Stand<FadingLoopObjectScript>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<FadingLoopObjectScript>().fadeTime = 0.6f;
        }, seconds: 6);
        Stand<SpriteRenderersAlphaAnimation>(static o =>
        {
            foreach (var x in (int[])[-20, 0, 20]) AddPicture(AddChild(o, "Lamp", x), Blue);
            o.Add<SpriteRenderersAlphaAnimation>().spriteContainer = o;
        }, seconds: 6);
        Stand<FadeAndDestroySpriteScript>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<FadeAndDestroySpriteScript>().alphaTime = 1.5f;
        });
        Stand<FadeToWhiteEffect>(static o =>
        {
            AddPicture(o, Rock);
            var effect = o.Add<FadeToWhiteEffect>();
            effect.cameraFadeTemplate = Assets.LoadTemplate("effects/camera_fade")!;
            effect.cameraFadeInTween = new AlphaTweenConfiguration { fadeTo = 0.5f, fadeTime = 0.2f };
            effect.cameraFadeOutTween = new AlphaTweenConfiguration { fadeFrom = 0.5f, fadeTime = 0.6f };
        }, seconds: 15);
        Stand<PoolOnAnimationAndAlphaCompletedBehaviour>(static o =>
        {
            AddFigure(o);
            o.Add<PoolOnAnimationAndAlphaCompletedBehaviour>().clipName = Death;
        }, seconds: 5);
        Stand<ProgressionPointSpriteImpl>(static o =>
        {
            AddPicture(o, Blue);
            o.Add<ProgressionPointSpriteImpl>();
        }, static o => o.Get<ProgressionPointSpriteImpl>()!.Show(1, 0.5f));
    }

    private void SetUpClips()
    {
        Stand<DisableOnAnimationCompletedBehaviour>(static o =>
        {
            AddFigure(o);
            o.Add<DisableOnAnimationCompletedBehaviour>().clipName = Death;
        });
        Stand<RemoveOnAnimationCompletedBehaviour>(static o =>
        {
            var animator = AddFigure(o, Death);
            o.Add<RemoveOnAnimationCompletedBehaviour>().animator = animator;
        });
        Stand<AutoAnimationPlayerBehaviour>(static o =>
        {
            AddFigure(o);
            var player = o.Add<AutoAnimationPlayerBehaviour>();
            (player.clipName, player.startFrame) = (Walk, -1);
        });
        Stand<DelayAnimationScript>(static o =>
        {
            for (var i = 0; i < 3; i++)
            {
                var man = AddChild(o, "Man", i * 24 - 24);
                AddFigure(man).DefaultClip = SpriteCache.Instance.GetAnimation(Walk);
                man.Add<DelayAnimationScript>().frame = 2 * i;
            }
        });
        Stand<RandomNamedAnimSelector>(static o =>
        {
            AddFigure(o, Idle);
            o.Add<RandomNamedAnimSelector>().animNames = [Walk, Death, shots[0], shots[1]];
        });
        Stand<Sprite2dSpriteAnimatorFreezeLogic>(static o => AddFigure(o, Walk), static o =>
        {
            var freeze = new Sprite2dSpriteAnimatorFreezeLogic();
            Work.Call(o, 1, () => freeze.FreezeUnit(o));
            Work.Call(o, 2, () => freeze.UnfreezeUnit(o));
        });
        Stand<AnimationGenericDelegate>(static o => AddFigure(o), static o =>
        {
            var attack = new AnimationGenericDelegate(o.Get<SpriteAnimator>()!, new AnimationGenericDelegateDataAsset { animations = shots });
            var place = o.Transform.Position;
            attack.UpdateAnimation(place, place + new Vector3(30, 30, 0));
            Work.Call(o, 1, () => attack.UpdateAnimation(place, place - new Vector3(30, 30, 0)));
            Work.Call(o, 2, attack.StopAnimation);
        });
    }

    private void SetUpPictures()
    {
        Stand<ChangeColorOnAwakeBehaviour>(static o =>
        {
            var change = o.Add<ChangeColorOnAwakeBehaviour>();
            change.color = Color.FromHex(0xFF8060);
            for (var i = 0; i < 3; i++) change.sprites.Add(AddPicture(AddChild(o, "Piece", i * 20 - 20), Metal));
        });
        Stand<ConfigureSpriteSizeScript>(static o =>
        {
            var rock = AddPicture(o, Rock);
            var size = o.Add<ConfigureSpriteSizeScript>();
            (size.sprite, size.size) = (rock, new Vector2(60, 20));
        });
        Stand<GrayscaleMaterialSpriteSetterScript>(static o =>
        {
            AddFigure(AddChild(o, "Sprite", -15), Walk);
            AddFigure(AddChild(o, "Colored", 15), Walk);
            o.Add<GrayscaleMaterialSpriteSetterScript>();
        });
        Stand<RandomSpriteSelectorScript>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<RandomSpriteSelectorScript>().spriteNames = [Rock, Metal, Blue];
        }, seconds: 1);
        Stand<GenericParticleSpawnerScript>(static o =>
        {
            var spawner = o.Add<GenericParticleSpawnerScript>();
            (spawner.maxRandomX, spawner.spawnParticleCooldown) = (50, new Accumulator { total = 0.15f });
            spawner.particleTemplate = Template.Build("Piece", static piece =>
            {
                AddPicture(piece, Rock);
                piece.Add<FadeAndDestroySpriteScript>().alphaTime = 0.8f;
            });
        }, seconds: 10);
        Stand(nameof(LineRendererExtensions), static o =>
        {
            var line = o.Add<LineRenderer>();
            (line.StartWidth, line.EndWidth, line.StartColor, line.EndColor) = (2, 5, Blend(0), Blend(1));
        }, static o =>
        {
            var place = o.Transform.Position.ToVector2();
            o.Get<LineRenderer>()!.SetVectorList([place, place + new Vector2(20, 20), place + new Vector2(40, 0), place + new Vector2(60, 20)]);
        });
    }

    private void SetUpFollowers()
    {
        Stand($"{nameof(CopySpriteFlip)}, {nameof(FlipWithSpriteScript)}", static o =>
        {
            AddFigure(AddChild(o, "First", -30), Walk);
            AddFigure(AddChild(o, "Second", 0), Walk);
            AddFigure(AddChild(o, "Third", 30), Walk);
            var first = o.Child("First")!.Get<Sprite>()!;
            var copy = o.Add<CopySpriteFlip>();
            (copy.referenceSprite, copy.targetSprite) = (first, o.Child("Second")!.Get<Sprite>());
            o.Child("Third")!.Add<FlipWithSpriteScript>().referenceSprite = first;
        }, static o => Work.Call(o, 1.5f, static first => first.FlipX = true, o.Child("First")!.Get<Sprite>()!));
        Stand<Sprite2dSpriteEngineAnimatorSyncScript>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<Sprite2dSpriteEngineAnimatorSyncScript>();
        }, static o =>
        {
            var sync = o.Get<Sprite2dSpriteEngineAnimatorSyncScript>()!;
            Tween.Value(o, 1, 3, 1, size => sync.spriteScale = new Vector3(size, size, 1)).PingPong();
        }, seconds: 6);
        Stand<TransformAnimatorSyncScript>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<TransformAnimatorSyncScript>();
        }, static o =>
        {
            var sync = o.Get<TransformAnimatorSyncScript>()!;
            Tween.Value(o, -40, 40, 2, x => sync.position = new Vector3(x, 0, 0));
        });
        Stand<ProjectileShadowOwnerBehaviour>(static o =>
        {
            var stone = AddChild(o, "Projectile", 0, 20);
            AddPicture(stone, Rock);
            var shadow = o.Add<ProjectileShadowOwnerBehaviour>();
            (shadow.projectile, shadow.shadowTemplate) = (stone.Transform, Assets.LoadTemplate("effects/shadow"));
        }, static o =>
        {
            var stone = o.Child("Projectile")!.Transform;
            Tween.Value(o, 0, MathF.PI, 1.5f, angle => stone.LocalPosition = new Vector3(-40 * MathF.Cos(angle), 30 * MathF.Sin(angle), 0));
        });
        Stand<ExoSkeletonFollower>("following_figure", 10);
        Stand<ExoSkeletonOutline>("outlined_figure", 10);
    }

    private void SetUpAnswers()
    {
        Tell(nameof(ColorExtensions), static () =>
        {
            var orange = ColorExtensions.ColorFromIntValues(255, 128, 0);
            return $"255, 128, 0: {orange.R}, {orange.G:0.0}, {orange.B}";
        });
        Tell(nameof(ExoSkeletonUtils), static () =>
            $"2 hats make {ExoSkeletonUtils.GetVariations([new Part("hat-straw-head", [], [], []), new Part("hat-wool-head", [], [], [])]).Count} outfits");
    }

    private static Color Blend(float share) => Color.FromHex(0x60C0FF).WithR(share).Lerp(Color.White, 0.2f);
}
