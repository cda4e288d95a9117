using Quellmarch.Meta;

namespace Quellmarch.Workshop.Ground;

/// <summary>The looks that a scene can choose for its ground, by planet. Each planet has a plain one without a name.</summary>
internal static class Looks
{
    private static readonly Dictionary<Planet, IReadOnlyDictionary<string, Func<Landscape>>> all = new()
    {
        [Planet.Fellwright] = EarthLooks.All,
        [Planet.Peripheral] = WorksLooks.All,
        [Planet.Raads] = FrostLooks.All
    };

    public static IEnumerable<(Planet Planet, string Look)> Names => all.SelectMany(static planet => planet.Value.Keys.Select(look => (planet.Key, look)));

    public static Landscape Of(Planet planet, string look)
    {
        var looks = all.GetValueOrDefault(planet, EarthLooks.All);
        return looks.TryGetValue(look, out var make) ? make()
            : throw new ArgumentException($"{planet} has no look named \"{look}\": use one of {string.Join(", ", looks.Keys.Where(static name => name != "").Order())}.");
    }
}
