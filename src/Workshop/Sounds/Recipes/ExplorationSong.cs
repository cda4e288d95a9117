using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// Light steps in three-four time, for ground that nobody knows yet. Behind the ridge, in a different key, there is a wide view,
/// and it comes home with us.
/// </summary>
internal static class ExplorationSong
{
    private static readonly Part steps = new("G A/G G A/G Em Bm C D", .8, .95,
        new("pad", "x--", Loudness: .8),
        new("flute", "4G4 8D5 4E5 4C#5 4A4 8B4 4D5 12C#5 4E5 4G5 4F#5 8D5 4B4 4C5 4E5 4G5 8A4 4_", Loudness: .85),
        new("kalimba", "0.2.1. .3.1.. 0.1.2. ..3.2.", Loudness: .75),
        new("double", "r-- r-f r-- r-f r-- r-t r-- r->", Loudness: .8),
        new("shaker", "x.,.,. x.,.x.", Loudness: .5),
        new("block", "...... ....x. ...... ..x.,.", Loudness: .3));

    private static readonly Part ridge = new("E B/D# C#m A E/G# A F#m B E B/D# C#m A F#m7 B E E", .85, 1.1,
        new("horn", "6E4 2F#4 4G#4 8B4 4F#4 6G#4 2B4 4E5 8C#5 4A4 6B4 2A4 4G#4 8C#5 4E5 6C#5 2B4 4A4 12B4 " +
            "6E4 2F#4 4G#4 8B4 4F#4 6G#4 2B4 4E5 8E5 4C#5 6F#5 2E5 4C#5 6D#5 2C#5 4B4 20E5 4_"),
        new("flute", "12_ 12_ 12_ 12_ 12_ 12_ 12_ 12_ 8G#5 4B5 12F#5 8E5 4G#5 8A5 4E5 12A5 8F#5 4A5 20G#5 4_", Loudness: .5),
        new("strings", "x--", Loudness: .8),
        new("harp", "0.1.2. 3.2.1. 0.2.3. 4.2.1.", Loudness: .9),
        new("double", "r-f r-- r-f r-> r-f r-t r-f r->", Loudness: .9),
        new("drum", "x..... ..,.,. x..... ..x.,.", Loudness: .7),
        new("ride", "x.,.x. x.,.,.", Loudness: .6),
        new("cymbal", "X.. ... ... ... ... ... ... ...", Loudness: .4));

    private static readonly Part clouds = new("Cmaj7 D/C Cmaj7 D/C G Bm Em Dsus4,D", .9, .95,
        new("strings", "x--", Loudness: .6),
        new("flute", "4_ 4G4 4E5 8F#5 4D5 4E5 4C5 4G4 12A4 4B4 4D5 4G5 8F#5 4D5 4E5 4B4 4G4 12A4", Loudness: .8),
        new("reed", "8E4 4_ 4_ 8A4 8G4 4E4 8F#4 4D4 8D4 4G4 4F#4 8B4 8G4 4E4 4G4 8F#4", Loudness: .5),
        new("bells", "...... ...4.. ...... ..3.5. ...... ...4.. ...... ..5.3.", Loudness: .4),
        new("kalimba", "0.2.1. .3.2.. 0.3.1. ..2.4.", Loudness: .65),
        new("double", "r-f r-f r-t r-f r-f r-t r-f r->", Loudness: .9),
        new("drum", "x..... ....,. x..... ..,.,.", Loudness: .6),
        new("shaker", "x.,.x. x.,.,.", Loudness: .5));

    private static readonly Part shade = new("Em C Am D Em C Am B7", .85, .95,
        new("reed", "6B4 2A4 4G4 8E4 4G4 6A4 2B4 4C5 8A4 4F#4 6G4 2A4 4B4 8C5 4E5 4C5 4B4 4A4 8B4 4D#5", Loudness: .85),
        new("strings", "x--", Loudness: .6),
        new("harp", "0.1.2. 3.2.1. 0.2.3. 4.2.1.", Loudness: .8),
        new("double", "r-- r-f r-- r-> r-- r-t r-f r->"),
        new("drum", "x..... ....,. x..... ..,.,.", Loudness: .5),
        new("shaker", "x.,.,. x.,.x. x.,.,. ,.x.x.", Loudness: .5));

    public static readonly Song Score =
        new("exploration", Tempo: 94, Steps: 12, Hall: 3, Loops: true,
            new("G A/G G A/G Em Bm C D", .85, .95,
                new("pad", "x--", Loudness: .8),
                new("kalimba", "0.2.1. .3.1.. 0.1.2. ..3.2. 0.2.3. .1.2.. 4.2.1. .3..1."),
                new("double", "r-- ... r-- ..f r-- r-- r-- r->", Loudness: .7)),
            steps,
            clouds,
            shade,
            ridge,
            steps with { Key = -3 },
            shade with { Key = -3 },
            // Almost alone. With C instead of C sharp the light changes, and the music finds its way back.
            new("C#m A C#m A Am Am/G D/F# D7", .75, .8,
                new("pad", "x--", Loudness: .55),
                new("flute", "12_ 4_ 4E5 4C#5 12_ 4_ 4C#5 4A4 12C5 4_ 4E5 4C5 8D5 4A4 8A4 4F#4", Loudness: .8),
                new("kalimba", "0..... ...... 2.1... ......", Loudness: .8),
                new("double", "... ... ... ... r-- r-- r-- r->", Loudness: .6),
                new("bells", "...... ..4... ...... ...... 3..... ...... ...... ..5...", Loudness: .35)),
            steps.With(
                new("horn", "12D4 12E4 12G4 12E4 8G4 4B4 12F#4 12E4 8F#4 4D4", Loudness: .6),
                new("strings", "x--", Loudness: .6),
                new("drum", "x..... ....,. x..... ..,.,.", Loudness: .6),
                new("ride", "x.,.,.", Loudness: .5)),
            clouds.With(new Line("harp", "0.1.2. 3.2.1. 0.2.3. 4.2.1.", Loudness: .7)),
            ridge with { Key = 3 },
            new("Am7 Em C G Am7 Em C Dsus4", .95, .8,
                new("pad", "x--"),
                new("harp", "0.1.2. 3.4.3. 2.1.2. 0..... 0.2.1. 4.3.2. 1.2.3. 4.....", Loudness: .8),
                new("flute", "12_ 12_ 4_ 4G4 4D5 12B4 12_ 12_ 4E5 4D5 4C5 12D5", Loudness: .6),
                new("bells", "0..... ...... ...... ..4... 2.....", Loudness: .35),
                new("double", "r-- r-- r-- r-f r-- r-- r-- r->", Loudness: .7)));
}
