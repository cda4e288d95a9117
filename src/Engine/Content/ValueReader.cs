using System.Globalization;
using System.Numerics;

namespace Quellmarch.Engine.Content;

/// <summary>Reads simple kinds of values. Null means that the value doesn't fit.</summary>
internal static class ValueReader
{
    /// <summary>Nothing in a game is larger: no position, time or damage.</summary>
    private const double Largest = 1e12;

    private static readonly Dictionary<Type, (string Description, Func<ContentNode, object?> Read)> kinds = new()
    {
        [typeof(bool)] = ("true or false", n => n.Kind == NodeKind.Flag ? n.Flag : null),
        [typeof(string)] = ("a text", n => n.Kind == NodeKind.Text ? n.Text : null),
        [typeof(float)] = ("a number", n => IsSensible(n) ? (float)n.Number : null),
        [typeof(double)] = ("a number", n => IsSensible(n) ? n.Number : null),
        [typeof(int)] = ("a whole number", n => Whole(n, int.MinValue, int.MaxValue) is { } v ? (int)v : null),
        [typeof(uint)] = ("a whole number from 0", n => Whole(n, 0, uint.MaxValue) is { } v ? (uint)v : null),
        [typeof(long)] = ("a whole number", n => Whole(n, -1L << 53, 1L << 53) is { } v ? v : null),
        [typeof(short)] = ("a small whole number", n => Whole(n, short.MinValue, short.MaxValue) is { } v ? (short)v : null),
        [typeof(byte)] = ("a whole number from 0 to 255", n => Whole(n, 0, 255) is { } v ? (byte)v : null),
        [typeof(Vector2)] = ("[x, y]", n => Numbers(n, 2, 2) is { } v ? new Vector2(v[0], v[1]) : null),
        [typeof(Vector3)] = ("[x, y] or [x, y, z]", n => Numbers(n, 2, 3) is { } v ? new Vector3(v[0], v[1], v.Length > 2 ? v[2] : 0) : null),
        [typeof(Vector4)] = ("[x, y, z, w]", n => Numbers(n, 4, 4) is { } v ? new Vector4(v) : null),
        [typeof(Rect)] = ("[x, y, width, height]", n => Numbers(n, 4, 4) is { } v ? new Rect(v[0], v[1], v[2], v[3]) : null),
        [typeof(Bounds)] = ("[x, y, z, then half the width, height and depth]",
            n => Numbers(n, 6, 6) is { } v ? new Bounds(new Vector3(v[0], v[1], v[2]), 2 * new Vector3(v[3], v[4], v[5])) : null),
        [typeof(Color)] = ("a color such as \"#ff8000\" or \"#ff800080\"", n => ColorOf(n)),
        [typeof(Color32)] = ("a color such as \"#ff8000\" or \"#ff800080\"", n => ColorOf(n) is { } c
            ? (c with { A = 1 }).Premultiplied() with { A = (byte)MathF.Round(c.A * 255) } : null),
        [typeof(Curve)] = ("a curve: a list of [x, y] or [x, y, slope before, slope after]", CurveOf),
    };

    public static bool Knows(Type type) => type.IsEnum || kinds.ContainsKey(type);

    public static object? Read(ContentNode node, Type type) => type.IsEnum ? EnumOf(node, type) : kinds[type].Read(node);

    public static string Describe(Type type) => type.IsEnum
        ? $"one of {string.Join(", ", Enum.GetNames(type).Take(12))}{(Enum.GetNames(type).Length > 12 ? " …" : "")}"
        : kinds[type].Description;

    private static bool IsSensible(ContentNode node) => node.Kind == NodeKind.Number && Math.Abs(node.Number) <= Largest;

    private static long? Whole(ContentNode node, long least, long most) =>
        node.Kind == NodeKind.Number && node.Number == Math.Floor(node.Number) && node.Number >= least && node.Number <= most ? (long)node.Number : null;

    private static float[]? Numbers(ContentNode node, int least, int most) =>
        node.Kind == NodeKind.List && node.Items.Count >= least && node.Items.Count <= most && node.Items.TrueForAll(IsSensible)
            ? node.Items.ConvertAll(i => (float)i.Number).ToArray()
            : null;

    // Flags may be combined: "Ground, Air".
    private static object? EnumOf(ContentNode node, Type type) =>
        node.Kind == NodeKind.Text && node.Text.Length > 0 && char.IsLetter(node.Text[0]) && Enum.TryParse(type, node.Text, out var value) ? value : null;

    private static Color? ColorOf(ContentNode node)
    {
        var text = node.Text;
        if (text.Length is not (7 or 9) || text[0] != '#') return null;
        if (!uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return null;
        if (text.Length == 7) bits = bits << 8 | 255;
        return new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    private static Curve? CurveOf(ContentNode node)
    {
        if (node.Kind != NodeKind.List) return null;
        var curve = new Curve();
        foreach (var item in node.Items)
        {
            if ((Numbers(item, 2, 2) ?? Numbers(item, 4, 4)) is not { } v) return null;
            if (curve.Keys.Count > 0 && v[0] <= curve.Keys[^1].X) return null;
            curve.Keys.Add(v.Length == 2 ? new CurveKey(v[0], v[1]) : new CurveKey(v[0], v[1], v[2], v[3]));
        }
        return curve;
    }
}
