using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Listening;

/// <summary>How loud each kind of sounds was in every second of a battle, in LUFS.</summary>
internal sealed class LoudnessCourse(IReadOnlyList<string> names)
{
    /// <summary>Nobody hears what is quieter.</summary>
    public const double Silence = -55;

    private readonly List<(int Second, string Text)> marks = [];

    public IReadOnlyList<string> Names => names;
    public IReadOnlyList<List<double>> Seconds { get; } = [.. names.Select(static _ => new List<double>())];
    public IReadOnlyList<(int Second, string Text)> Marks => marks;

    /// <summary>Something that changed at this moment.</summary>
    public void Mark(string text) => marks.Add((Seconds[0].Count, text));

    /// <summary>The next second.</summary>
    public void Add(MixRecorder mix)
    {
        for (var i = 0; i < names.Count; i++)
        {
            var tape = mix.Tapes[i];
            var second = new Samples(tape.Count / 2);
            for (var j = 0; j < second.Length; j++) (second.Left[j], second.Right[j]) = (tape[j * 2], tape[j * 2 + 1]);
            Seconds[i].Add(Loudness.Measure(second));
        }
        mix.Rewind();
    }

    /// <summary>Where nothing of a kind is heard for longer than that.</summary>
    public IEnumerable<(int From, int Seconds)> Silences(int kind, double longerThan)
    {
        var from = 0;
        for (var i = 0; i <= Seconds[kind].Count; i++)
        {
            if (i < Seconds[kind].Count && Seconds[kind][i] < Silence) continue;
            if (i - from > longerThan) yield return (from, i - from);
            from = i + 1;
        }
    }
}
