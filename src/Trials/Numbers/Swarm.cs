using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Hundreds of insects in a quad tree. Those within the range around the mouse light up. Space stops them, and the wheel changes the range.
/// </summary>
internal sealed class Swarm : Component
{
    private const float WheelStep = 15;

    public int count = 300;
    public Rect area;

    [NameOf("clip")] public string clipName = "";
    [NameOf("sprite")] public string markName = "";
    [NameOf("sprite")] public string rangeName = "";
    public Range reach = new(40, 300);

    private readonly List<Drifter> drifters = [], lit = [];
    private QuadTree<Drifter> tree = null!;
    private TreeCells cells = null!;
    private Sprite ring = null!;
    private Label counts = null!;
    private float range = 130;

    protected override void OnStart()
    {
        // Objects that touch the edge of the tree are never found, so the tree is slightly larger than the area where they move.
        tree = new QuadTree<Drifter>(drifter => drifter.Box, new Bounds(new Vector3(area.Center, 0), new Vector3(area.Size + new Vector2(40), 1)));
        var clip = SpriteCache.Instance.GetAnimation(clipName);
        var mark = SpriteCache.Instance.GetSprite(markName);
        for (var i = 0; i < count; i++)
        {
            var drifter = new Drifter(Object, clip, mark, new Vector2(Rng.Range(area.X, area.Right), Rng.Range(area.Y, area.Top)));
            drifters.Add(drifter);
            tree.Add(drifter);
        }

        cells = new SceneObject("Cells").Add<TreeCells>();
        cells.area = area;
        cells.Transform.Position = new Vector3(0, 0, 3000);
        ring = new SceneObject("Range").Add<Sprite>();
        ring.Handle = SpriteCache.Instance.GetSprite(rangeName);
        AddPanel();
    }

    protected override void OnPhysicsStep()
    {
        foreach (var drifter in drifters)
        {
            drifter.Step(area);
            tree.UpdateBounds(drifter);
        }
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Space)) GamePause.Instance.TogglePause();
        range = Math.Clamp(range + Input.Wheel * WheelStep, reach.minRange, reach.maxRange);
    }

    protected override void OnLateFrame()
    {
        var mouse = Picture.MainCamera!.ScreenToWorld(Input.Pointer);
        ring.Transform.Place(new Vector3(mouse, 2900));
        ring.Scale = new Vector3(1, Utils.RANGE_MULTIPLIER, 1) * (range * Utils.RANGE_TO_RANGE_INDICATOR_SCALE);

        foreach (var drifter in lit) drifter.IsLit = false;
        lit.Clear();
        var candidates = 0;
        foreach (var drifter in tree.Enumerator(Utils.BoundsFromRange(mouse, range)))
        {
            candidates++;
            if (Utils.IsInRange(mouse, drifter.Place, range)) lit.Add(drifter);
        }
        foreach (var drifter in lit) drifter.IsLit = true;

        cells.cells.Clear();
        tree.GetCells(cells.cells);
        counts.Text = $"{count} insects in {cells.cells.Count} cells\n{candidates} looked at\n{lit.Count} in range";
    }

    protected override void OnDestroy() => GamePause.Instance.Resume();

    private void AddPanel()
    {
        var canvas = Widgets.Canvas("Canvas");
        var panel = Widgets.Panel(canvas, "Quad tree", 0, 0, 270, 152);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(16, -16), new Vector2(270, 152));
        counts = Widgets.Paragraph(panel, "", 18, 0, -22, 230, 76);
        var hint = Widgets.Label(canvas, "Space stops them. The wheel changes the range.", 20, 0, 0, 600, 36);
        hint.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 16), new Vector2(600, 36));
    }
}
