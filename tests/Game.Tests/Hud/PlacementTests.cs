using Quellmarch.Engine.Drawing;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Places things on a screen of 960 × 640 units.</summary>
public sealed class PlacementTests : IDisposable
{
    private readonly Camera camera;

    public PlacementTests()
    {
        GameLoop.Reset();
        Screen.Resize(960, 640);
        camera = new SceneObject("GUICamera").Add<Camera>();
        camera.Size = 640;
    }

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData(HorizontalLocation.Right, VerticalLocation.Bottom, 1, 0, -10, 10, 420, -290)]
    [InlineData(HorizontalLocation.Left, VerticalLocation.Top, 0, 1, 10, -10, -420, 290)]
    [InlineData(HorizontalLocation.Middle, VerticalLocation.Middle, 0.5f, 0.5f, 2.5f, 3.5f, 2, 4)] // halves are rounded to the even neighbor
    public void A_thing_stays_at_its_place_of_the_screen(
        HorizontalLocation horizontal, VerticalLocation vertical, float anchorX, float anchorY, float offsetX, float offsetY, float x, float y)
    {
        var placed = new SceneObject("Thing", camera.Object).Add<ButtonLocateInsideBoundsScript>();
        placed.bounds = new Bounds(Vector3.Zero, new Vector3(100, 40, 0));
        (placed.horizontalLocation, placed.verticalLocation) = (horizontal, vertical);
        (placed.objectAnchor, placed.insideScreenOffset) = (new Vector2(anchorX, anchorY), new Vector3(offsetX, offsetY, 0));
        GameLoop.Run(1);
        Assert.Equal(new Vector3(x, y, 0), placed.Transform.LocalPosition);
        placed.insideScreenOffset = default;
        placed.UpdateConfigurationFromPosition();
        Assert.Equal(new Vector3(MathF.Round(offsetX), MathF.Round(offsetY), 0), placed.insideScreenOffset);
    }

    [Theory]
    [InlineData(0.5f, 1.5f)]
    [InlineData(0.8f, 1.25f)]
    [InlineData(2, 1)]
    public void A_mark_of_the_world_grows_when_the_player_zooms_out(float zoom, float scale)
    {
        var mark = new SceneObject("Mark").Add<KeepScaleCameraZoomIndependantScript>();
        (mark.worldCamera, camera.Zoom) = (camera, zoom);
        GameLoop.Run(2);
        Assert.Equal(scale, mark.Transform.LocalScale.X, 0.001f);
    }
}
