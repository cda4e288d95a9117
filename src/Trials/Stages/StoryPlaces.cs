using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>The outlines and names of a stage's areas and regions, drawn on the ground.</summary>
internal sealed class StoryPlaces : IDisposable
{
    private static readonly Color watched = Color.FromHex(0x5f8cff), unwatched = Color.FromHex(0x808080);

    private readonly Canvas canvas;
    private readonly bool linesBefore = DebugLines.Shown;
    private readonly List<(Component Place, Label Name)> names = [];
    private readonly List<Region> regions = [];
    private readonly List<AreaTrigger> areas = [];

    public StoryPlaces(Canvas canvas)
    {
        this.canvas = canvas;
        DebugLines.Shown = true;
        SceneObject.FindAll(regions);
        SceneObject.FindAll(areas);
        areas.RemoveAll(static area => area.Area == null);
        foreach (var region in regions) AddName(region);
        foreach (var area in areas) AddName(area.Area!);
    }

    public void Dispose() => DebugLines.Shown = linesBefore;

    public void Draw()
    {
        foreach (var region in regions)
            if (region != null) DebugLines.Ellipse(PlaceOf(region), new Vector2(region.range, region.range * Utils.RANGE_MULTIPLIER), Color.White);
        foreach (var area in areas)
            if (area != null && area.Area != null) Draw(area.Area, area.IsActiveAndEnabled ? watched : unwatched);

        var camera = UniqueGameObjects.GetWorldCamera();
        if (camera == null) return;
        var scale = canvas.Rect.Size / new Vector2(Screen.Width, Screen.Height);
        foreach (var (place, name) in names)
            if (place != null) name.Rect.AnchoredPosition = camera.WorldToScreen(PlaceOf(place)) * scale;
    }

    private static Vector2 PlaceOf(Component component) => component.Transform.Position.ToVector2();

    private static void Draw(PolygonCollider area, Color color)
    {
        var matrix = area.Transform.Matrix;
        for (var i = 0; i < area.Points.Count; i++)
            DebugLines.Line(Vector2.Transform(area.Points[i], matrix), Vector2.Transform(area.Points[(i + 1) % area.Points.Count], matrix), color);
    }

    private void AddName(Component place)
    {
        var name = Widgets.Label(canvas, place.Object.Name, 16, 0, 0, 200, 24);
        (name.Rect.AnchorMin, name.Rect.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        name.TakesPointer = false;
        names.Add((place, name));
    }
}
