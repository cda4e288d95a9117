using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class LayoutTests
{
    private readonly Camera camera;

    public LayoutTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        camera = new SceneObject(UniqueGameObjects.WORLD_CAMERA_ID).Add<Camera>();
    }

    [Fact]
    public void An_object_stays_at_its_place_of_the_screen_on_whole_units()
    {
        var anchored = new SceneObject("anchored");
        anchored.Transform.Position = new Vector3(0, 0, 7);
        anchored.Add<AnchorToScreenBehaviour>().screenAnchor = new Vector2(0.5f, 0.5f);
        camera.Transform.Place(new Vector3(10.5f, 3.5f, 0));
        GameLoop.Run(2);
        Assert.Equal(new Vector3(10, 4, 7), anchored.Transform.Position);
    }

    [Fact]
    public void An_object_is_tied_to_a_corner_of_a_camera_by_name()
    {
        var sign = new SceneObject("sign");
        sign.SetActive(false);
        sign.Add<CameraAnchor>();
        var tie = sign.Add<AddToCameraAnchorBehaviour>();
        (tie.cameraName, tie.anchor, tie.offset) = (UniqueGameObjects.WORLD_CAMERA_ID, AnchorPoint.UpperRight, new Vector2(-20, -10));
        sign.SetActive(true);
        camera.Transform.Place(new Vector3(100, 0, 0));
        GameLoop.Run(2);
        Assert.Equal((camera.Transform, false), (sign.Transform.Parent, tie.Enabled));
        Assert.Equal(new Vector3(100 + 512 - 20, 384 - 10, 0), sign.Transform.Position);
    }

    [Fact]
    public void A_canvas_goes_over_to_the_camera_of_the_interface()
    {
        var gui = new SceneObject(UniqueGameObjects.GUI_CAMERA_ID).Add<Camera>();
        var canvas = Widgets.Canvas("canvas");
        canvas.Object.Add<CanvasGuiCameraSetterScript>();
        GameLoop.Run(2);
        Assert.Equal((CanvasMode.View, gui, Vector3.Zero), (canvas.Mode, canvas.Camera, canvas.Transform.Position));
    }

    [Fact]
    public void Layouts_are_kept_by_name()
    {
        var element = new SceneObject("element").Add<TransformLayoutElement>();
        element.SaveLayout("a");
        element.Transform.LocalPosition = new Vector3(1, 2, 3);
        element.Transform.LocalAngle = 30;
        element.SaveLayout("a");
        element.Transform.ResetLocal();
        element.RestoreLayout("b");
        Assert.Equal(Vector3.Zero, element.Transform.LocalPosition);
        element.RestoreLayout("a");
        Assert.Equal((new Vector3(1, 2, 3), 30f), (element.Transform.LocalPosition, element.Transform.LocalAngle));
    }

    [Fact]
    public void The_least_used_position_comes_next()
    {
        var manager = new SceneObject("places").Add<PositionManagerBehaviour>();
        Assert.Null(manager.GetLessUsedPosition());
        manager.positions = [new(), new() { numUsed = 1 }, new()];
        var (first, third) = (manager.GetLessUsedPosition(), manager.GetLessUsedPosition());
        Assert.Equal((manager.positions[0], manager.positions[2]), (first, third));
        manager.ReturnPosition(third!);
        manager.ReturnPosition(third!);
        Assert.Equal(0, third!.numUsed);
    }

    [Theory]
    [InlineData(2, 6)]
    [InlineData(-2, -6)]
    [InlineData(0, 0)]
    public void An_object_turns_once_in_its_time(float seconds, float afterOneStep)
    {
        var turning = new SceneObject("turning").Add<ConstantRotationBehaviour>();
        turning.rotationTime = seconds;
        turning.Transform.LocalAngle = 45;
        GameLoop.Run(3);
        Assert.Equal(afterOneStep, turning.Transform.LocalAngle, 3);
    }

    [Fact]
    public void An_object_follows_a_point_of_a_figure()
    {
        var figure = new SceneObject("figure").Add<ExoSkeletonData>();
        figure.attachPoints = [new AttachPointDef { name = "muzzle", matrix = Matrix3x2.CreateTranslation(5, 6) }];
        figure.Transform.Place(new Vector3(100, 0, 0));
        var flash = new SceneObject("flash").Add<ExoSkeletonAttachTransform>();
        (flash.referenceTransform, flash.data, flash.attachPointName) = (figure.Transform, figure, "muzzle");
        GameLoop.Run(1);
        Assert.Equal(new Vector3(105, 6, 0), flash.Transform.Position);
        flash.attachPointName = "no such point";
        GameLoop.Run(1);
        Assert.Equal(new Vector3(100, 0, 0), flash.Transform.Position);
    }
}
