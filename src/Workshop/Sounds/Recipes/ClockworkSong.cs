using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// The machines' planet: five beats, nothing breathes except the reed, and key changes go straight
/// up without a transition. Then a window opens.
/// </summary>
internal static class ClockworkSong
{
    private static readonly Part wheels = new("Dm Dm Eb/D Dm", .85, .95,
        new("pulse", "0.1.2.1.3. 0.1.2.3.1.", Loudness: .8),
        new("block", "x..x..x.x. x..x.x..x.", Loudness: .6),
        new("kalimba", "0....2.... ..3....1.. 0....2.... ..1.....4.", Loudness: .6),
        new("hat", ",.,x,", Loudness: .8));

    private static readonly Part foreman = new("Dm Dm Eb/D Dm Bb C Dm A", .9, 1,
        new("reed", "8D4 4F4 8A4 8G4 4F4 8D4 8G4 4Bb4 8G4 12F4 8_ 8D5 4C5 8Bb4 8C5 4G4 8E4 8F4 4E4 8D4 12C#4 8E4"),
        new("pulse", "0.1.2.1.3. 0.1.2.3.1.", Loudness: .7),
        new("grit", "R..r..r.f. R..r..r.f>", Loudness: .7),
        new("block", "x..x..x.x. x..x.x..x.", Loudness: .5),
        new("kick", "X..X..X.X.", Loudness: .7),
        new("ride", "x.,.x.,.,.", Loudness: .6));

    private static readonly Part window = new("F C/E Bb F/A Gm Dm Bb C F C/E Bb F/A Gm C F A", .85, 1,
        new("flute", "8A4 4C5 8F5 8E5 4G4 8C5 8D5 4F5 4Bb4 4D5 12C5 8A4 8Bb4 4D5 8G5 8F5 4D5 8A4 8D5 4Bb4 4F4 4Bb4 12C5 4G4 4E4 " +
            "8A4 4C5 8F5 8G5 4E5 8C5 8F5 4D5 8Bb4 12A4 8C5 8D5 4Bb4 8G4 8C5 4E5 8G5 16F5 4C5 8E5 4C#5 8A4", Loudness: .8),
        new("strings", "x----", Loudness: .7),
        new("harp", "0.1.2.3.4. 3.2.1.2.0. 0.2.1.3.2.", Loudness: .7),
        new("double", "r----.r.f. r----.r.>."),
        new("block", "x......... .....x.... x......... ......x.x.", Loudness: .4),
        new("drum", "X....x..,. X....x.,x.", Loudness: .6),
        new("ride", "x.,.x.,.,.", Loudness: .5));

    public static readonly Song Score =
        new("clockwork", Tempo: 112, Steps: 20, Hall: 1.8, Loops: true,
            wheels,
            foreman,
            window,
            foreman.With(new("bells", "2....4.... ..3....1..", Loudness: .4), new("choir", "x----", Loudness: .5)) with { Key = 3 },
            wheels with { Key = 3 },
            wheels with { Key = 6 },
            // A belt has stopped, and someone dares to whistle.
            new("Bb Gm A A Bb Gm Em A", .7, .85,
                new("pad", "x----", Loudness: .8),
                new("reed", "20_ 12_ 4D4 4G4 12A4 8E4 20_ 20_ 12_ 4G4 4Bb4 12B4 8G4 12A4 8C#4", Loudness: .7),
                new("kalimba", "0....2.... .......... 1....3.... .......... 4....2....", Loudness: .8),
                new("block", "x......... .......... x......... ......,...", Loudness: .6)),
            foreman.With(new("strings", "x----", Loudness: .6), new("snare", "....X...X. ....X...Xx", Loudness: .6)),
            window.With(
                new("horn", "8F4 4A4 8C5 12G4 8E4 8F4 4D4 8F4 12F4 8C4 8G4 4Bb4 8D5 12A4 8F4 8F4 4D4 8F4 12E4 8G4 " +
                    "8F4 4A4 8C5 12C5 8G4 8D5 4Bb4 8F4 12F4 8A4 8Bb4 4G4 8D4 8G4 4C5 8E5 16C5 4A4 12C#5 8E4", Loudness: .6),
                new("kick", "X..X..X.X.", Loudness: .6)));
}
