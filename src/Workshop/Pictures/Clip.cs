namespace Quellmarch.Workshop.Pictures;

/// <summary>A frame animation: picture names in the order in which they are shown, and the number per second.</summary>
public sealed record Clip(string Name, IReadOnlyList<string> Frames, float Rate, ClipWrap Wrap, IReadOnlyList<ClipEvent> Events)
{
    private const string First = "layer1_";

    /// <summary>
    /// How many pictures overlap in every frame; 0 for a plain clip. The frames name the lowest layer, "…layer1_0001"; the others
    /// have matching names, "…layer2_0001" and so on.
    /// </summary>
    public int Layers { get; init; }

    /// <summary>One plain clip for each layer, the lowest first. A clip without layers returns itself.</summary>
    public IEnumerable<Clip> EachLayer() => Layers == 0 ? [this] : Enumerable.Range(1, Layers).Select(layer => this with
    {
        Name = $"{Name} {layer}", Layers = 0, Frames = [.. Frames.Select(frame => frame.Replace(First, $"layer{layer}_", StringComparison.Ordinal))]
    });

    /// <summary>The common beginning of all layers' names.</summary>
    public static string WithoutLayer(string prefix) => prefix.EndsWith(First, StringComparison.Ordinal) ? prefix[..^First.Length] : prefix;
}

/// <summary>An event on a frame (counted from 0). The game reads its text, number and value.</summary>
public readonly record struct ClipEvent(int Frame, string Text, int Number = 0, float Value = 0);
