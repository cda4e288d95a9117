using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>Draws whole pictures and parts of them. Picture points count from the lower left corner; 1 is the full size.</summary>
internal readonly ref struct ImageBrush(DrawList list, Texture texture, Vector2[] uvs, in Matrix3x2 place, Color32 color)
{
    /// <summary>The corners, counterclockwise from the lower left, as texture points.</summary>
    public static readonly Vector2[] WholeTexture = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];

    private static readonly ushort[] fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

    private readonly Matrix3x2 place = place;

    public void Whole(in Rect area) => Piece(area, Vector2.Zero, Vector2.One);

    /// <summary>Nine pieces: corners keep their size, edges stretch in one direction, the center in both.</summary>
    public void Slices(in Rect area, Vector2 pictureSize, Vector4 border)
    {
        // If the rectangle is smaller than the borders, they shrink.
        var fit = Math.Min(1, Math.Min(area.Width / Math.Max(border.X + border.Z, 1e-3f), area.Height / Math.Max(border.Y + border.W, 1e-3f)));
        ReadOnlySpan<float> x = [area.X, area.X + border.X * fit, area.Right - border.Z * fit, area.Right];
        ReadOnlySpan<float> y = [area.Y, area.Y + border.Y * fit, area.Top - border.W * fit, area.Top];
        ReadOnlySpan<float> u = [0, border.X / pictureSize.X, 1 - border.Z / pictureSize.X, 1];
        ReadOnlySpan<float> v = [0, border.Y / pictureSize.Y, 1 - border.W / pictureSize.Y, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var piece = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (piece.Width > 0 && piece.Height > 0) Piece(piece, new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1]));
            }
    }

    public void Part(in Rect area, FillDirection direction, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        if (amount == 0) return;
        var (from, to) = direction switch
        {
            FillDirection.FromLeft => (Vector2.Zero, new Vector2(amount, 1)),
            FillDirection.FromRight => (new Vector2(1 - amount, 0), Vector2.One),
            FillDirection.FromBottom => (Vector2.Zero, new Vector2(1, amount)),
            FillDirection.FromTop => (new Vector2(0, 1 - amount), Vector2.One),
            _ => (Vector2.Zero, Vector2.Zero),
        };
        if (to == Vector2.Zero) Sector(area, amount, direction == FillDirection.Clockwise ? 1 : -1);
        else Piece(new Rect(area.X + area.Width * from.X, area.Y + area.Height * from.Y,
            area.Width * (to.X - from.X), area.Height * (to.Y - from.Y)), from, to);
    }

    /// <summary>A fan of triangles around the center: from the top, through the corners that the clock hand has passed, to the hand.</summary>
    private void Sector(in Rect area, float amount, int side)
    {
        Span<Vertex> corners = stackalloc Vertex[7];
        corners[0] = Corner(area, new Vector2(0.5f));
        corners[1] = Corner(area, new Vector2(0.5f, 1));
        var count = 2;
        for (var passed = 0; passed < 4 && amount > (passed * 2 + 1) / 8f; passed++)
            corners[count++] = Corner(area, new Vector2(passed is 0 or 1 ? 0.5f + side * 0.5f : 0.5f - side * 0.5f, passed is 0 or 3 ? 1 : 0));
        corners[count++] = Corner(area, Hand(amount, side));
        list.Triangles(texture, corners[..count], fan.AsSpan(0, (count - 2) * 3));
    }

    /// <summary>Where a clock's hand meets the edge of a square.</summary>
    private static Vector2 Hand(float amount, int side)
    {
        var (sin, cos) = MathF.SinCos(amount * MathF.Tau);
        var reach = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + side * sin * reach, 0.5f + cos * reach);
    }

    private void Piece(in Rect area, Vector2 from, Vector2 to) =>
        list.Quad(texture,
            At(area.X, area.Y), At(area.Right, area.Y), At(area.Right, area.Top), At(area.X, area.Top),
            Uv(from.X, from.Y), Uv(to.X, from.Y), Uv(to.X, to.Y), Uv(from.X, to.Y), color);

    private Vertex Corner(in Rect area, Vector2 share) =>
        new(At(area.X + area.Width * share.X, area.Y + area.Height * share.Y), Uv(share.X, share.Y), color);

    private Vector2 At(float x, float y) => Vector2.Transform(new Vector2(x, y), place);

    private Vector2 Uv(float right, float up) => uvs[0] + (uvs[1] - uvs[0]) * right + (uvs[3] - uvs[0]) * up;
}
