
namespace Quellmarch.Engine.Drawing;

/// <summary>Shows a mesh at its object's place, angle and scale.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>If null, the mesh has its own colors.</summary>
    public Texture? Texture { get; set; }

    public Mesh Mesh { get; set; } = new();

    public override Rect WorldBounds => Mesh.Bounds.Moved(Transform.ShownMatrix);

    protected internal override void Draw(DrawList list) => list.Triangles(Texture, Mesh.Vertices, Mesh.Triangles, Transform.ShownMatrix);
}
