using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Shows the walkable ground in its current state, including paths that have been opened or closed.</summary>
[Requires(typeof(MeshRenderer))]
internal sealed class NavMeshDebugUpdateScript : Component
{
    public NavMesh2dDebugColorsAsset colorsAsset = null!;

    private readonly List<Vector2> corners = [];
    private readonly List<int> areas = [];
    private int shownVersion = -1;

    protected override void OnFrame()
    {
        if (SceneGround.Current.Version != shownVersion) UpdateMesh();
    }

    private void UpdateMesh()
    {
        var (mesh, ground) = (Get<MeshRenderer>()!.Mesh, SceneGround.Current);
        shownVersion = ground.Version;
        corners.Clear();
        areas.Clear();
        ground.CollectTriangles(corners, areas);
        mesh.Clear();
        for (var triangle = 0; triangle < areas.Count; triangle++)
        {
            var color = (colorsAsset.colors[areas[triangle]] * colorsAsset.tintColor).Premultiplied();
            var last = 0;
            for (var i = 0; i < 3; i++) last = mesh.Add(corners[3 * triangle + i], Vector2.Zero, color);
            mesh.AddTriangle(last - 2, last - 1, last);
        }
    }
}
