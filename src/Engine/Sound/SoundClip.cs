namespace Quellmarch.Engine.Sound;

/// <summary>One recording. Its samples belong to the output; the engine only needs to know its length.</summary>
public sealed class SoundClip(string name, string file, double seconds) : IAsset
{
    public string Name { get; } = name;

    /// <summary>The file with the samples.</summary>
    public string File { get; } = file;

    public double Seconds { get; } = seconds;
}
