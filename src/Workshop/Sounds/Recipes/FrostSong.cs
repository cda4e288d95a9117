using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A battle on the ice planet: three heavy beats, voices, and glass. Nothing drives it like an engine.</summary>
internal static class FrostSong
{
    private static readonly Part Wind = new("Fm Fm Gb/F Fm", .8, 1,
        new("choir", "x--", Loudness: .7),
        new("bells", "0..... ...4.. ..2... .....5", Loudness: .5),
        new("drum", "X...,. x..,xx"),
        new("ride", "x.,.,.", Loudness: .7));

    private static readonly Part Giant = new("Fm Db Bbm C Fm Db Gb C", .95, 1.05,
        new("horn", "8F4 4Ab4 8Db5 4Ab4 8Bb4 4Db5 12C5 8C5 4F5 8F5 4Db5 8Bb4 4Db5 8G4 4E4"),
        new("choir", "x--", Loudness: .8),
        new("bows", "0.01.0 0.02.1", Loudness: .7),
        new("double", "R--r-> R-r-f-"),
        new("drum", "X...x. X..xxx"),
        new("snare", "..X... ..X.,x", Loudness: .6),
        new("ride", "x,x,x,", Loudness: .7),
        new("cymbal", "X.. ... ... ...", Loudness: .5));

    private static readonly Part Lights = new("Ab Eb Fm Db Ab Eb Bbm C", .85, 1,
        new("flute", "4C5 4Eb5 4Ab5 8G5 4Eb5 8Ab5 4F5 12F5 4Eb5 4C5 4Ab4 8Bb4 4G4 4Bb4 4Db5 4F5 12E5"),
        new("strings", "x--", Loudness: .8),
        new("bells", "0.2.4. 1.3.5.", Loudness: .5),
        new("harp", "0.1.2. 3.4.5.", Loudness: .8),
        new("double", "R----- r---f-"),
        new("drum", "X..... ...,x.", Loudness: .8),
        new("ride", "x.x.x.", Loudness: .6));

    public static readonly Song Score =
        new("frost", Tempo: 112, Steps: 12, Hall: 4, Loops: true,
            Wind,
            Giant,
            Lights,
            Giant.With(new Line("strings", "x--", Loudness: .7)),
            Lights with { Key = 4 },
            // The ice listens.
            new("Am F Db C", .65, .9,
                new("pad", "x--"),
                new("bells", "4..... ...... ..3... ......", Loudness: .5),
                new("drum", "x..... ......", Loudness: .6)),
            Wind,
            Giant.With(new Line("brass", "x-..x- ....xx", Loudness: .5)),
            Lights,
            Giant);
}
