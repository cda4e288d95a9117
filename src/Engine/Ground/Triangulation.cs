using System.Runtime.CompilerServices;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// Covers a rectangle with triangles that have the given points as corners and the given lines as edges.
/// Coordinates are whole steps, so that every test of a point's side is exact and touching outlines can't confuse it.
/// </summary>
/// <remarks>
/// Triangle t owns the edges 3t, 3t+1 and 3t+2, counterclockwise. <see cref="Corner"/> is where an edge begins.
/// <see cref="Twin"/> is the same edge as the neighbor sees it, or -1 at the rim of the rectangle.
/// We wrote our own because kinds of ground must share their edges. A polygon library that triangulates one area
/// at a time can't promise that.
/// </remarks>
internal sealed partial class Triangulation
{
    public const int StepsPerUnit = 32;
    /// <summary>Coordinates beyond this would not fit the exact tests.</summary>
    public const int Limit = 1 << 25;

    public int[] X = new int[256], Y = new int[256];
    public int[] Corner = new int[1536], Twin = new int[1536];
    public bool[] Fixed = new bool[1536];
    public int PointCount, EdgeCount;
    public int TriangleCount => EdgeCount / 3;

    private int[] edgeAt = new int[256];
    private readonly Stack<int> suspects = new();
    private int last;

    public void Reset(int left, int bottom, int right, int top)
    {
        PointCount = EdgeCount = last = 0;
        AddPoint(left, bottom);
        AddPoint(right, bottom);
        AddPoint(right, top);
        AddPoint(left, top);
        var lower = AddTriangle();
        var upper = AddTriangle();
        SetTriangle(lower, 0, 1, 2);
        SetTriangle(upper, 0, 2, 3);
        Link(lower, -1);
        Link(lower + 1, -1);
        Link(lower + 2, upper);
        Link(upper + 1, -1);
        Link(upper + 2, -1);
    }

    /// <summary>Makes the place a corner and returns its number. An existing corner keeps its number.</summary>
    public int Insert(int x, int y)
    {
        var t = Locate(x, y) * 3;
        for (var i = 0; i < 3; i++)
        {
            if (X[Corner[t + i]] == x && Y[Corner[t + i]] == y) return Corner[t + i];
        }
        var point = AddPoint(x, y);
        for (var i = 0; i < 3; i++)
        {
            if (Side(Corner[t + i], Corner[Next(t + i)], x, y) == 0)
            {
                SplitEdge(t + i, point);
                SettleSuspects();
                return point;
            }
        }
        SplitTriangle(t, point);
        SettleSuspects();
        return point;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Next(int edge) => edge % 3 == 2 ? edge - 2 : edge + 1;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Previous(int edge) => edge % 3 == 0 ? edge + 2 : edge - 1;

    /// <summary>Positive when the place is to the left of the line from a to b, 0 when it is on it.</summary>
    private long Side(int a, int b, int x, int y) =>
        ((long)X[b] - X[a]) * ((long)y - Y[a]) - ((long)Y[b] - Y[a]) * ((long)x - X[a]);

    private long Side(int a, int b, int point) => Side(a, b, X[point], Y[point]);

    /// <summary>The triangle that contains the place, found by walking there from the last one.</summary>
    private int Locate(int x, int y)
    {
        // Starting with a different edge each time usually keeps the walk from going in circles.
        for (var steps = 0; steps < TriangleCount; steps++)
        {
            var next = NextToward(last, x, y, steps % 3);
            if (next < 0) return last;
            last = next;
        }
        for (last = 0; last < TriangleCount - 1; last++)
        {
            if (NextToward(last, x, y, 0) < 0) break;
        }
        return last;
    }

    /// <summary>The neighbor on whose side the place is, or -1 when the place is in this triangle.</summary>
    private int NextToward(int triangle, int x, int y, int first)
    {
        for (var i = 0; i < 3; i++)
        {
            var edge = 3 * triangle + (i + first) % 3;
            if (Twin[edge] >= 0 && Side(Corner[edge], Corner[Next(edge)], x, y) < 0) return Twin[edge] / 3;
        }
        return -1;
    }

    private void SplitTriangle(int t, int point)
    {
        int a = Corner[t], b = Corner[t + 1], c = Corner[t + 2];
        int twinB = Twin[t + 1], twinC = Twin[t + 2];
        bool fixedB = Fixed[t + 1], fixedC = Fixed[t + 2];
        int u = AddTriangle(), v = AddTriangle();
        SetTriangle(t, a, b, point);
        SetTriangle(u, b, c, point);
        SetTriangle(v, c, a, point);
        Link(u, twinB, fixedB);
        Link(v, twinC, fixedC);
        Link(t + 1, u + 2);
        Link(u + 1, v + 2);
        Link(v + 1, t + 2);
        suspects.Push(t);
        suspects.Push(u);
        suspects.Push(v);
    }

    private void SplitEdge(int edge, int point)
    {
        var twin = Twin[edge];
        var wasFixed = Fixed[edge];
        int t = edge / 3 * 3, u = twin / 3 * 3;
        int a = Corner[edge], b = Corner[twin], c = Corner[Previous(edge)], d = Corner[Previous(twin)];
        int twinBc = Twin[Next(edge)], twinCa = Twin[Previous(edge)], twinAd = Twin[Next(twin)], twinDb = Twin[Previous(twin)];
        bool fixedBc = Fixed[Next(edge)], fixedCa = Fixed[Previous(edge)], fixedAd = Fixed[Next(twin)], fixedDb = Fixed[Previous(twin)];
        int v = AddTriangle(), w = AddTriangle();
        SetTriangle(t, c, a, point);
        SetTriangle(v, b, c, point);
        SetTriangle(u, a, d, point);
        SetTriangle(w, d, b, point);
        Link(t, twinCa, fixedCa);
        Link(v, twinBc, fixedBc);
        Link(u, twinAd, fixedAd);
        Link(w, twinDb, fixedDb);
        Link(t + 1, u + 2, wasFixed);
        Link(w + 1, v + 2, wasFixed);
        Link(v + 1, t + 2);
        Link(u + 1, w + 2);
        suspects.Push(t);
        suspects.Push(u);
        suspects.Push(v);
        suspects.Push(w);
    }

    /// <summary>Swaps edges until no triangle near the changed ones is needlessly thin.</summary>
    private void SettleSuspects()
    {
        while (suspects.TryPop(out var edge))
        {
            var twin = Twin[edge];
            if (twin < 0 || Fixed[edge] || !IsNeedlesslyThin(edge, twin)) continue;
            Swap(edge);
            int t = edge / 3 * 3, u = twin / 3 * 3;
            suspects.Push(t);
            suspects.Push(u);
            suspects.Push(t + 2);
            suspects.Push(u + 1);
        }
    }

    /// <summary>Whether the corner beyond the edge is inside the circle around this triangle.</summary>
    private bool IsNeedlesslyThin(int edge, int twin)
    {
        int a = Corner[edge], b = Corner[twin], c = Corner[Previous(edge)], d = Corner[Previous(twin)];
        double ax = X[a] - X[d], ay = Y[a] - Y[d], bx = X[b] - X[d], by = Y[b] - Y[d], cx = X[c] - X[d], cy = Y[c] - Y[d];
        double aa = ax * ax + ay * ay, bb = bx * bx + by * by, cc = cx * cx + cy * cy;
        var inside = aa * (bx * cy - by * cx) + bb * (cx * ay - cy * ax) + cc * (ax * by - ay * bx);
        // Four corners on one circle are fine either way. Swapping them back and forth would never end.
        return inside > 1e-12 * (aa + bb + cc) * (aa + bb + cc);
    }

    /// <summary>Replaces the edge with the other diagonal of its two triangles. It is then edge +1 of one and +2 of the other.</summary>
    private void Swap(int edge)
    {
        var twin = Twin[edge];
        int t = edge / 3 * 3, u = twin / 3 * 3;
        int a = Corner[edge], b = Corner[twin], c = Corner[Previous(edge)], d = Corner[Previous(twin)];
        int twinBc = Twin[Next(edge)], twinCa = Twin[Previous(edge)], twinAd = Twin[Next(twin)], twinDb = Twin[Previous(twin)];
        bool fixedBc = Fixed[Next(edge)], fixedCa = Fixed[Previous(edge)], fixedAd = Fixed[Next(twin)], fixedDb = Fixed[Previous(twin)];
        SetTriangle(t, a, d, c);
        SetTriangle(u, d, b, c);
        Link(t, twinAd, fixedAd);
        Link(t + 2, twinCa, fixedCa);
        Link(u, twinDb, fixedDb);
        Link(u + 1, twinBc, fixedBc);
        Link(t + 1, u + 2);
    }

    private int AddPoint(int x, int y)
    {
        if (PointCount == X.Length)
        {
            Array.Resize(ref X, PointCount * 2);
            Array.Resize(ref Y, PointCount * 2);
            Array.Resize(ref edgeAt, PointCount * 2);
        }
        X[PointCount] = x;
        Y[PointCount] = y;
        return PointCount++;
    }

    private int AddTriangle()
    {
        if (EdgeCount + 3 > Corner.Length)
        {
            Array.Resize(ref Corner, Corner.Length * 2);
            Array.Resize(ref Twin, Twin.Length * 2);
            Array.Resize(ref Fixed, Fixed.Length * 2);
        }
        EdgeCount += 3;
        return EdgeCount - 3;
    }

    private void SetTriangle(int t, int a, int b, int c)
    {
        Corner[t] = a;
        Corner[t + 1] = b;
        Corner[t + 2] = c;
        edgeAt[a] = t;
        edgeAt[b] = t + 1;
        edgeAt[c] = t + 2;
    }

    private void Link(int edge, int twin, bool isFixed = false)
    {
        Twin[edge] = twin;
        Fixed[edge] = isFixed;
        if (twin < 0) return;
        Twin[twin] = edge;
        Fixed[twin] = isFixed;
    }
}
