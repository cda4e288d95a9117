using System.Globalization;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Helps to place things on a map by hand, and to read colors from notes.</summary>
public static class Utilities
{
    public static void PerformActionAtMouseWorldPosition(Action<Vector3> action)
    {
        if (Picture.MainCamera is { Exists: true } camera) action(new Vector3(camera.ScreenToWorld(Input.Pointer), 0));
    }

    /// <summary>Reads a color like "RGBA(1.000, 0.500, 0.000, 1.000)". Numbers that can't be read count as 0; with fewer than four, all of them do.</summary>
    public static Color ParseColorString(string data)
    {
        var parts = data["RGBA(".Length..].TrimEnd(')').Split(',');
        return parts.Length < 4 ? Color.Clear : new Color(Read(0), Read(1), Read(2), Read(3));

        float Read(int part) => float.TryParse(parts[part], CultureInfo.InvariantCulture, out var value) ? value : 0;
    }

    /// <summary>Rounds halves to the even grid line.</summary>
    public static Vector3 SnapToGrid(Vector3 input, float gridSize) =>
        new(MathF.Round(input.X / gridSize) * gridSize, MathF.Round(input.Y / gridSize) * gridSize, input.Z);

    /// <summary>Moves the input so that it is level with the starting point or straight above it, whichever is nearer.</summary>
    public static Vector3 AlignWithAxis(Vector3 input, Vector2 startingPoint) =>
        Math.Abs(input.X - startingPoint.X) > Math.Abs(input.Y - startingPoint.Y)
            ? input with { Y = startingPoint.Y }
            : input with { X = startingPoint.X };

    public static Vector3 SnapToValues(Vector3 input, Vector2 startingPoint, float xSnap, float ySnap) =>
        new(startingPoint.X + MathF.Round((input.X - startingPoint.X) / xSnap) * xSnap,
            startingPoint.Y + MathF.Round((input.Y - startingPoint.Y) / ySnap) * ySnap, 0);

    /// <summary>The first corner within the radius, or the point itself if there is none.</summary>
    public static Vector3 getVertexWithinRadius(Vector2[] vertices, Vector3 testVertex, float radius)
    {
        foreach (var vertex in vertices)
            if (Vector2.Distance(vertex, new Vector2(testVertex.X, testVertex.Y)) <= radius) return new Vector3(vertex, 0);
        return testVertex;
    }
}
