using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Pulls the way through a chain of triangles tight, so that only the corners remain where it has to turn.</summary>
internal static class Funnel
{
    public static void Pull(GroundMesh mesh, List<int> crossed, Vector2 from, Vector2 to, List<Vector2> corners)
    {
        corners.Clear();
        corners.Add(from);
        Vector2 apex = from, left = from, right = from;
        int leftAt = -1, rightAt = -1;
        for (var i = 0; i <= crossed.Count; i++)
        {
            // When leaving a triangle, the edge's first point is on the right. The target closes the funnel.
            var newRight = i < crossed.Count ? mesh.Points[mesh.Corner[crossed[i]]] : to;
            var newLeft = i < crossed.Count ? mesh.Points[mesh.Corner[Triangulation.Next(crossed[i])]] : to;
            if (GroundMesh.Side(apex, right, newRight) >= 0)
            {
                if (apex == right || GroundMesh.Side(apex, left, newRight) < 0)
                {
                    (right, rightAt) = (newRight, i);
                }
                else
                {
                    Turn(corners, left);
                    i = leftAt;
                    apex = right = left;
                    rightAt = leftAt;
                    continue;
                }
            }
            if (GroundMesh.Side(apex, left, newLeft) <= 0)
            {
                if (apex == left || GroundMesh.Side(apex, right, newLeft) > 0)
                {
                    (left, leftAt) = (newLeft, i);
                }
                else
                {
                    Turn(corners, right);
                    i = rightAt;
                    apex = left = right;
                    leftAt = rightAt;
                }
            }
        }
        Turn(corners, to);
    }

    private static void Turn(List<Vector2> corners, Vector2 corner)
    {
        if (corners[^1] != corner || corners.Count == 1)
            corners.Add(corner);
    }
}
