using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Light steps in three, for ground that nobody knows yet.</summary>
internal static class ExplorationSong
{
    public static readonly Song Score =
        new("exploration", Tempo: 96, Steps: 12, Hall: 3, Loops: true,
            new("G A/G G A/G Em Bm C D", .85, .95,
                new("pad", "x--", Loudness: .8),
                new("kalimba", "0.2.1. .3.1.. 0.1.2. ..3.2. 0.2.3. .1.2.. 4.2.1. .3..1."),
                new("double", "r-- ... r-- ..f r-- r-- r-- r->", Loudness: .7)),
            new("G A/G G A/G Em Bm C D", .8, .95,
                new("pad", "x--", Loudness: .8),
                new("flute", "4G4 8D5 4E5 4C#5 4A4 8B4 4D5 12C#5 4E5 4G5 4F#5 8D5 4B4 4C5 4E5 4G5 8A4 4_", Loudness: .85),
                new("kalimba", "0.2.1. .3.1.. 0.1.2. ..3.2.", Loudness: .75),
                new("double", "r-- r-f r-- r-f r-- r-t r-- r->", Loudness: .8),
                new("shaker", "x.,.,. x.,.x.", Loudness: .5),
                new("block", "...... ....x. ...... ..x.,.", Loudness: .3)),
            new("Em C Am D Em C Am B7", .85, .95,
                new("reed", "6B4 2A4 4G4 8E4 4G4 6A4 2B4 4C5 8A4 4F#4 6G4 2A4 4B4 8C5 4E5 4C5 4B4 4A4 8B4 4D#5", Loudness: .85),
                new("strings", "x--", Loudness: .6),
                new("harp", "0.1.2. 3.2.1. 0.2.3. 4.2.1.", Loudness: .8),
                new("double", "r-- r-f r-- r-> r-- r-t r-f r->"),
                new("drum", "x..... ....,. x..... ..,.,.", Loudness: .5),
                new("shaker", "x.,.,. x.,.x. x.,.,. ,.x.x.", Loudness: .5)),
            new("Cmaj7 D/C Cmaj7 D/C G Bm Em Dsus4,D", .9, .95,
                new("strings", "x--", Loudness: .6),
                new("flute", "4_ 4G4 4E5 8F#5 4D5 4E5 4C5 4G4 12A4 4B4 4D5 4G5 8F#5 4D5 4E5 4B4 4G4 12A4", Loudness: .8),
                new("reed", "8E4 4_ 4_ 8A4 8G4 4E4 8F#4 4D4 8D4 4G4 4F#4 8B4 8G4 4E4 4G4 8F#4", Loudness: .5),
                new("bells", "...... ...4.. ...... ..3.5. ...... ...4.. ...... ..5.3.", Loudness: .4),
                new("kalimba", "0.2.1. .3.2.. 0.3.1. ..2.4.", Loudness: .65),
                new("double", "r-f r-f r-t r-f r-f r-t r-f r->", Loudness: .9),
                new("drum", "x..... ....,. x..... ..,.,.", Loudness: .6),
                new("shaker", "x.,.x. x.,.,.", Loudness: .5)),
            new("Am7 Em C G Am7 Em C Dsus4", .95, .8,
                new("pad", "x--"),
                new("harp", "0.1.2. 3.4.3. 2.1.2. 0..... 0.2.1. 4.3.2. 1.2.3. 4.....", Loudness: .8),
                new("flute", "12_ 12_ 4_ 4G4 4D5 12B4 12_ 12_ 4E5 4D5 4C5 12D5", Loudness: .6),
                new("bells", "0..... ...... ...... ..4... 2.....", Loudness: .35),
                new("double", "r-- r-- r-- r-f r-- r-- r-- r->", Loudness: .7)));
}
