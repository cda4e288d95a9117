using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Warm light over everything in an area, with beams from the upper left. It appears slowly when its object is switched on.</summary>
public sealed class EveningLight : Component
{
    private const float InFront = 9_000; // of everybody, but not of the haze at the edge of the ground

    private const float HighGlow = 0.2f, LowGlow = 0.06f, Beam = 0.15f; // how strong they are
    private const float Slant = 0.5f; // how far a beam leans to the right, as a part of the area's height

    private static readonly Color glow = Color.FromHex(0xff9a45), beam = Color.FromHex(0xffcf7a);

    // As parts of the area's width: where each beam begins at the upper edge, and how wide it is.
    private static readonly (float Start, float Width)[] beams = [(-0.2f, 0.09f), (0.02f, 0.16f), (0.3f, 0.06f), (0.48f, 0.13f), (0.75f, 0.08f)];

    /// <summary>In scene coordinates.</summary>
    public Rect area;

    public float seconds = 4;

    private MeshRenderer shown = null!;

    protected override void OnCreate()
    {
        shown = new SceneObject("Light", Object).Add<MeshRenderer>();
        shown.Transform.Place(Vector3.Zero);
        shown.Object.Add<LayerBehaviour>().SetLayer(Layer.LayerName.SkyObjects, InFront);
    }

    protected override void OnEnable() => Tween.Value(Object, 0, 1, seconds, Show);

    private void Show(float power)
    {
        var (high, low) = (glow with { A = HighGlow * power }, glow with { A = LowGlow * power });
        shown.Mesh.Clear();
        AddColumn(area.X, 0, high.Premultiplied(), low.Premultiplied(), joins: false);
        AddColumn(area.Right, 0, high.Premultiplied(), low.Premultiplied(), joins: true);
        var bright = (beam with { A = Beam * power }).Premultiplied() with { A = 0 }; // added to whatever is below
        foreach (var (start, width) in beams)
            for (var side = 0; side < 3; side++)
                AddColumn(area.X + (start + width * side / 2) * area.Width, Slant * area.Height, side == 1 ? bright : default, default, joins: side > 0);
    }

    /// <summary>Two corners, joined to the previous two by a surface.</summary>
    private void AddColumn(float x, float slant, Color32 high, Color32 low, bool joins)
    {
        var mesh = shown.Mesh;
        mesh.Add(new Vector2(x, area.Top), default, high);
        var last = mesh.Add(new Vector2(x + slant, area.Y), default, low);
        if (!joins) return;
        mesh.AddTriangle(last - 3, last - 2, last);
        mesh.AddTriangle(last - 3, last, last - 1);
    }
}
