using Quellmarch.Engine.Drawing;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The map's small parts, one at a time.</summary>
public sealed class MapHelperTests : IDisposable
{
    public MapHelperTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void What_pulses_or_bounces_goes_back_to_its_rest_and_is_no_faster_the_next_time()
    {
        var o = new SceneObject("Mark");
        o.Transform.LocalPosition = new Vector3(0, 65, 0);
        o.Add<ScalingObjectScript>();
        o.Add<BouncingObjectScript>();
        for (var i = 0; i < 3; i++)
        {
            GameLoop.RunSeconds(0.5);
            Assert.InRange(o.Transform.LocalScale.X, 1.17f, 1.2f);
            Assert.InRange(o.Transform.LocalPosition.Y, 50, 51);
            o.SetActive(false);
            Assert.Equal((Vector3.One, new Vector3(0, 65, 0)), (o.Transform.LocalScale, o.Transform.LocalPosition));
            o.SetActive(true);
        }
    }

    [Fact]
    public void The_far_camera_follows_by_a_part_and_prepared_windows_close()
    {
        var (near, far, window) = (new SceneObject("Near"), new SceneObject("Far"), new SceneObject("Window"));
        var rig = near.Add<ParallaxCameraScript>();
        (rig.camera1, rig.camera2) = (near.Add<Camera>(), far.Add<Camera>());
        near.Transform.Position = new Vector3(200, -50, 0);
        near.Add<Precache>().windowsToClose.Add(window);
        GameLoop.Run(1);
        Assert.True(window.ActiveSelf);
        GameLoop.Run(2);
        Assert.Equal((false, new Vector3(20, -5, 0)), (window.ActiveSelf, far.Transform.Position));
    }

    [Fact]
    public void A_button_moves_the_view_by_its_number()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var buttons = new SceneObject("Buttons").Add<CenterButtonStageCinematicsScript>();
        foreach (var size in (float[])[500, 900])
        {
            var move = new SceneObject("Move").Add<LevelSelectionAnimationDefault>();
            (move.planetCamera, move.endCameraSize) = (camera, size);
            buttons.cinematicsList.Add(move);
        }

        buttons.PlayCinematic(1);
        GameLoop.RunSeconds(2.1);
        Assert.Equal(900, camera.Size);
        Assert.Throws<ArgumentOutOfRangeException>(() => buttons.PlayCinematic(2));
    }
}
