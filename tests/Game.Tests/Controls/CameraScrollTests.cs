using Quellmarch.Engine.Drawing;

namespace Quellmarch.Game.Tests.Controls;

public sealed class CameraScrollTests
{
    private readonly Camera camera;
    private readonly CameraScrollBehaviour scroll;

    public CameraScrollTests()
    {
        GameLoop.Reset();
        new SceneObject("InputManager").Add<InputManagerBehaviour>();
        camera = new SceneObject("WorldCamera").Add<Camera>();
        camera.Transform.Position = new Vector3(1000, 800, 0);
        scroll = new SceneObject("ScrollManager").Add<CameraScrollBehaviour>();
        scroll.rect = new Bounds(new Vector3(1000, 800, 0), new Vector3(2000, 1600, 0));
        InputFeed.MovePointer(new Vector2(500, 400));
        GameLoop.Run(2);
    }

    private Vector2 Place => new(camera.Transform.Position.X, camera.Transform.Position.Y);

    [Fact]
    public void The_view_stays_on_the_ground_however_it_is_pushed_or_the_window_is_shaped()
    {
        for (var i = 0; i < 120; i++) Push(new Vector2(1, 1));
        Assert.Equal(new Vector2(512, 384), Place);

        InputFeed.TurnWheel(-5);
        GameLoop.Run(60);
        Assert.Equal(0.7f, camera.Zoom, 0.001f);
        Screen.Resize(3440, 1000);
        GameLoop.Run(1);
        Assert.True(camera.Extents.Width <= 2000.1f);
        Assert.Equal(1000, Place.X, 0.1f);
        Assert.True(Place.Y >= camera.Extents.Height / 2);
    }

    [Fact]
    public void A_glide_to_the_edge_of_the_map_stays_on_it_while_the_wheel_turns()
    {
        scroll.TweenCameraPosition(new Vector2(1900, 800), round: true, 1, Easing.Linear);
        GameLoop.Run(20);
        InputFeed.TurnWheel(-5);
        GameLoop.Run(60);
        Assert.True(camera.View.Right <= 2000.1f);
    }

    [Fact]
    public void A_timed_block_does_not_end_that_of_a_cinematic()
    {
        scroll.BlockCamera();
        scroll.SetZoomFactor(1.2f);
        scroll.CenterOn(new Vector2(900, 800), 0, block: true);
        GameLoop.Run(2);
        Push(new Vector2(1, 0));
        Assert.Equal(new Vector2(900, 800), Place);
        scroll.UnblockCamera();
        Push(new Vector2(1, 0));
        Assert.True(Place.X < 900);
    }

    [Fact]
    public void Shakes_add_up_around_a_place_that_still_moves()
    {
        scroll.ShakeCamera(new ShakeCameraParameters { time = 1, magnitude = 10 }, default);
        GameLoop.Run(20);
        scroll.ShakeCamera(new ShakeCameraParameters { time = 9, magnitude = 8 }, default);
        scroll.TweenCameraPosition(new Vector2(1100, 800), round: true, 0.5f, Easing.Linear);
        var farthest = 0f;
        for (var i = 0; i < 58; i++)
        {
            GameLoop.Run(1);
            farthest = Math.Max(farthest, Math.Abs(Place.Y - 800));
        }
        Assert.InRange(farthest, 5, 15);
        GameLoop.Run(5);
        Assert.Equal(new Vector2(1100, 800), Place);
    }

    [Fact]
    public void Two_fingers_zoom_and_one_that_was_lifted_is_forgotten()
    {
        PlatformInputConfiguration.IS_STANDALONE_VERSION = false;
        Touch(1, 400, TouchPhase.Began);
        Touch(2, 500, TouchPhase.Began);
        Touch(2, 520, TouchPhase.Moved);
        Assert.Equal(1.2f, camera.Zoom, 0.001f);
        Touch(1, 400, TouchPhase.Ended);
        Touch(1, 510, TouchPhase.Began); // close to the finger that stayed
        Touch(1, 511, TouchPhase.Moved);
        Assert.InRange(camera.Zoom, 1f, 1.2f);
        Touch(2, 520, TouchPhase.Ended);
        var before = Place;
        Touch(1, 600, TouchPhase.Moved);
        PlatformInputConfiguration.IS_STANDALONE_VERSION = true;
        Assert.Equal(before, Place); // the rest of a pinch doesn't move the view
    }

    private void Push(Vector2 movement)
    {
        scroll.ApplyStandaloneMovementInput(-movement, accelerate: false);
        GameLoop.Run(1);
    }

    private void Touch(int finger, float x, TouchPhase phase)
    {
        var touch = new KelvTouch { fingerId = finger, position = new Vector2(x, 400), phase = phase };
        if (phase == TouchPhase.Began) scroll.BeginTouch(touch);
        else if (phase == TouchPhase.Moved) scroll.MovedTouch(touch);
        else scroll.EndTouch(touch);
        GameLoop.Run(1);
    }
}
