using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Shows how many sparks are idle, in use and created in total.</summary>
internal sealed class PoolsPanel : Component
{
    private static readonly Vector2 upperLeft = new(0, 1);

    private Label counts = null!;
    private (int Idle, int Made) shown = (-1, -1);

    public static void Build()
    {
        var canvas = Widgets.Canvas("Canvas");
        var panel = Widgets.Panel(canvas, "Pool of sparks", 0, 0, 330, 300);
        panel.Rect.Pin(upperLeft, new Vector2(16, -16), new Vector2(330, 300));
        var counts = Widgets.Paragraph(panel, "", 20, 0, 34, 270, 90);

        var pooling = Widgets.Button(panel, "Pooling is on", Tone.Green, 0, -46, 270, 50);
        pooling.Clicked.Add(() =>
        {
            PoolManager.poolingEnabled = !PoolManager.poolingEnabled;
            pooling.GetInChildren<Label>()!.Text = PoolManager.poolingEnabled ? "Pooling is on" : "Pooling is off";
        });
        Widgets.Button(panel, "Load the scene again", Tone.Blue, 0, -106, 270, 50).Clicked.Add(() => Scenes.Load(PoolsScene.Name));
        panel.Object.Add<PoolsPanel>().counts = counts;

        var hint = Widgets.Label(canvas, "Click anywhere", 24, 0, 0, 400, 40);
        hint.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 24), new Vector2(400, 40));
    }

    protected override void OnLateFrame()
    {
        var idle = 0;
        foreach (var pool in PoolManager.GetAllPools()) idle += ((GameObjectPool)pool).PooledObjectsCount();
        if (shown == (idle, Spark.Made)) return;
        shown = (idle, Spark.Made);
        counts.Text = $"Idle: {idle}\nTaken: {Spark.Made - idle}\nMade: {Spark.Made}";
    }
}
