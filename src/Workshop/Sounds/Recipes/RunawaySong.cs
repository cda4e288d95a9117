using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// Music for the worst moments among the machines: a wheel that has lost a tooth, in seven-eight
/// time, too fast. And something sings above it.
/// </summary>
internal static class RunawaySong
{
    private static readonly Part wheel = new("Gm Gm Ab/G Gm", .95, 1.1,
        new("pulse", "0.1.2.1.3.2.1. 0.1.2.3.1.2.4."),
        new("grit", "R.r.r.. R.r.r.f", Loudness: .9),
        new("kick", "X.x.x.. X.x.x.x X.x.x.. X.xxx.x"),
        new("block", "x..x..x.x..x.. x..x..x.x.x.x.", Loudness: .6),
        new("hat", "x,x,x,,", Loudness: .6));

    private static readonly Part tooth = new("Gm Gm Ab Gm Gm Eb Cm D", .92, 1.02,
        new("brass", "4G4 4D5 6Bb4 4A4 4Bb4 6G4 4Ab4 4Eb5 6C5 4Bb4 4A4 6G4 4G4 4D5 6G5 4Eb5 4Bb4 6G4 4C5 4Eb5 6G5 4F#5 4D5 6A4", Loudness: .95),
        new("strings", "x------", Loudness: .6),
        new("pulse", "0.1.2.1.3.2.1. 0.1.2.3.1.2.4. 0.2.1.3.2.1.3.", Loudness: .7),
        new("grit", "R.r.r.. R.r.r.> R.r.r.. R.rfr.>", Loudness: .9),
        new("kick", "X.x.x.. X.x.x.x", Loudness: .9),
        new("snare", "..X.X.. ..X.X.x ..X.X.. ..X.XxX", Loudness: .75),
        new("hat", "x,x,x,, x,x,xx,", Loudness: .6),
        new("cymbal", "X...... ....... ....... ....... X...... ....... ....... .......", Loudness: .5));

    private static readonly Part heart = new("Eb Bb/D Cm Gm Ab Eb/G F Bb Eb Bb/D Cm Gm Ab Bb Eb D", .88, 1.1,
        new("horn", "8G4 6Bb4 8Bb4 6F4 8Eb5 6C5 14D5 8C5 6Eb5 8Bb4 6G4 8A4 6C5 8Bb4 6D5 " +
            "8G4 6Bb4 8F5 6D5 8Eb5 6G5 14D5 8C5 6Ab4 8Bb4 6F5 8Eb5 6Bb4 8A4 6F#4"),
        new("choir", "x------", Loudness: .8),
        new("strings", "x------", Loudness: .7),
        new("pulse", "0.1.2.1.3.2.1. 0.1.2.3.1.2.4. 0.2.1.3.2.1.3.", Loudness: .5),
        new("double", "R---r-. R---r->"),
        new("drum", "X...x.. X...x.x X...x.. X.x.xxx"),
        new("ride", "x,x,x,,", Loudness: .7),
        new("cymbal", "X...... ....... ....... ....... ....... ....... ....... .......", Loudness: .6));

    private static readonly Part sparks = new("Gm Ab Gm F Gm Ab Cm D", 1.05, 1,
        new("brass", "X--.x.. X--.x.. X--.x.. x.x.x.x X--.x.. X--.x.. X------ .......", Loudness: .65),
        new("bows", "0.0.1.0.2.1.0. 0.1.0.2.0.1.3. 2.1.0.1.2.3.1. 3.2.1.0.1.2.4. 0.2.1.3.2.4.3.", Loudness: .8),
        new("grit", "R.r.r.. R.r.r.f R.r.r.. R.r.r.> R.r.r.. R.r.r.f R------ R.r.r.>"),
        new("drum", "X...x.. X...x.. X...x.x X.x.xxx X...x.. X...x.. X...... x.xxxxx"),
        new("block", "x..x..x.x..x.. x..x..x.x.x.x.", Loudness: .5),
        new("cymbal", "X...... ....... X...... ....... X...... ....... X...... .......", Loudness: .45));

    public static readonly Song Score =
        new("runaway", Tempo: 138, Steps: 14, Hall: 1.6, Loops: true,
            wheel,
            tooth,
            tooth.With(
                new("brass", "4G4 4D5 6Bb4 4D5 4C5 6Bb4 4C5 4Eb5 6Ab4 4D5 4Bb4 6G4 4Bb4 4D5 6G5 4G5 4Eb5 6Bb4 4Eb5 4C5 6G4 4A4 4D5 6F#5", Loudness: .95),
                new("tom", "......x ....... ....x.x .......", Loudness: .7)),
            heart,
            sparks,
            tooth.With(new Line("choir", "x------", Loudness: .6)) with { Key = 3 },
            heart with { Key = 3 },
            sparks with { Key = 3 },
            // It runs on with nothing left to drive. The listener counts the turns.
            new("Bbm Bbm Gb Gb Ebm Ebm D D", .7, 1,
                new("pad", "x------", Loudness: .9),
                new("bells", "0...... ....... ..3.... .......", Loudness: .45),
                new("reed", "14_ 8_ 6F4 8Bb4 6Db5 14_ 8_ 6Eb4 8Gb4 6Bb4 8A4 6F#4 14_", Loudness: .8),
                new("block", "x...... .......", Loudness: .5),
                new("snare", "....... ....... ....... ....... ....... ....... ,.,.,.. ,,,xxxx", Loudness: .5),
                new("swell", "....... ....... ....... ....... ....... ....... ....... X......", Loudness: .6)),
            heart with { Key = -2 },
            wheel.With(new("tom", "....... ....x.x ....... x.xxxxx", Loudness: .7), new("bows", "0.0.1.0.2.1.0. 0.1.0.2.0.1.3.", Loudness: .7)),
            tooth.With(
                new("horn", "14D4 14G4 14Eb4 14D4 14Bb4 14G4 14G4 8F#4 6A4", Loudness: .6),
                new("tom", "......x ....... ....x.x .......", Loudness: .6)),
            heart.With(new("kick", "X.x.x.. X.x.x.x", Loudness: .8), new("snare", "..X.X.. ..X.X.x ..X.X.. ..X.XxX", Loudness: .7)),
            sparks.With(new Line("strings", "x------", Loudness: .7)));
}
