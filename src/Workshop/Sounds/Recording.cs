using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds;

/// <summary>One sound file of the game.</summary>
/// <param name="Code">The folder of <c>Sounds</c> that plays its recipe.</param>
/// <param name="Recipe">Everything from which it is made.</param>
internal sealed record Recording(string Name, string Code, object Recipe, double Loudness, bool Loops, Func<Samples> Play)
{
    public Samples Make() => Mastering.Finish(Play(), Loudness, Loops);
}
