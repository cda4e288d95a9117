using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The machines' planet: five beats, nothing breathes but the reed, and who changes gear goes up at once.</summary>
internal static class ClockworkSong
{
    private static readonly Part Wheels = new("Dm Dm Eb/D Dm", .85, .95,
        new("pulse", "0.1.2.1.3. 0.1.2.3.1.", Loudness: .8),
        new("block", "x..x..x.x. x..x.x..x.", Loudness: .6),
        new("kalimba", "0....2.... ..3....1..", Loudness: .6),
        new("hat", ",.,x,", Loudness: .8));

    private static readonly Part Foreman = new("Dm Dm Eb/D Dm Bb C Dm A", .9, 1,
        new("reed", "8D4 4F4 8A4 8G4 4F4 8D4 8G4 4Bb4 8G4 12F4 8_ 8D5 4C5 8Bb4 8C5 4G4 8E4 8F4 4E4 8D4 12C#4 8E4"),
        new("pulse", "0.1.2.1.3. 0.1.2.3.1.", Loudness: .7),
        new("grit", "R..r..r.f. R..r..r.f>", Loudness: .7),
        new("block", "x..x..x.x. x..x.x..x.", Loudness: .5),
        new("kick", "X..X..X.X.", Loudness: .7),
        new("ride", "x.,.x.,.,.", Loudness: .6));

    public static readonly Song Score =
        new("clockwork", Tempo: 112, Steps: 20, Hall: 1.8, Loops: true,
            Wheels,
            Foreman,
            Foreman.With(new("bells", "2....4.... ..3....1..", Loudness: .4), new("choir", "x----", Loudness: .5)) with { Key = 3 },
            Wheels with { Key = 6 },
            // A belt stands still.
            new("Bb Gm A A", .7, .85,
                new("pad", "x----", Loudness: .8),
                new("kalimba", "0....2.... ..........", Loudness: .8),
                new("block", "x......... ..........", Loudness: .6)),
            Foreman.With(new("strings", "x----", Loudness: .6), new("snare", "....X...X. ....X...Xx", Loudness: .6)));
}
