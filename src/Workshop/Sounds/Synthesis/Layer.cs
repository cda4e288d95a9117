namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>One layer of a sound. Times are in seconds, pitches and filters in Hz.</summary>
/// <param name="Pitch">Moves to <paramref name="PitchTo"/> within <paramref name="Sweep"/>. A <paramref name="Bend"/> above 1 is faster at first.</param>
/// <param name="Decay">The time until it has fallen by 60 dB, toward <paramref name="Sustain"/>. In a loop, 0 is a bed that never stops.</param>
/// <param name="LowPass">All filters move with the sweep. Below 40 they are multiples of the note's own pitch.</param>
/// <param name="Bell">How strongly a second sine, <paramref name="BellRatio"/> times as high, modulates this one. This makes bells.</param>
/// <param name="Vibrato">In semitones. Noise has no pitch, so there it moves the filters.</param>
/// <param name="Voices">The number of simultaneous voices, spread over <paramref name="Spread"/> hundredths of a semitone.</param>
/// <param name="Times">The number of repeats: each gap is <paramref name="Hurry"/> times the last, each loudness <paramref name="Fall"/> times,
/// and each pitch <paramref name="Step"/> semitones higher.</param>
internal sealed record Layer(
    Wave Wave, double Pitch = 440, double PitchTo = 0, double Sweep = 0, double Bend = 1,
    double At = 0, double Attack = .001, double Hold = 0, double Decay = .2, double Sustain = 0, double Release = .08, double Gain = 1,
    double LowPass = 0, double LowPassTo = 0, double HighPass = 0, double HighPassTo = 0, double BandPass = 0, double BandPassTo = 0,
    double Resonance = .75, double Drive = 0, double Bell = 0, double BellRatio = 1,
    double Vibrato = 0, double VibratoRate = 5, double VibratoAfter = 0, double Tremolo = 0, double TremoloRate = 8,
    int Voices = 1, double Spread = 9, double Width = 0, double Pan = 0,
    int Times = 1, double Every = .1, double Hurry = 1, double Fall = 1, double Step = 0, double Disorder = 0)
{
    public bool IsNoise => Wave is Wave.Noise or Wave.Dust;
}

/// <summary>
/// How a layer is played: when, how high (0: as in the recipe), how long (0: until it
/// fades by itself), how loud, and from which side.
/// </summary>
internal readonly record struct Note(double At = 0, double Pitch = 0, double Length = 0, double Loudness = 1, double Pan = 0);
