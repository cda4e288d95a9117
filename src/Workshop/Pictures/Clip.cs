namespace Quellmarch.Workshop.Pictures;

/// <summary>A frame animation: names of pictures in the order they show, at so many a second.</summary>
public sealed record Clip(string Name, IReadOnlyList<string> Frames, float Rate, ClipWrap Wrap, IReadOnlyList<ClipEvent> Events)
{
    private const string First = "layer1_";

    /// <summary>
    /// How many pictures lie on each other in every frame; 0 for a plain clip. The frames name the lowest, "…layer1_0001"; the others
    /// are called alike, "…layer2_0001" and so on.
    /// </summary>
    public int Layers { get; init; }

    /// <summary>A plain clip for each layer, the lowest first; itself without layers.</summary>
    public IEnumerable<Clip> EachLayer() => Layers == 0 ? [this] : Enumerable.Range(1, Layers).Select(layer => this with
    {
        Name = $"{Name} {layer}", Layers = 0, Frames = [.. Frames.Select(frame => frame.Replace(First, $"layer{layer}_", StringComparison.Ordinal))]
    });

    /// <summary>What the names of all layers begin with.</summary>
    public static string WithoutLayer(string prefix) => prefix.EndsWith(First, StringComparison.Ordinal) ? prefix[..^First.Length] : prefix;
}

/// <summary>What happens on a frame (counted from 0): the game reads the text, the number and the value.</summary>
public readonly record struct ClipEvent(int Frame, string Text, int Number = 0, float Value = 0);
