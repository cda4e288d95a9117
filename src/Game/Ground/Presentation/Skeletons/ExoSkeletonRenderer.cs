using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Draws the pose of a cut-out figure: one textured quad for each placement, later ones in front.</summary>
public sealed class ExoSkeletonRenderer : Renderer
{
    private const float LeastVisible = 128; // of 255

    public ExoSkeletonData exoSkeletonData = null!;

    /// <summary>Draws only these parts, so that a unit can appear between them and the rest of the figure. Empty draws all of them.</summary>
    [NameOf("sprite")] public List<string> onlyParts = [];

    /// <summary>In the figure's local space. Everything below this height is hidden, as if it were in the ground.</summary>
    public float ground = float.NegativeInfinity;

    public override Rect WorldBounds
    {
        get
        {
            var place = Transform.ShownMatrix;
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            for (var i = 0; i < exoSkeletonData.renderOrder.Length; i++)
            {
                if (PartOf(i) is not { } part) continue;
                var matrix = exoSkeletonData.matrices[i] * place;
                foreach (var vertex in part.vertices)
                {
                    var corner = Vector2.Transform(vertex, matrix);
                    (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
                }
            }
            return low.X > high.X ? new Rect(place.M31, place.M32, 0, 0) : Rect.Between(low, high);
        }
    }

    /// <summary>Whether a part is visible at this point in the world. The corners of its picture don't count, because they are usually empty.</summary>
    public bool IsDrawnAt(Vector2 point)
    {
        if (!Visible || !Matrix3x2.Invert(Transform.ShownMatrix, out var back)) return false;
        var place = Vector2.Transform(point, back);
        if (place.Y < ground) return false;
        var data = exoSkeletonData;
        for (var i = 0; i < data.renderOrder.Length; i++)
        {
            if (PartOf(i) is not { } part || onlyParts.Count > 0 && !onlyParts.Contains(part.name)) continue;
            if ((data.alphas.Length > 0 ? data.alphas[i] : 1) * part.color.A < LeastVisible) continue;
            if (Matrix3x2.Invert(data.matrices[i], out var rest) && IsInPicture(part.vertices, Vector2.Transform(place, rest))) return true;
        }
        return false;
    }

    protected override void Draw(DrawList list)
    {
        var data = exoSkeletonData;
        if (data.parts.Count == 0 || data.asset is not { PartSprites: [{ Spritesheet.Texture: { } texture }, ..] }) return;
        var place = Transform.ShownMatrix;
        for (var i = 0; i < data.renderOrder.Length; i++)
        {
            if (PartOf(i) is not { } part || onlyParts.Count > 0 && !onlyParts.Contains(part.name)) continue;
            var matrix = data.matrices[i] * place;
            var v = part.vertices;
            var color = part.color;
            var alpha = (byte)((data.alphas.Length > 0 ? data.alphas[i] : 1) * color.A);
            var light = new Color(color.R / 255f, color.G / 255f, color.B / 255f, alpha / 255f).Premultiplied();
            if (IsCut(v, data.matrices[i])) DrawAboveGround(list, texture, part, data.matrices[i], place, light);
            else
                list.Quad(texture, Vector2.Transform(v[0], matrix), Vector2.Transform(v[1], matrix), Vector2.Transform(v[2], matrix),
                    Vector2.Transform(v[3], matrix), part.uvs[0], part.uvs[1], part.uvs[2], part.uvs[3], light);
        }
    }

    private static bool IsInPicture(Vector2[] corners, Vector2 place)
    {
        var (low, high) = (Vector2.Min(corners[0], corners[2]), Vector2.Max(corners[0], corners[2]));
        var share = (2 * place - low - high) / Vector2.Max(high - low, Vector2.One);
        return (share * share).LengthSquared() <= 1; // x⁴ + y⁴
    }

    private bool IsCut(Vector2[] corners, in Matrix3x2 matrix)
    {
        if (float.IsNegativeInfinity(ground)) return false;
        foreach (var corner in corners)
            if (Vector2.Transform(corner, matrix).Y < ground) return true;
        return false;
    }

    /// <summary>The line of the ground cuts off one or two corners of the quad, which leaves three to five.</summary>
    private void DrawAboveGround(DrawList list, Texture texture, Part part, in Matrix3x2 matrix, in Matrix3x2 place, Color32 light)
    {
        Span<Vector2> corners = stackalloc Vector2[6], points = stackalloc Vector2[6];
        var count = 0;
        for (var i = 0; i < 4; i++)
        {
            var next = (i + 1) % 4;
            Vector2 from = Vector2.Transform(part.vertices[i], matrix), to = Vector2.Transform(part.vertices[next], matrix);
            if (from.Y >= ground) (corners[count], points[count++]) = (Vector2.Transform(from, place), part.uvs[i]);
            if (from.Y >= ground == to.Y >= ground) continue;
            var way = (ground - from.Y) / (to.Y - from.Y);
            (corners[count], points[count++]) = (Vector2.Transform(Vector2.Lerp(from, to, way), place), Vector2.Lerp(part.uvs[i], part.uvs[next], way));
        }
        for (var i = 1; i + 1 < count; i += 2)
        {
            var last = Math.Min(i + 2, count - 1);
            list.Quad(texture, corners[0], corners[i], corners[i + 1], corners[last], points[0], points[i], points[i + 1], points[last], light);
        }
    }

    // A pose can refer to a part that the figure doesn't have; the import has reported it.
    private Part? PartOf(int placement)
    {
        var index = exoSkeletonData.renderOrder[placement];
        return (uint)index < (uint)exoSkeletonData.parts.Count ? exoSkeletonData.parts[index] : null;
    }
}
