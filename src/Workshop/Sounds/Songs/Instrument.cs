using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Songs;

/// <param name="Hall">How much of it the hall hears.</param>
/// <param name="Centre">The key around which it takes the notes of a chord; 60 is the middle C, 0 a drum.</param>
internal sealed record Instrument(double Pan, double Hall, int Centre, params Layer[] Layers)
{
    public bool IsDrum => Centre == 0;
}
