using System.Globalization;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Shows how long the last scene change took. It disappears after some seconds.</summary>
internal sealed class DebugLoadingSceneTimeViewScript : Component
{
    private readonly Accumulator ttl = new() { total = 5 };

    public static void Show(Canvas canvas)
    {
        var text = Widgets.Label(canvas, "", 16, 0, 0, 0, 0);
        text.TakesPointer = false;
        text.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 8), new Vector2(400, 24));
        var seconds = (LoadingSceneScript.LAST_SCENE_LOADING_END_TIME - LoadingSceneScript.LAST_SCENE_LOADING_START_TIME) / (double)TimeSpan.TicksPerSecond;
        text.Text = string.Create(CultureInfo.InvariantCulture, $"Load scene time: {seconds:0.00}s");
        text.Object.Add<DebugLoadingSceneTimeViewScript>();
    }

    protected override void OnFrame()
    {
        ttl.Increase(Time.Delta);
        if (ttl.IsFull()) Object.Destroy();
    }
}
