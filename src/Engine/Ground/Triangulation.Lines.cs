namespace Quellmarch.Engine.Ground;

internal sealed partial class Triangulation
{
    private const int MostDepth = 50, MostBends = 20_000;

    private readonly Queue<(int From, int To)> crossing = new();
    private readonly Queue<(int From, int To)> swapped = new();
    private int bends;

    /// <summary>Connects two corners with an edge, or with a chain of edges where other corners or lines are in the way.</summary>
    public void FixLine(int from, int to)
    {
        bends = 0;
        FixLine(from, to, 0);
    }

    private void FixLine(int from, int to, int depth)
    {
        while (from != to)
        {
            // Lines that cross within a few steps could bend each other forever. A gap too small to walk through is better.
            if (depth > MostDepth || bends > MostBends) return;
            var edge = EdgeToward(from, to);
            if (Corner[edge] == from)
            {
                // The way begins along an edge: continue from its far end.
                SetFixed(edge, true);
                from = Corner[Next(edge)];
                continue;
            }
            var stop = CollectCrossing(edge, from, to, out var crossedLine);
            if (crossedLine >= 0)
            {
                from = CrossLines(from, to, crossedLine, depth);
                continue;
            }
            ClearWay(from, stop);
            from = stop;
        }
    }

    /// <summary>The edge from this corner along the way, or else the opposite edge, through which the way leaves.</summary>
    private int EdgeToward(int from, int to)
    {
        var start = edgeAt[from];
        var edge = start;
        do
        {
            int b = Corner[Next(edge)], c = Corner[Previous(edge)];
            var side = Side(from, to, b);
            if (b == to || (side == 0 && IsAhead(from, to, b))) return edge;
            if (side < 0 && Side(from, to, c) > 0) return Next(edge);
            edge = Twin[Previous(edge)];
        }
        while (edge != start && edge >= 0);
        throw new InvalidOperationException($"The ground has a gap at ({X[from] / (float)StepsPerUnit}, {Y[from] / (float)StepsPerUnit}).");
    }

    private bool IsAhead(int from, int to, int point) =>
        ((long)X[to] - X[from]) * ((long)X[point] - X[from]) + ((long)Y[to] - Y[from]) * ((long)Y[point] - Y[from]) > 0;

    /// <summary>Lists the edges across the way, up to the first corner on it. Stops at a fixed edge and returns it.</summary>
    private int CollectCrossing(int edge, int from, int to, out int crossedLine)
    {
        crossing.Clear();
        crossedLine = -1;
        while (true)
        {
            if (Fixed[edge])
            {
                crossedLine = edge;
                return -1;
            }
            crossing.Enqueue((Corner[edge], Corner[Next(edge)]));
            var twin = Twin[edge];
            var beyond = Corner[Previous(twin)];
            var side = Side(from, to, beyond);
            if (beyond == to || side == 0) return beyond;
            edge = side > 0 ? Next(twin) : Previous(twin);
        }
    }

    /// <summary>Swaps the collected edges until none of them crosses the way.</summary>
    private void ClearWay(int from, int to)
    {
        swapped.Clear();
        while (crossing.TryDequeue(out var ends))
        {
            var edge = FindEdge(ends.From, ends.To);
            int c = Corner[Previous(edge)], d = Corner[Previous(Twin[edge])];
            if (Side(c, d, ends.From) >= 0 == Side(c, d, ends.To) >= 0 || Side(c, d, ends.From) == 0 || Side(c, d, ends.To) == 0)
            {
                crossing.Enqueue(ends);
                continue;
            }
            Swap(edge);
            var crosses = c != from && c != to && d != from && d != to && Side(from, to, c) > 0 != Side(from, to, d) > 0;
            (crosses ? crossing : swapped).Enqueue((c, d));
        }
        SetFixed(FindEdge(from, to), true);
        while (swapped.TryDequeue(out var ends))
        {
            // An edge that a later swap removed needs no second look.
            var edge = FindEdge(ends.From, ends.To, mustExist: false);
            if (edge >= 0)
                suspects.Push(edge);
        }
        SettleSuspects();
    }

    /// <summary>
    /// Adds a corner where two lines cross, and returns it. It is rounded to a step,
    /// so both lines bend a little and are laid again.
    /// </summary>
    private int CrossLines(int from, int to, int edge, int depth)
    {
        bends++;
        int a = Corner[edge], b = Corner[Next(edge)];
        double sideA = Side(from, to, a), sideB = Side(from, to, b);
        var part = sideA / (sideA - sideB);
        SetFixed(edge, false);
        var middle = Insert((int)Math.Round(X[a] + part * (X[b] - X[a])), (int)Math.Round(Y[a] + part * (Y[b] - Y[a])));
        FixLine(a, middle, depth + 1);
        FixLine(middle, b, depth + 1);
        FixLine(from, middle, depth + 1);
        return middle;
    }

    private int FindEdge(int from, int to, bool mustExist = true)
    {
        var start = edgeAt[from];
        var edge = start;
        do
        {
            if (Corner[Next(edge)] == to) return edge;
            edge = Twin[Previous(edge)];
        }
        while (edge != start && edge >= 0);
        // The turn around a corner of the rectangle ends at the edge; the rest is in the other direction.
        for (edge = edge < 0 ? Twin[start] : -1; edge >= 0; edge = Twin[edge])
        {
            edge = Next(edge);
            if (Corner[Next(edge)] == to) return edge;
        }
        return mustExist ? throw new InvalidOperationException("An edge of the ground got lost.") : -1;
    }

    private void SetFixed(int edge, bool isFixed)
    {
        Fixed[edge] = isFixed;
        if (Twin[edge] >= 0)
            Fixed[Twin[edge]] = isFixed;
    }
}
