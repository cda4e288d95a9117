using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class AttackPictureTests
{
    public AttackPictureTests()
    {
        _ = new Field();
        foreach (var name in (string[])["side", "up", "down", "up_angle", "down_angle"])
            SpriteCache.Instance.animations[name] = new Clip { Name = name, Frames = [new ClipFrame(default!), new ClipFrame(default!)] };
    }

    private static T Add<T>(Action<T> fill) where T : RangeAttackAnimationDelegate, new()
    {
        var template = Template.Build("unit", o =>
        {
            o.Add<Sprite>();
            o.Add<Animator>();
            fill(o.Add<T>());
        });
        return template.Instantiate().Get<T>()!;
    }

    private static string Show(RangeAttackAnimationDelegate pictures, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        pictures.UpdateAnimation(Field.AddUnit(Players.PLAYER_1, 100 * cos, 100 * sin));
        return (pictures.animator!.Sprite!.FlipX ? "left " : "") + pictures.animator.CurrentClip!.Name;
    }

    [Theory]
    [InlineData(0, "side", "side")]
    [InlineData(20, "side", "up_angle")]
    [InlineData(60, "up", "up")]
    [InlineData(-20, "side", "down_angle")]
    [InlineData(-40, "down", "down_angle")]
    [InlineData(-70, "down", "down")]
    [InlineData(120, "left up", "left up")]
    [InlineData(170, "left side", "left side")]
    public void The_clip_follows_the_direction(float degrees, string three, string five)
    {
        Assert.Equal(three, Show(Add<RangeAttackMultipleDirectionAnimationDelegate>(Name), degrees));
        Assert.Equal(five, Show(Add<RangeAttackMultipleDirectionAnimationMarine>(d =>
        {
            Name(d);
            (d.shootUpAngleClipName, d.shootDownAngleClipName) = ("up_angle", "down_angle");
        }), degrees));
    }

    private static void Name(RangeAttackMultipleDirectionAnimationDelegate d) =>
        (d.shootClipName, d.shootUpClipName, d.shootDownClipName) = ("side", "up", "down");

    [Theory]
    [InlineData(false, "up side side up", 3)]
    [InlineData(true, "up up up up", 1)]
    public void Random_clips_start_with_each_change_of_direction(bool letsThemEnd, string expected, int starts)
    {
        var pictures = Add<RangeAttackMultipleDirectionMultipleAnimationDelegate>(d =>
        {
            d.notChangeBetweenShootAnimations = letsThemEnd;
            d.shootRightClipNames.Add("side");
            d.shootUpClipNames.Add("up");
            d.shootDownClipNames.Add("down");
        });
        Assert.Equal(expected, string.Join(' ', new[] { 80, 0, 10, 80 }.Select(angle => Show(pictures, angle))));
        Assert.Equal(starts, ((Animator)pictures.animator!).Starts);
    }

    [Theory]
    [InlineData("army_marine_shoot", "attack", 5, 20, 12, 0)]
    [InlineData("army_sniper_gun", "aim", 7, 16.6f, -0.2f, 17)]
    [InlineData("army_sniper_gun", "aim", 15, 0, 0, 0)]
    [InlineData("army_sniper_gun", "other", 7, 0, 0, 0)]
    [InlineData("peripherals_supressor_aim_", "peripherals_supressor_aim_8", 0, 28, 0, 23)]
    public void Muzzles_are_found_by_clip(string clip, string name, int frame, float x, float y, float height) =>
        Assert.Equal(new Vector3(x, y, height), AnimationsMetadataProvider.Instance.GetMetadata(clip)!.GetOffset(name, frame));

    internal sealed class Animator : SpriteAnimator
    {
        public int Starts;

        public override void Play(Clip clip, float clipStartTime, float overrideFps)
        {
            Starts++;
            base.Play(clip, clipStartTime, overrideFps);
        }

        protected override void ShowFrame(int frame) { }
    }
}
