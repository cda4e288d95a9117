using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>A named sound as defined in content.</summary>
public sealed class SoundGroupEntry
{
    public string name = "";

    /// <summary>One of them is played at a time, never the same twice in a row. "shot-*" means shot-1, shot-2 and so on.</summary>
    [NameOf("recording")] public List<string> takes = [];

    [NameOf("bus")] public string bus = "";
    public float volume = 1;

    /// <summary>The lowest and highest pitch; 1 is the recorded one.</summary>
    public Vector2 pitch = Vector2.One;

    public bool loops;
    public int mostVoices = 4;

    internal SoundGroup Make() => new()
    {
        Name = name,
        Takes = [.. takes.SelectMany(Load)],
        Bus = bus,
        Volume = volume,
        LowestPitch = pitch.X,
        HighestPitch = pitch.Y,
        Loops = loops,
        MostVoices = mostVoices,
    };

    private static IEnumerable<SoundClip> Load(string take)
    {
        if (!take.EndsWith('*'))
        {
            if (SoundGroups.Load(take) is { } only) yield return only;
            yield break;
        }
        for (var i = 1; SoundGroups.Load(take[..^1] + i) is { } clip; i++) yield return clip;
    }
}
