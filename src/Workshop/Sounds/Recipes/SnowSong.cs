using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Exploring the ice planet: footprints behind us, glass in the air. Then the clouds part, and everything shines.</summary>
internal static class SnowSong
{
    private static readonly Part footprints = new("Am Em F C Dm Am Bb E", .8, .92,
        new("flute", "8E5 4C5 8B4 4G4 4A4 4C5 4F5 8E5 4G4 8F5 4D5 8C5 4A4 4Bb4 4D5 4F5 8E5 4G#4", Loudness: .8),
        new("harp", "0.1.2. 3.2.1. 0.2.1. 4.2.3.", Loudness: .7),
        new("double", "r----- r---f- r----- r---r>", Loudness: .8),
        new("shaker", "x...,. x.,...", Loudness: .5),
        new("bells", "...... ....4. ...... ..3...", Loudness: .35));

    private static readonly Part clear = new("A E/G# F#m D A/C# D Bm E A E/G# F#m D Bm E A E", .85, 1.05,
        new("horn", "8C#5 4E5 8B4 4G#4 8A4 4C#5 8D5 4A4 8E5 4C#5 8D5 4F#5 8D5 4B4 12B4 " +
            "8C#5 4E5 8G#5 4E5 8F#5 4C#5 8D5 4A4 8B4 4D5 8E5 4G#4 12A4 8G#4 4B4", Loudness: .85),
        new("choir", "x--", Loudness: .6),
        new("strings", "x--", Loudness: .7),
        new("harp", "0.1.2. 3.4.3. 0.2.3. 5.4.2. 1.3.2.", Loudness: .8),
        new("bells", "4..... ...... ..5... ......", Loudness: .4),
        new("double", "r----- r---f- r----- r---r>", Loudness: .9),
        new("drum", "X..... ...,x. X..... ..x.,.", Loudness: .6),
        new("ride", "x.x.x.", Loudness: .5),
        new("cymbal", "X.. ... ... ... ... ... ... ...", Loudness: .35));

    public static readonly Song Score =
        new("snow", Tempo: 80, Steps: 12, Hall: 4, Loops: true,
            new("Am F/A Am E/G#", .75, .85,
                new("pad", "x--"),
                new("bells", "0...2. ...4.. 1...3. ..5...", Loudness: .45),
                new("harp", "0..... 2..... 1..... 3.....", Loudness: .7)),
            footprints,
            footprints.With(
                new("reed", "12C4 12E4 12F4 12G4 12A4 12E4 12F4 8G#4 4B4", Loudness: .55),
                new("choir", "x--", Loudness: .4),
                new("drum", "X..... ....,.", Loudness: .5)),
            clear,
            // A ridge in the shade: the same steps, and a lower voice.
            new("F#m C#m D A Bm F#m G C#", .85, .95,
                new("reed", "8F#4 4A4 8G#4 4E4 4F#4 4A4 4D5 8C#5 4A4 8B4 4F#4 8A4 4C#5 4B4 4D5 4G4 8G#4 4F4", Loudness: .8),
                new("strings", "x--", Loudness: .6),
                new("kalimba", "0.2.1. .3.1.. 0.1.2. ..3.2.", Loudness: .6),
                new("double", "r-- r-f r-- r->", Loudness: .8),
                new("drum", "X..... ..,.,.", Loudness: .5),
                new("shaker", "x.,.x. x.,.,.", Loudness: .5)),
            footprints.With(new Line("strings", "x--", Loudness: .5)) with { Key = 3 },
            clear with { Key = 3 },
            // It snows. Somewhere, one note answers another.
            new("Cm Ab Cm Ab Fm C E E", .65, .85,
                new("pad", "x--", Loudness: .8),
                new("bells", "4..... ...... ..3... ......", Loudness: .45),
                new("flute", "12_ 8_ 4C5 12G4 12_ 8_ 4F4 8E4 4G4 12G#4 12_", Loudness: .7),
                new("kalimba", "0..... ...... ...2.. ......", Loudness: .6)),
            clear.With(
                new("flute", "12E5 12E5 12C#5 12F#5 12A5 12A5 12F#5 12G#5 12A5 12B5 12A5 12F#5 12F#5 12G#5 12E5 12E5", Loudness: .45),
                new("tom", "...... ...... ...... ...x.x", Loudness: .5)),
            new("Am F/A Am E/G#", .85, .7,
                new("pad", "x--"),
                new("flute", "8E5 4C5 12A4 8C5 4A4 12G#4", Loudness: .6),
                new("harp", "0.1.2. 3..... 0.1.2. 4.....", Loudness: .6)));
}
