using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class TurretTests
{
    private readonly RotationTrackingBehaviour turret;

    public TurretTests()
    {
        _ = new Field();
        SpriteCache.Instance.animations["gun"] = new Clip { Name = "gun", Frames = [.. Enumerable.Range(0, 5).Select(_ => new ClipFrame(default!))] };
        turret = Template.Build("turret", o =>
        {
            var tracking = o.Add<RotationTrackingBehaviour>();
            (tracking.rotationAnimationName, tracking.timeToOneRotation) = ("gun", 2);
        }).Instantiate().Get<RotationTrackingBehaviour>()!;
    }

    [Theory]
    [InlineData(30, 3, 135)]
    [InlineData(22.5f, 2, 90)]
    [InlineData(150, 3, -135)]
    [InlineData(-120, 1, -45)]
    [InlineData(90, 4, 180)]
    [InlineData(-90, 0, 0)]
    public void Each_angle_has_its_picture(float angle, int frame, float fromFirst)
    {
        turret.SetCurrentAngle(angle);
        Assert.Equal((frame, fromFirst), (turret.GetCurrentFrame(), turret.GetTruncatedCurrentAngle(angle)));
    }

    [Fact]
    public void It_turns_the_short_way_and_not_too_fast()
    {
        turret.SetCurrentAngle(170);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(-170));
        turret.Targetable = Field.AddUnit(Players.PLAYER_1, 100 * cos, 100 * sin);
        GameLoop.Run(2);
        Assert.Equal(176, turret.currentAngle, 0.01f);
        GameLoop.Run(8);
        Assert.Equal(-170, turret.currentAngle, 0.01f);
        turret.Stun();
        turret.Targetable = Field.AddUnit(Players.PLAYER_1, 100, 0);
        GameLoop.Run(8);
        Assert.Equal(-170, turret.currentAngle, 0.01f);
    }

    [Fact]
    public void A_gun_shoots_only_where_it_points()
    {
        Field.AddUnit(Players.PLAYER_1, 0, 50);
        var soldier = new Fighter(Players.PLAYER_0, fill: t =>
        {
            var tracking = t.Object.Add<RotationTrackingBehaviour>();
            (tracking.rotationAnimationName, tracking.timeToOneRotation) = ("gun", 4);
        });
        GameLoop.Run(2 * 20);
        Assert.True(soldier.Attack.HasTarget());
        Assert.InRange(soldier.Unit.Get<RotationTrackingBehaviour>()!.currentAngle, 1, 67);
        Assert.Empty(soldier.Shots);
        GameLoop.Run(2 * 10);
        Assert.NotEmpty(soldier.Shots);
    }

    [Theory]
    [InlineData(135, 1)]
    [InlineData(45, -1)]
    public void What_is_attached_goes_round_and_behind(float angle, float depth)
    {
        var part = new SceneObject("muzzle");
        part.Transform.LocalPosition = new Vector3(20, 0, 0);
        new TurningPart(part.Transform, 0.75f).Turn(angle, 5, false);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        Assert.True(Vector3.Distance(new Vector3(20 * cos, 15 * sin, 5 + depth), part.Transform.LocalPosition) < 0.01f);
    }
}
