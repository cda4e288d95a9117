using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The second song for the worst moments: strings that don't stop, and a melody that falls and gets up again.</summary>
internal static class LastStandSong
{
    private static readonly Part engine = new("Cm Cm Ab/C Cm", .9, 1.08,
        new("bows", "0.0.1.0.0.2.0.1. 0.0.1.0.3.2.1.0.", Loudness: .9),
        new("grit", "R.r.r..r R.r.r.f>", Loudness: .9),
        new("kick", "X.x...x. X.x..x.x", Loudness: .9),
        new("tom", "........ ....x.x. ........ x.x.xxxx", Loudness: .7),
        new("hat", "x,,,x,,,x,,,x,x,", Loudness: .7));

    private static readonly Part fall = new("Cm Ab Eb Bb Cm Ab Fm G", .92, 1.02,
        new("horn", "6G5 2F5 4Eb5 4D5 8C5 8Eb5 6G5 2F5 4Eb5 4Bb4 12D5 4_ 6Eb5 2D5 4C5 4G4 8Ab4 8C5 6F5 2Eb5 4D5 4C5 8B4 8D5"),
        new("strings", "x---", Loudness: .7),
        new("bows", "0.0.1.0.0.2.0.1. 0.1.2.1.3.2.1.0.", Loudness: .7),
        new("grit", "R.r.r..r R.r.r.f>", Loudness: .9),
        new("kick", "X.x...x. X.x..x.x", Loudness: .9),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .8),
        new("hat", "x,,,x,,,x,,,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5));

    private static readonly Part stand = new("Ab Bb Cm Cm Ab Bb Eb G", .95, 1.05,
        new("brass", "4Ab4 4C5 8Eb5 4D5 4Bb4 8F4 6G4 2Ab4 4G4 4Eb4 12C5 4_ 4Ab4 4C5 8Eb5 4D5 4F5 8D5 6Eb5 2D5 4Bb4 4G4 12B4 4_"),
        new("choir", "x---", Loudness: .6),
        new("bows", "0.0.1.0.0.2.0.1. 0.1.2.1.3.2.1.0. 0.2.1.0.2.3.1.2.", Loudness: .7),
        new("bass", "r.rr.rf. r.rr.ro> r.rr.rt. r.rf.rf>"),
        new("kick", "X..x..x. X..xx.x. X..x..x. X.xx.x.x"),
        new("snare", "....X... ....X.,x ....X... ..x.X.XX", Loudness: .85),
        new("ride", "x,x,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6));

    private static readonly Part sunrise = new("C G/B Am F C/E F Dm G C G/B Am F Dm G C C", .88, 1.1,
        new("horn", "8C5 4D5 4E5 12D5 4B4 8C5 4B4 4A4 12A4 4C5 8G4 4C5 4E5 12F5 4E5 8D5 4C5 4A4 12B4 4G4 " +
            "8C5 4D5 4E5 12D5 4F5 8E5 4D5 4C5 12A4 4C5 8F5 4E5 4D5 8D5 8B4 28C5 4_"),
        new("strings", "x---", Loudness: .9),
        new("brass", "x--..... ........ x--..... ....x-x-", Loudness: .45),
        new("harp", "0.1.2.3.4.3.2.1. 0.2.1.3.2.4.3.2. 0.1.3.2.4.5.4.2.", Loudness: .6),
        new("bass", "r--rr-f- r--rf-r> r--rr-o- r-f-r-t>"),
        new("kick", "X.....x. ..x.x... X.....x. ..x.x.xx"),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .75),
        new("ride", "x,x,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... .... .... .... ....", Loudness: .6));

    private static readonly Part lament = fall.Without("horn").With(new Line("reed",
        "6Eb4 2D4 8C4 8C4 8Eb4 6G4 2F4 8Eb4 12F4 4_ 6G4 2F4 8Eb4 8Eb4 8Ab4 6Ab4 2G4 8F4 8G4 8B4", Loudness: .9));

    public static readonly Song Score =
        new("last-stand", Tempo: 144, Steps: 16, Hall: 1.5, Loops: true,
            engine,
            fall,
            stand,
            lament,
            stand.With(new Line("tom", "......x. ....x... ....x.x. ..x.....", Loudness: .6)) with { Chords = "Ab Bb Cm Cm Ab Bb Eb B" },
            sunrise with { Key = 4 },
            fall with { Key = -8 },
            stand with { Key = 4 },
            // Ash, and a few drops. The way back descends in thirds.
            new("G#m G#m E E C C G G", .7, 1,
                new("pad", "x---", Loudness: .9),
                new("drum", "x.....,. ........", Loudness: .7),
                new("reed", "16_ 8_ 4D#4 4G#4 12B4 4G#4 16_ 8_ 4G4 4C5 12E5 4C5 12D5 4B4 16_", Loudness: .8),
                new("kalimba", "0...2... ........ 1...3... ........", Loudness: .6),
                new("snare", "........ ........ ........ ........ ........ ........ ,.,.,.,. ,,,,xxxx", Loudness: .5),
                new("swell", ".... .... .... .... .... .... .... X...", Loudness: .6)),
            engine.With(new Line("choir", "x---", Loudness: .6)),
            fall.With(new Line("choir", "x---", Loudness: .6)),
            stand.With(new Line("strings", "x---", Loudness: .7)),
            lament.With(new Line("choir", "x---", Loudness: .6)),
            sunrise,
            engine.With(new Line("brass", "X--..... x....... X--..... ....x.x.", Loudness: .6)));
}
