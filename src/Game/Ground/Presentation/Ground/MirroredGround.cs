using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>
/// Continues the ground beyond its upper and lower edge, as a mirror image that soon gets dark. Anybody who comes from there is behind a second
/// image, and appears gradually.
/// </summary>
public sealed class MirroredGround : Component
{
    private const float InFront = 10_000; // of all who fly

    // From the edge outward: the part of the way, the brightness of the ground there, and how much of whoever is there is hidden.
    private static readonly (float Way, float Brightness, float Cover)[] rows = [(0, 1, 0), (0.2f, 0.45f, 1), (0.5f, 0.18f, 1), (1, 0.05f, 1)];

    public void Show(GroundPicture ground, float reach)
    {
        var bounds = ground.GetWorldBounds();
        foreach (var tile in ground.Tiles)
        {
            var area = tile.WorldBounds;
            var part = Math.Min(reach / area.Height, 1);
            if (area.Top >= bounds.Max.Y) Add(tile, new Vector2(area.X, area.Top), new Vector2(area.Width, reach), 0, part);
            if (area.Y <= bounds.Min.Y) Add(tile, new Vector2(area.X, area.Y), new Vector2(area.Width, -reach), 1, 1 - part);
        }
    }

    /// <param name="corner">The left end of the ground's edge.</param>
    /// <param name="size">Its height is negative below the ground.</param>
    private void Add(MeshRenderer tile, Vector2 corner, Vector2 size, float atEdge, float atEnd)
    {
        var behind = Create(tile, corner);
        behind.Transform.Place(new Vector3(corner, tile.Transform.Depth));
        AddRows(behind.Mesh, size, atEdge, atEnd, covers: false);

        var inFront = Create(tile, corner);
        inFront.Object.Add<LayerBehaviour>().SetLayer(Layer.LayerName.SkyObjects, InFront);
        AddRows(inFront.Mesh, size, atEdge, atEnd, covers: true);
    }

    private MeshRenderer Create(MeshRenderer tile, Vector2 corner)
    {
        var image = new SceneObject(tile.Object.Name, Object).Add<MeshRenderer>();
        image.Texture = tile.Texture;
        image.Transform.SetPosition2(corner);
        return image;
    }

    private static void AddRows(Mesh mesh, Vector2 size, float atEdge, float atEnd, bool covers)
    {
        var last = -1;
        foreach (var (way, brightness, cover) in rows)
        {
            var (y, v) = (size.Y * way, atEdge + (atEnd - atEdge) * way);
            var color = new Color(brightness, brightness, brightness, covers ? cover : 1).Premultiplied();
            var left = mesh.Add(new Vector2(0, y), new Vector2(0, v), color);
            var right = mesh.Add(new Vector2(size.X, y), new Vector2(1, v), color);
            if (last >= 0)
            {
                mesh.AddTriangle(last - 1, last, right);
                mesh.AddTriangle(last - 1, right, left);
            }
            last = right;
        }
    }
}
