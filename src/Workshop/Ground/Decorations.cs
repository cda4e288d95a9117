namespace Quellmarch.Workshop.Ground;

/// <summary>All decorations by name. An upright one is the sprite "deco_NAME_0001", and so on for its variants.</summary>
public static class Decorations
{
    private static readonly Dictionary<string, Decoration> all =
        new[] { EarthDecorations.All, WorksDecorations.All, FrostDecorations.All }.SelectMany(static kinds => kinds).ToDictionary();

    public static IReadOnlyDictionary<string, Decoration> Kinds => all;

    public static Decoration Of(string kind) =>
        all.TryGetValue(kind, out var found) ? found
            : throw new ArgumentException($"There is no decoration named \"{kind}\": use one of {string.Join(", ", all.Keys.Order())}.");
}
