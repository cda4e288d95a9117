using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Four keys move the view, and a slider zooms it.</summary>
internal sealed class CameraController : Component
{
    private const float Step = 10, LeastScale = 0.1f, MostScale = 10;
    private const float ScreenAtScaleOne = 320; // the height of the view at a scale of 1, in points

    /// <summary>Screen points for each unit of the world at a scale of 1.</summary>
    public float PixelsPerUnit = 32;

    private Camera camera = null!;
    private Vector3 camPos;
    private float scale;

    protected override void OnStart()
    {
        camera = Picture.MainCamera!;
        (camPos, scale) = (camera.Transform.Position, Screen.Height / ScreenAtScaleOne);
        var canvas = Widgets.Canvas("Scale");
        Widgets.Label(canvas, "Scale:", 20, 0, 0, 0, 0).Rect.Pin(Vector2.One, new Vector2(-250, -16), new Vector2(80, 36));
        var slider = Widgets.Slider(canvas, Tone.Blue, MostScale, scale, 0, 0, 220);
        slider.Get<RectTransform>()!.Pin(Vector2.One, new Vector2(-20, -22), new Vector2(220, 24));
        slider.Changed.Add(value => scale = Math.Max(value, LeastScale));

        var keys = TrialKeys.Of(this);
        keys.Held(Key.W, "up", () => Move(Vector2.UnitY));
        keys.Held(Key.S, "down", () => Move(-Vector2.UnitY));
        keys.Held(Key.A, "left", () => Move(-Vector2.UnitX));
        keys.Held(Key.D, "right", () => Move(Vector2.UnitX));
    }

    protected override void OnLateFrame()
    {
        camera.Size = Screen.Height / PixelsPerUnit / scale;
        camera.Transform.Position = camPos;
    }

    private void Move(Vector2 way) => camPos += (way * Step / PixelsPerUnit).ToVector3();
}
