using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Draws the pose of a cut-out figure: one textured quad for each placement, later ones in front.</summary>
public sealed class ExoSkeletonRenderer : Renderer
{
    public ExoSkeletonData exoSkeletonData = null!;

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

    protected override void Draw(DrawList list)
    {
        var data = exoSkeletonData;
        if (data.parts.Count == 0 || data.asset is not { PartSprites: [{ Spritesheet.Texture: { } texture }, ..] }) return;
        var place = Transform.ShownMatrix;
        for (var i = 0; i < data.renderOrder.Length; i++)
        {
            if (PartOf(i) is not { } part) continue;
            var matrix = data.matrices[i] * place;
            var v = part.vertices;
            var color = part.color;
            var alpha = (byte)((data.alphas.Length > 0 ? data.alphas[i] : 1) * color.A);
            var light = new Color(color.R / 255f, color.G / 255f, color.B / 255f, alpha / 255f).Premultiplied();
            list.Quad(texture, Vector2.Transform(v[0], matrix), Vector2.Transform(v[1], matrix), Vector2.Transform(v[2], matrix),
                Vector2.Transform(v[3], matrix), part.uvs[0], part.uvs[1], part.uvs[2], part.uvs[3], light);
        }
    }

    // A pose can name a part that the figure lacks; the import told of it.
    private Part? PartOf(int placement)
    {
        var index = exoSkeletonData.renderOrder[placement];
        return (uint)index < (uint)exoSkeletonData.parts.Count ? exoSkeletonData.parts[index] : null;
    }
}
