using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Lists the pools with a limit as soon as there are any, and lets a tester change the limits.</summary>
public sealed class ReusablePoolsControllerBehaviour : Component
{
    private const int Step = 5, Width = 600, Height = 400, RowHeight = 48;

    private readonly List<ReusablePool> reusablePools = [];
    private Canvas? canvas;

    public void LoadPools()
    {
        if (reusablePools.Count == 0) reusablePools.AddRange(PoolManager.GetAllPools().OfType<ReusablePool>());
    }

    protected override void OnFrame()
    {
        if (canvas != null) return;
        LoadPools();
        if (reusablePools.Count > 0) BuildPanel();
    }

    protected override void OnDestroy()
    {
        if (canvas != null) canvas.Object.Destroy();
    }

    private void BuildPanel()
    {
        canvas = Widgets.Canvas("Reusable pools");
        var panel = Widgets.Panel(canvas, "Particles", 0, 0, Width, Height);
        var y = Height / 2f - 84;
        foreach (var pool in reusablePools)
        {
            AddRow(panel, pool, y);
            y -= RowHeight;
        }
        Widgets.Button(panel, "Close", Tone.Red, 0, 40 - Height / 2f, 160, 42).Clicked.Add(Object.Destroy);
    }

    private static void AddRow(Image panel, ReusablePool pool, float y)
    {
        Widgets.Label(panel, pool.GetObjectPrototypeName(), 18, -190, y, 190, 30);
        var state = Widgets.Button(panel, "", Tone.Blue, -10, y, 130, 40);
        var less = Widgets.Button(panel, "-", Tone.Gold, 240, y, 50, 40);
        var cap = Widgets.Label(panel, "", 18, 180, y, 60, 30);
        var more = Widgets.Button(panel, "+", Tone.Gold, 120, y, 50, 40);

        void Show()
        {
            state.GetInChildren<Label>()!.Text = pool.IsEnabled() ? "Enabled" : "Disabled";
            cap.Text = $"{pool.GetMaxObjectsCount()}";
        }
        void Change(int by)
        {
            pool.SetMaxObjects(pool.GetMaxObjectsCount() + by);
            // A limit of 0 switches a pool off, and any other limit switches it on again.
            if (by > 0 ? pool.GetMaxObjectsCount() > 0 : pool.GetMaxObjectsCount() == 0) pool.SetEnabled(by > 0);
            Show();
        }
        state.Clicked.Add(() =>
        {
            pool.SetEnabled(!pool.IsEnabled());
            Show();
        });
        more.Clicked.Add(() => Change(Step));
        less.Clicked.Add(() => Change(-Step));
        Show();
    }
}
