namespace Quellmarch.Workshop.Sounds.Radio;

/// <summary>Somebody on the radio, who speaks syllables of no language.</summary>
/// <param name="Size">Moves the formants: a big chest is below 1.</param>
/// <param name="Speed">Syllables a second.</param>
/// <param name="Lilt">How far the voice rises and falls, in semitones.</param>
internal sealed record Speaker(string Name, double Pitch, double Size, double Speed, double Lilt, params Call[] Calls);

/// <summary>
/// What somebody says on an occasion, in several wordings. A capital letter stresses, a repeated vowel lengthens, a dash is a breath, a
/// question mark lets the voice rise.
/// </summary>
internal sealed record Call(string Name, params string[] Wordings);
