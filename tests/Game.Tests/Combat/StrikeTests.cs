using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>Beams, rockets in two stages, and guardians that reflect lasers.</summary>
public sealed class StrikeTests
{
    private readonly Field field = new();

    [Fact]
    public void A_ray_hits_in_the_next_step_and_once()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 165, 0);
        Shots.Take<BaseRayScript>(Shots.Of<BaseRayScript>()).Fire(new Vector3(0, 0, 30), new Vector3(165, 0, 0), Shots.At(enemy));
        Assert.Equal(100, enemy.health!.currentHealth);
        GameLoop.Run(10);
        Assert.Equal(90, enemy.health.currentHealth);
    }

    [Fact]
    public void A_rocket_rises_spins_and_hands_its_load_to_the_next_one()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, -300, 0);
        var stage = Shots.Of<MissileBehaviour>();
        var rocket = Shots.Take<SequentialMissileLauncherScript>(Shots.Of<SequentialMissileLauncherScript>(r =>
        {
            r.nextMissileTemplate = stage;
            r.missileTransform.Object.Add<ProjectileLaunchRotationScript>();
        }));
        rocket.Fire(new Vector3(0, 0, 20), default, Shots.At(enemy), default);
        GameLoop.Run(2);
        Assert.InRange(rocket.missileTransform.LocalAngle, 600, 1200); // mirrored to the left
        GameLoop.RunSeconds(0.8f);
        Assert.False(rocket.Object.ActiveSelf);
        var missiles = new List<MissileBehaviour>();
        SceneObject.FindAll(missiles);
        var next = Assert.Single(missiles);
        Assert.Equal(new Vector3(0, 0, 150), next.GetOrigin());
        Assert.Equal(100, enemy.health!.currentHealth);
        GameLoop.RunSeconds(4);
        Assert.Equal(90, enemy.health.currentHealth);
    }

    [Fact]
    public void A_guardian_sends_the_nearest_laser_back_as_his_own()
    {
        Clips.Add("deflect");
        SpriteCache.Instance.GetAnimation("deflect").Frames[5].TriggersEvent = true;
        var shooter = Field.AddUnit(Players.PLAYER_1, 190, 0);
        var friend = Field.AddUnit(Players.PLAYER_0, 0, 100);
        var guardian = Field.AddUnit(Players.PLAYER_0, 0, 0, fill: t =>
        {
            t.Object.Add<Sprite>();
            var action = t.Object.Add<GuardianReflectLaserAction>();
            action.animator = t.Object.Add<SpriteAnimator>();
            action.attackAnimation.animations = ["deflect"];
            action.randomDestinationOffset = 0;
            t.Object.Add<ActionsBehaviour>();
        });
        guardian.Get<GuardianReflectLaserAction>()!.OnConfiguration(Field.Settings("""{ "reflect": { "damage": { "targetType": 1, "checkInsideVision": false }, "range": { "maxRange": 200.0 } } }"""));
        GameLoop.RunSeconds(0.6f); // until he has looked around

        var laser = Shots.Of<BulletProjectileScript>(b =>
        {
            b.bulletSpeed = 300;
            b.Object.Add<GuardianReflectableLaser>();
        });
        foreach (var target in new[] { friend, guardian })
        {
            var bullet = Shots.Take<BulletProjectileScript>(laser);
            bullet.Get<ProjectileDamageScript>()!.TargetPlayerFlags = PlayerFlags.Player0;
            bullet.Fire(new Vector3(190, 0, 15), target.GetTargetPoint3d(), Shots.At(target), 0, 0);
        }
        GameLoop.RunSeconds(2);
        Assert.Equal((100, 90, 90), (guardian.health!.currentHealth, friend.health!.currentHealth, shooter.health!.currentHealth));
    }

    [Theory]
    [InlineData(0.1f, false)] // in the middle of its first clip
    [InlineData(1, true)]
    public void A_laser_ends_with_its_last_clip_whenever_it_is_turned_off(float burning, bool sparks)
    {
        Clips.Add("start", "fire", "end");
        SpriteCache.Instance.GetAnimation("fire").WrapMode = WrapMode.Loop;
        var spark = Template.Build("spark", _ => { });
        var laser = Template.Build("laser", o =>
        {
            o.Add<RayTrackerBehaviour>();
            var l = o.Add<LaserTowerRayBehaviour>();
            (l.ray, l.rayEnd, l.raySparkTemplate) = (new SceneObject("Ray", o), new SceneObject("End", o), spark);
            l.ray.Add<Sprite>();
            l.animator = l.ray.Add<SpriteAnimator>();
            (l.startLaserClipName, l.fireLaserClipName, l.endLaserClipName) = ("start", "fire", "end");
        }).Instantiate().Get<LaserTowerRayBehaviour>()!;
        laser.rayTracker!.target = new Vector3(100, 0, 20);

        laser.TurnOn();
        GameLoop.RunSeconds(burning);
        Assert.Equal((true, sparks), (laser.ray.ActiveSelf, SceneObject.Find("spark") != null));
        laser.TurnOff();
        laser.TurnOn(); // not before it is off
        GameLoop.RunSeconds(0.2f);
        Assert.Equal((true, false, false), (laser.ray.ActiveSelf, laser.rayEnd.ActiveSelf, laser.IsTurnedOff));
        GameLoop.RunSeconds(0.3f);
        Assert.Equal((false, true), (laser.ray.ActiveSelf, laser.IsTurnedOff));
        Assert.Null(SceneObject.Find("spark"));
    }
}
