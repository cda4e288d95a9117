using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>
/// Lets the ground dissolve at its upper and lower edge into a haze of its own colors, which fades into the dark. Anybody who comes from there
/// appears gradually.
/// </summary>
public sealed class GroundHaze : Component
{
    private const float InFront = 10_000; // of all who fly

    // Outside a picture, the graphics card repeats its outermost row. The faster the coordinates change, the smaller the copy of the picture that
    // it takes, so this many pictures in each world unit blur the row.
    private const float Blur = 0.07f;

    // From the ground outward: the distance from its edge in world units, the brightness and the density.
    private static readonly (float Distance, float Brightness, float Density)[] rows =
        [(-60, 1, 0), (-30, 0.95f, 0.35f), (0, 0.85f, 1), (70, 0.5f, 1), (140, 0.2f, 1), (210, 0.05f, 1)];

    private const float Overlap = 160; // of two tiles of the picture, in world units, so that nobody sees where one ends

    public void Show(GroundPicture ground)
    {
        var bounds = ground.GetWorldBounds();
        foreach (var tile in ground.Tiles)
        {
            var area = tile.WorldBounds;
            var isLast = area.Right >= bounds.Max.X;
            if (area.Top >= bounds.Max.Y) Add(tile, area.Top, 1, isLast);
            if (area.Y <= bounds.Min.Y) Add(tile, area.Y, -1, isLast);
        }
    }

    /// <param name="outward">1 at the upper edge, -1 at the lower one.</param>
    private void Add(MeshRenderer tile, float edge, int outward, bool isLast)
    {
        var haze = new SceneObject(tile.Object.Name, Object).Add<MeshRenderer>();
        haze.Texture = tile.Texture;
        haze.Transform.SetPosition2(new Vector2(tile.WorldBounds.X, edge));
        haze.Object.Add<LayerBehaviour>().SetLayer(Layer.LayerName.SkyObjects, InFront);

        var width = tile.WorldBounds.Width;
        AddColumn(haze.Mesh, 0, 0, outward, 1);
        AddColumn(haze.Mesh, width, 1, outward, 1);
        if (!isLast) AddColumn(haze.Mesh, width + Overlap, 1, outward, 0); // the next tile is behind it
    }

    private static void AddColumn(Mesh mesh, float x, float u, int outward, float density)
    {
        var first = mesh.Vertices.Length;
        foreach (var row in rows)
        {
            var beyond = (row.Distance - rows[0].Distance) * Blur;
            var color = new Color(row.Brightness, row.Brightness, row.Brightness, row.Density * density).Premultiplied();
            mesh.Add(new Vector2(x, row.Distance * outward), new Vector2(u, outward > 0 ? -beyond : 1 + beyond), color);
        }
        if (first == 0) return;
        for (var right = first + 1; right < first + rows.Length; right++)
        {
            var left = right - rows.Length;
            mesh.AddTriangle(left - 1, right - 1, right);
            mesh.AddTriangle(left - 1, right, left);
        }
    }
}
