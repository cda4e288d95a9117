using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// Music for the worst moments on the ice planet: three times three beats, as if something huge were running downhill. Below it,
/// for a while, there is peace.
/// </summary>
internal static class AvalancheSong
{
    private static readonly Part slope = new("F#m F#m D/F# F#m", .9, 1.1,
        new("bows", "0.0.1.0.0.2.0.1.2. 0.0.1.0.2.1.0.1.3.", Loudness: .9),
        new("drum", "X..x..x.. X..x..x.x X..x..x.. X..x.xxxx"),
        new("double", "R-----r-- R-----r->", Loudness: .9),
        new("choir", "x--", Loudness: .6),
        new("shaker", "x,,x,,x,,", Loudness: .5));

    private static readonly Part fall = new("F#m F#m D E F#m D Bm C#", .95, 1.05,
        new("brass", "4F#4 2G#4 6A4 6C#5 6A4 4G#4 2A4 6F#4 4D5 2C#5 6A4 6F#4 6G#4 6B4 6E5 4F#5 2E5 6C#5 6A4 6D5 6A4 6F#4 4B4 2C#5 6D5 6F#5 6F5 6C#5 6G#4"),
        new("strings", "x--", Loudness: .7),
        new("bows", "0.0.1.0.0.2.0.1.2. 0.0.1.0.2.1.0.1.3.", Loudness: .7),
        new("grit", "R..r..r.. R..r..r.>", Loudness: .9),
        new("kick", "X..x..x.. X..x..x.x", Loudness: .9),
        new("snare", "...X..... ...X....x ...X..... ...X..xxx", Loudness: .8),
        new("ride", "x,,x,,x,,", Loudness: .7),
        new("cymbal", "X.. ... ... ... X.. ... ... ...", Loudness: .5));

    private static readonly Part peace = new("D A/C# Bm F#m G D/F# Em A D A/C# Bm F#m G A D C#", .88, 1.1,
        new("horn", "12F#4 6A4 12C#5 6A4 12D5 6B4 18C#5 12B4 6D5 12A4 6F#4 12G4 6B4 12E5 6C#5 " +
            "12F#5 6D5 12E5 6C#5 12D5 6F#5 18C#5 12B4 6G4 12A4 6C#5 12D5 6A4 12G#4 6C#5"),
        new("choir", "x--", Loudness: .9),
        new("strings", "x--", Loudness: .7),
        new("harp", "0.1.2.3.4.3.2.1.2. 0.1.2.3.4.5.4.3.2. 0.2.1.3.2.4.3.2.1.", Loudness: .6),
        new("double", "R-----r-- R-----r->"),
        new("drum", "X.....x.. X..x..x.. X.....x.. X..x.xxxx"),
        new("ride", "x,,x,,x,,", Loudness: .6),
        new("cymbal", "X.. ... ... ... ... ... ... ... X.. ... ... ... ... ... ... ...", Loudness: .6));

    private static readonly Part rocks = new("F#m G F#m E D Em C# C#", 1.05, 1,
        new("brass", "X-----x-. X-----x-. X-----x-. x..x..x.. X-----x-. X-----x-. X-------- .........", Loudness: .65),
        new("bows", "0.1.2.3.2.1.0.1.2. 3.2.1.2.3.4.3.2.1. 0.1.2.1.0.1.2.3.4. 3.2.1.0.1.2.3.2.1.", Loudness: .8),
        new("grit", "R..r..r.. R..r..r.> R..r..r.. R..r..f.> R..r..r.. R..r..r.> R-------- R..r..r.>", Loudness: .9),
        new("drum", "X..x..x.. X..x..x.. X..x..x.x X..x..xxx X..x..x.. X..x..x.x X........ x..x.xxxx"),
        new("choir", "x--", Loudness: .6),
        new("cymbal", "X.. ... X.. ... X.. ... X.. ...", Loudness: .45));

    public static readonly Song Score =
        new("avalanche", Tempo: 138, Steps: 18, Hall: 3, Loops: true,
            slope,
            fall,
            fall.With(
                new("horn", "12F#4 6A4 12C#5 6A4 12A4 6F#4 12G#4 6E4 12A4 6C#5 12F#4 6A4 12D5 6B4 12G#4 6F4", Loudness: .7),
                new("tom", "......x.. ......... ...x..x.. .........", Loudness: .7)),
            peace,
            rocks,
            fall.With(new Line("choir", "x--", Loudness: .7)) with { Key = 3 },
            peace with { Key = 3 },
            // Buried. Far above, someone knocks.
            new("Am Am F F Dm Dm C# C#", .65, 1,
                new("pad", "x--", Loudness: .9),
                new("flute", "18_ 12_ 6E5 12C5 6A4 18_ 12_ 6A4 12F4 6A4 12G#4 6C#5 18_", Loudness: .7),
                new("block", "x..x..... ......... ...x..x.. .........", Loudness: .5),
                new("snare", "......... ......... ......... ......... ......... ......... ,..,..,.. ,,,,,xxxx", Loudness: .5),
                new("swell", "... ... ... ... ... ... ... X..", Loudness: .6)),
            slope.With(
                new("brass", "x-------- x-------- X-------- x..x..x..", Loudness: .5),
                new("bells", "0.....4.. ...2..... 1.....3.. ...5.....", Loudness: .4)),
            fall.With(
                new("reed", "18C#4 18F#4 18F#4 18E4 18A4 18F#4 18F#4 18F4", Loudness: .6),
                new("tom", "......x.. ......... ...x..x.. .........", Loudness: .6)),
            peace.With(
                new("snare", "...X..... ...X....x ...X..... ...X..xxx", Loudness: .7),
                new("brass", "x-------- ......... x-------- ......x--", Loudness: .5)));
}
