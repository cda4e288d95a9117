using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Creates every effect of the scene in which they are tried out, with real pictures and sounds.</summary>
public sealed class EffectsSceneTests : SceneTest
{
    private readonly EffectTrials trials;

    public EffectsSceneTests()
    {
        Play("effects");
        GameLoop.Run(4);
        trials = SceneObject.FindFirst<EffectTrials>()!;
    }

    [Fact]
    public void A_bomb_throws_debris_and_shakes_the_camera_which_comes_to_rest()
    {
        var camera = UniqueGameObjects.GetWorldCamera()!.Transform;
        var rest = camera.Position;
        trials.Make("Big bomb", new Vector2(500, 400));
        GameLoop.RunSeconds(0.5);
        Assert.Equal((0, rest), (ParticleSystem.Instance.RunningParticles, camera.Position));
        var farthest = 0f;
        for (var i = 0; i < 20; i++)
        {
            GameLoop.Run(1);
            farthest = Math.Max(farthest, Vector3.Distance(camera.Position, rest));
        }
        Assert.InRange(farthest, 1, 8);
        Assert.InRange(ParticleSystem.Instance.RunningParticles, 10, 30);
        GameLoop.RunSeconds(25); // the burnt ground disappears last
        Assert.Equal((0, rest), (ParticleSystem.Instance.RunningParticles, camera.Position));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("Barrage", 6)]
    [InlineData("Rubble", 12)]
    public void A_series_is_thrown_whole_at_every_use(string series, int particles)
    {
        for (var use = 0; use < 2; use++)
        {
            var seen = new HashSet<ParticleScript>();
            trials.Make(series, new Vector2(400, 300));
            var all = new List<ParticleScript>();
            SceneObject.FindAll(all);
            for (var i = 0; i < 240; i++)
            {
                GameLoop.Run(1);
                seen.UnionWith(all.Where(p => p.IsRunning));
            }
            Assert.InRange(seen.Count, particles - 3, particles); // the first may be over before the last begins
            Assert.Equal(0, ParticleSystem.Instance.RunningParticles);
        }
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.1)] // before all of it has appeared
    public void A_warning_fades_when_the_bomb_is_down_and_begins_unseen_at_its_next_use(double seconds)
    {
        var template = Assets.LoadTemplate("effects/projectile_warning")!;
        var warning = PoolManager.Spawn(template)!.Get<ProjectileWarningDecal>()!;
        warning.ShowWarning(300, 200);
        GameLoop.RunSeconds(seconds);
        Assert.True(warning.backgroundSprite.Alpha > 0.1f);
        warning.HideWarning();
        GameLoop.RunSeconds(0.3);
        Assert.True(warning.Object.ActiveInScene);
        GameLoop.RunSeconds(0.2);
        Assert.False(warning.Object.ActiveInScene);
        Assert.Equal(warning.Object, PoolManager.Spawn(template));
        Assert.Equal((0, 1), (warning.backgroundSprite.Alpha, warning.indicatorAnimator.Sprite!.Alpha));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_fountain_takes_all_particles_and_no_more()
    {
        trials.SwitchFountain();
        GameLoop.RunSeconds(5);
        Assert.Equal(300, ParticleSystem.Instance.RunningParticles);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("Fire pool", true)]
    [InlineData("Poison", true)]
    [InlineData("Slow field", false)]
    public void Areas_work_on_those_who_cross_them_and_on_nobody_else(string area, bool hurts)
    {
        var crossers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1);
        var (hurt, slowed) = (new HashSet<TargetableBehaviour>(), false);
        foreach (var unit in crossers) unit.health!.EventDamageReceived.Add((_, _) => hurt.Add(unit));
        var speed = crossers[0].Get<MovementBehaviour>()!.GetSpeed();

        trials.Make(area, new Vector2(200, 600));
        GameLoop.RunSeconds(5);
        Assert.Empty(hurt);
        trials.Make(area, new Vector2(620, 305));
        for (var i = 0; i < 300; i++)
        {
            GameLoop.Run(1);
            slowed |= crossers[0].Get<MovementBehaviour>()!.GetSpeed() < speed;
        }
        Assert.Equal((hurts ? crossers.Count : 0, !hurts), (hurt.Count, slowed));

        GameLoop.RunSeconds(5);
        hurt.Clear();
        GameLoop.RunSeconds(3);
        Assert.Empty(hurt);
        Assert.Equal(speed, crossers[0].Get<MovementBehaviour>()!.GetSpeed());
        Assert.Equal(0, ParticleSystem.Instance.RunningParticles);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_beamed_unit_vanishes_and_comes_back()
    {
        var unit = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0];
        var picture = unit.Object.Child("Model")!.Get<Sprite>()!;
        for (var use = 0; use < 2; use++) // the second time with reused effects
        {
            trials.Make("Beam", unit.GetTargetPoint());
            trials.Make("Select", unit.GetTargetPoint());
            trials.Make("Flash", default);
            GameLoop.RunSeconds(0.2);
            Assert.True(picture.Visible);
            GameLoop.RunSeconds(0.3);
            Assert.False(picture.Visible);
            GameLoop.RunSeconds(1.5);
            Assert.True(picture.Visible);
            GameLoop.RunSeconds(2);
        }
        Assert.Null(SceneObject.FindFirst<TeleportEffectScript>());
        Assert.Null(SceneObject.FindFirst<SelectionSquareIndicatorScript>());
        Assert.Null(SceneObject.FindFirst<CameraFlashScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_corners_of_a_selection_surround_the_body_of_a_flyer()
    {
        var unit = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0];
        unit.bounds = new Bounds(new Vector3(0, 40, 0), new Vector3(60, 40, 0));
        trials.Make("Select", unit.GetTargetPoint());
        var corners = new List<SpriteAnimator>();
        SceneObject.FindFirst<SelectionSquareIndicatorScript>()!.Object.GetAllInChildren(corners);
        Assert.InRange(corners.Max(corner => corner.Transform.Position.Y - unit.GetPosition().Y), 60, 70);
        Assert.InRange(corners.Min(corner => corner.Transform.Position.Y - unit.GetPosition().Y), 10, 20);
    }

    /// <summary>A factory's machines come without a column of light. They used to stay away if the last one had been broken off near its end.</summary>
    [Fact]
    public void Whoever_is_beamed_in_appears_whatever_the_light_did_before()
    {
        var (effects, unit) = (UniqueGameObjects.GetWorld()!.EffectsController!, UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0]);
        var light = effects.CreateTeleport();
        light.TeleportOut(unit.Object, 0);
        GameLoop.RunSeconds(0.8);
        light.DestroyTeleport();
        GameLoop.Run(1);
        unit.Object.SetActive(false);
        Assert.Same(light, effects.CreateTeleport());
        light.SetRaysEnabled(false);
        light.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        light.TeleportIn(unit.Object, 0, withEffect: true);
        GameLoop.RunSeconds(1);
        Assert.True(unit.Object.ActiveInScene);
    }

    [Fact]
    public void Beams_of_their_own_bring_a_soldier_take_him_away_and_leave_nothing()
    {
        var sprites = Count();
        trials.Make("Visitor", new Vector2(300, 500));
        var picture = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).Single().Object.Child("Model")!.Get<Sprite>()!;
        GameLoop.Run(4);
        Assert.Equal(0, picture.Alpha);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(1, picture.Alpha);
        GameLoop.RunSeconds(3);
        Assert.Equal(0, picture.Alpha);
        GameLoop.RunSeconds(1);
        Assert.InRange(Count(), 0, sprites); // something else may have ended meanwhile
        Assert.Empty(complaints);

        static int Count()
        {
            var all = new List<Sprite>();
            SceneObject.FindAll(all);
            return all.Count;
        }
    }
}
