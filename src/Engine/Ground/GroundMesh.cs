using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// The triangles in which all ground searches take place. They cover a whole rectangle, holes included, so that a search can get
/// from any triangle to any other. <see cref="Area"/> says what kind of ground each one is.
/// </summary>
internal sealed class GroundMesh
{
    private const int CellsAcross = 32;

    private readonly Triangulation triangulation = new();
    private readonly RegionFill regions = new();
    private readonly List<int> corners = [];
    private readonly int[] cells = new int[CellsAcross * CellsAcross];
    private Vector2 cellsPerUnit;

    /// <summary>The corners in game coordinates, and the same seen from above (with the slant removed from y).</summary>
    public Vector2[] Points = [], Flat = [];
    /// <summary>Three for each triangle, counterclockwise; see <see cref="Triangulation"/>.</summary>
    public int[] Corner = [];
    /// <summary>The triangle beyond each edge, or -1.</summary>
    public int[] Neighbor = [];
    /// <summary>The kind of ground in each triangle: one bit of <see cref="AreaMask"/>.</summary>
    public int[] Area = [];
    public int TriangleCount;
    /// <summary>The rectangle that the triangles cover.</summary>
    public Vector2 Low, High;

    public void Build(List<GroundShape> shapes)
    {
        Vector2 low = Vector2.Zero, high = Vector2.Zero;
        var any = false;
        foreach (var shape in shapes)
        {
            if (!shape.Enabled || shape.Outline.Count < 3) continue;
            low = any ? Vector2.Min(low, shape.Low) : shape.Low;
            high = any ? Vector2.Max(high, shape.High) : shape.High;
            any = true;
        }
        Low = Vector2.Round(low) - new Vector2(16);
        High = Vector2.Round(high) + new Vector2(16);
        triangulation.Reset(Step(Low.X), Step(Low.Y), Step(High.X), Step(High.Y));
        foreach (var shape in shapes)
        {
            if (shape.Enabled && shape.Outline.Count >= 3)
                Draw(shape.Outline);
        }
        TakeTriangles();
        regions.Fill(this, triangulation, shapes);
        FillCells();
    }

    /// <summary>The triangle that contains the point. A point outside the rectangle gets one at the edge.</summary>
    public int Locate(Vector2 point)
    {
        var cell = Vector2.Clamp((point - Low) * cellsPerUnit, Vector2.Zero, new Vector2(CellsAcross - 1));
        return Walk(cells[(int)cell.Y * CellsAcross + (int)cell.X], point);
    }

    /// <summary>Twice the area of the triangle a, b, point. Positive when the point is to the left of the way from a to b.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static double Side(Vector2 a, Vector2 b, Vector2 point) =>
        ((double)b.X - a.X) * ((double)point.Y - a.Y) - ((double)b.Y - a.Y) * ((double)point.X - a.X);

    public Vector2 Center(int triangle) =>
        (Points[Corner[3 * triangle]] + Points[Corner[3 * triangle + 1]] + Points[Corner[3 * triangle + 2]]) / 3;

    private int Walk(int triangle, Vector2 point)
    {
        // Starting with a different edge each time usually keeps the walk from going in circles.
        for (var steps = 0; steps < TriangleCount; steps++)
        {
            var next = NextToward(triangle, point, steps % 3);
            if (next < 0) return triangle;
            triangle = next;
        }
        for (var any = 0; any < TriangleCount; any++)
        {
            if (NextToward(any, point, 0) < 0) return any;
        }
        return triangle;
    }

    /// <summary>The neighbor on whose side the point is, or -1 when the point is in this triangle.</summary>
    private int NextToward(int triangle, Vector2 point, int first)
    {
        for (var i = 0; i < 3; i++)
        {
            var edge = 3 * triangle + (i + first) % 3;
            if (Neighbor[edge] >= 0 && Side(Points[Corner[edge]], Points[Corner[Triangulation.Next(edge)]], point) < 0) return Neighbor[edge];
        }
        return -1;
    }

    private static int Step(float coordinate) => (int)MathF.Round(coordinate * Triangulation.StepsPerUnit);

    private void Draw(List<Vector2> outline)
    {
        corners.Clear();
        foreach (var point in outline)
            corners.Add(triangulation.Insert(Step(point.X), Step(point.Y)));
        for (int i = 0, last = corners.Count - 1; i < corners.Count; last = i++)
            triangulation.FixLine(corners[last], corners[i]);
    }

    private void TakeTriangles()
    {
        TriangleCount = triangulation.TriangleCount;
        if (Points.Length < triangulation.PointCount)
        {
            Points = new Vector2[triangulation.X.Length];
            Flat = new Vector2[triangulation.X.Length];
        }
        if (Neighbor.Length < triangulation.EdgeCount)
        {
            Neighbor = new int[triangulation.Corner.Length];
            Area = new int[triangulation.Corner.Length / 3];
        }
        Corner = triangulation.Corner;
        for (var i = 0; i < triangulation.PointCount; i++)
        {
            Points[i] = new Vector2(triangulation.X[i], triangulation.Y[i]) / Triangulation.StepsPerUnit;
            Flat[i] = Points[i] * GroundScale.Flatten;
        }
        for (var edge = 0; edge < triangulation.EdgeCount; edge++)
            Neighbor[edge] = triangulation.Twin[edge] < 0 ? -1 : triangulation.Twin[edge] / 3;
    }

    private void FillCells()
    {
        cellsPerUnit = new Vector2(CellsAcross) / (High - Low);
        var triangle = 0;
        for (var y = 0; y < CellsAcross; y++)
        {
            for (var i = 0; i < CellsAcross; i++)
            {
                // Back and forth, so that each walk starts next to the last one.
                var x = y % 2 == 0 ? i : CellsAcross - 1 - i;
                triangle = Walk(triangle, Low + new Vector2(x + 0.5f, y + 0.5f) / cellsPerUnit);
                cells[y * CellsAcross + x] = triangle;
            }
        }
    }
}
