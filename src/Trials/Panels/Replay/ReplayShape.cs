using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>
/// A line, trail, text or skeleton as it was drawn: triangles with one texture. Their corners follow each other in the frame's list.
/// </summary>
internal readonly record struct ReplayShape(Texture Texture, Material? Material, float Depth, int Layer, int First, int Count)
{
    public void CopyToMesh(MeshRenderer shown, ReplayEntries<Vertex> corners)
    {
        shown.Transform.LocalPosition = new Vector3(0, 0, Depth);
        (shown.Texture, shown.Material, shown.Object.Layer) = (Texture, Material, Layer);
        shown.Mesh.Clear();
        for (var i = 0; i < Count; i++)
        {
            ref readonly var corner = ref corners[First + i];
            shown.Mesh.Add(corner.Place, corner.Uv, corner.Color);
            if (i % 3 == 2) shown.Mesh.AddTriangle(i - 2, i - 1, i);
        }
    }
}
