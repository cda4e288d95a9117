/*
 * Flood-fills the mesh across shared edges, so that asking whether two triangles are connected
 * comes down to comparing two numbers. Update must run after a rebuild of the mesh and before Of;
 * it does the work once per version. Triangles outside the mask keep 0, so two zeros don't mean a
 * connection.
 */
namespace Quellmarch.Engine.Ground;

/// <summary>Numbers the connected pieces of ground for one area mask. Only places with the same number can reach each other.</summary>
internal sealed class Islands(GroundMesh mesh, int mask)
{
    private readonly List<int> open = [];
    private int[] number = [];
    private int version = -1;

    public int Mask => mask;

    public int Of(int triangle) => number[triangle];

    public void Update(int version)
    {
        if (this.version == version) return;
        this.version = version;
        if (number.Length < mesh.TriangleCount)
            number = new int[mesh.Area.Length];
        Array.Clear(number, 0, mesh.TriangleCount);
        var count = 0;
        for (var start = 0; start < mesh.TriangleCount; start++)
        {
            if (number[start] == 0 && (mesh.Area[start] & mask) != 0)
                Number(start, ++count);
        }
    }

    private void Number(int start, int number)
    {
        open.Clear();
        open.Add(start);
        this.number[start] = number;
        for (var i = 0; i < open.Count; i++)
        {
            var first = 3 * open[i];
            for (var edge = first; edge < first + 3; edge++)
            {
                var next = mesh.Neighbor[edge];
                if (next < 0 || this.number[next] != 0 || (mesh.Area[next] & mask) == 0) continue;
                // Numbered when listed, not when visited, so that no triangle enters the growing
                // list twice.
                this.number[next] = number;
                open.Add(next);
            }
        }
    }
}
