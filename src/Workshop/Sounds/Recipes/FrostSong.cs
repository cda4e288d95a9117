using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A battle on the ice planet: three heavy beats, voices, and glass. It has no driving engine.</summary>
internal static class FrostSong
{
    private static readonly Part wind = new("Fm Fm Gb/F Fm", .8, 1,
        new("choir", "x--", Loudness: .7),
        new("bells", "0..... ...4.. ..2... .....5", Loudness: .5),
        new("drum", "X...,. x..,xx"),
        new("ride", "x.,.,.", Loudness: .7));

    private static readonly Part giant = new("Fm Db Bbm C Fm Db Gb C", .95, 1.05,
        new("horn", "8F4 4Ab4 8Db5 4Ab4 8Bb4 4Db5 12C5 8C5 4F5 8F5 4Db5 8Bb4 4Db5 8G4 4E4"),
        new("choir", "x--", Loudness: .8),
        new("bows", "0.01.0 0.02.1 0.21.2", Loudness: .7),
        new("double", "R--r-> R-r-f-"),
        new("drum", "X...x. X..xxx"),
        new("snare", "..X... ..X.,x", Loudness: .6),
        new("ride", "x,x,x,", Loudness: .7),
        new("cymbal", "X.. ... ... ...", Loudness: .5));

    private static readonly Part lights = new("Ab Eb Fm Db Ab Eb Bbm C Ab Eb Fm Db Bbm Eb Ab C", .85, 1.05,
        new("flute", "4C5 4Eb5 4Ab5 8G5 4Eb5 8Ab5 4F5 12F5 4Eb5 4C5 4Ab4 8Bb4 4G4 4Bb4 4Db5 4F5 12E5 " +
            "4C5 4Eb5 4Ab5 8Bb5 4G5 8Ab5 4F5 8F5 4Db5 4Bb4 4Db5 4F5 8G5 4Eb5 12Eb5 8E5 4C5"),
        new("strings", "x--", Loudness: .8),
        new("bells", "0.2.4. 1.3.5.", Loudness: .5),
        new("harp", "0.1.2. 3.4.5. 2.4.3. 0.2.1. 4.3.5.", Loudness: .8),
        new("double", "R----- r---f-"),
        new("drum", "X..... ...,x.", Loudness: .8),
        new("ride", "x.x.x.", Loudness: .6));

    private static readonly Part gale = new("Fm Gb/F Fm Eb Db Gb C C", 1, .95,
        new("brass", "X--x.. ....x. X--x.. ..x.x. X--x.. ....x. X----- ......", Loudness: .65),
        new("bows", "0.1.2.3.2.1. 3.2.1.0.1.2. 0.1.2.3.4.3. 2.3.2.1.2.1.", Loudness: .8),
        new("choir", "x--", Loudness: .6),
        new("double", "R-R-r- R---r> R-R-r- R-r-f>", Loudness: .9),
        new("drum", "X..x.. X..x.x X..x.. X.x.xx X..x.. X..x.x X..... x.xxxx"),
        new("cymbal", "X.. ... X.. ... X.. ... X.. ...", Loudness: .45));

    public static readonly Song Score =
        new("frost", Tempo: 112, Steps: 12, Hall: 4, Loops: true,
            wind,
            giant,
            lights,
            giant.With(
                new("strings", "x--", Loudness: .7),
                new("reed", "12C4 12F4 12F4 12G4 12Ab4 12Ab4 12Gb4 12G4", Loudness: .6)),
            gale,
            lights with { Key = 4 },
            gale with { Key = 4 },
            // The ice listens.
            new("Am Am F F Dm Db Db C", .65, .9,
                new("pad", "x--"),
                new("flute", "12_ 8_ 4E5 8C5 4A4 12_ 8_ 4A4 8F4 4Ab4 12_ 12_", Loudness: .7),
                new("bells", "4..... ...... ..3... ......", Loudness: .5),
                new("drum", "x..... ......", Loudness: .6)),
            wind.With(new Line("bows", "0..... 0..0.. 0.0.0. 0.0000", Loudness: .7)),
            giant.With(new("brass", "x-..x- ....xx", Loudness: .5), new("tom", "....x. ...... ..x... ...xxx", Loudness: .7)),
            lights with { Key = -3 },
            lights.With(
                new("horn", "8Ab4 4C5 8Bb4 4G4 8Ab4 4F4 12F4 8C5 4Ab4 8G4 4Bb4 8F4 4Bb4 12G4 " +
                    "8Ab4 4C5 8Eb5 4Bb4 8C5 4Ab4 8Ab4 4F4 8F4 4Db5 8Bb4 4G4 12Ab4 8G4 4E4", Loudness: .6),
                new("snare", "..X... ..X.,x", Loudness: .6)),
            gale.With(new Line("strings", "x--", Loudness: .7)));
}
