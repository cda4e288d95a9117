using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Songs;

/// <param name="Hall">How much of it goes to the hall.</param>
/// <param name="Centre">The key around which it plays the notes of a chord; 60 is middle C, 0 is a drum.</param>
internal sealed record Instrument(double Pan, double Hall, int Centre, params Layer[] Layers)
{
    public bool IsDrum => Centre == 0;
}
