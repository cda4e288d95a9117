namespace Quellmarch.Workshop.Sounds.Radio;

/// <summary>A person on the radio who speaks syllables of no real language.</summary>
/// <param name="Size">Moves the formants: a big chest is below 1.</param>
/// <param name="Speed">Syllables per second.</param>
/// <param name="Lilt">How far the voice rises and falls, in semitones.</param>
internal sealed record Speaker(string Name, double Pitch, double Size, double Speed, double Lilt, params Call[] Calls);

/// <summary>
/// A speaker's response to one occasion, in several wordings. A capital letter is stressed, a repeated vowel is long, a dash is a
/// breath, and a question mark makes the voice rise.
/// </summary>
internal sealed record Call(string Name, params string[] Wordings);
