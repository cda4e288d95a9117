using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>For battles with machines: everything ticks, and only the melody is alive.</summary>
internal static class MachineCombatSong
{
    private static readonly Part ticking = new("Dm Dm Bb/D Dm", .95, 1.1,
        new("pulse", "0.1.2.1.0.1.3.1. 0.1.2.1.3.2.1.2."),
        new("grit", "R..rr..r R..rr.f>", Loudness: .8),
        new("block", "x..x..x..x..x.x.", Loudness: .6),
        new("kick", "X...X... X...X.x. X...X... X.x.X.xx"),
        new("hat", ",.x.,.x.", Loudness: .6));

    private static readonly Part tune = new("Dm Bb Gm A Dm Bb C A", .9, 1,
        new("reed", "6D4 2A4 4Bb4 4A4 4F4 4D4 8F4 6G4 2D5 4Eb5 4D5 4C#5 4A4 8E4 6D4 2A4 4Bb4 4A4 4D5 4Bb4 8F4 6E4 2G4 4C5 4Bb4 12A4 4_", Loudness: 1.3),
        new("pulse", "0.1.2.1.0.1.3.1. 0.2.1.2.3.2.1.2. 0.1.3.1.2.1.3.2.", Loudness: .8),
        new("strings", "x---", Loudness: .5),
        new("grit", "R..rr..r R..rr.f>", Loudness: .9),
        new("kick", "X...X... X...X.x."),
        new("snare", "..X...X. ..X...X. ..X...X. ..X..xX,", Loudness: .7),
        new("block", "x..x..x..x..x.x.", Loudness: .4),
        new("hat", ",xx,,xx, ,xx,,xxx", Loudness: .5),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5));

    private static readonly Part strike = new("Dm Bb Gm A Dm Bb C A", 1, 1.08,
        new("brass", "6D4 2A4 4Bb4 4A4 4F4 4D4 8F4 6G4 2D5 4Eb5 4D5 4C#5 4A4 8E4 6D5 2A4 4Bb4 4A4 4D5 4F5 8Bb4 6E5 2C5 4G4 4Bb4 8A4 8C#5"),
        new("strings", "x---", Loudness: .8),
        new("pulse", "0.1.2.1.0.1.3.1. 0.2.1.2.3.2.1.2. 0.1.3.1.2.1.3.2.", Loudness: .7),
        new("grit", "R..rr..r R.rrr.f>", Loudness: .9),
        new("kick", "X..xX..x X..xX.xx"),
        new("snare", "..X...X. ..X..,X, ..X...X. ..X.xxXX", Loudness: .8),
        new("hat", "x,x,x,x, x,x,x,xx", Loudness: .55),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6));

    private static readonly Part dream = new("Bb F/A Gm Dm Eb Bb/D Cm D Bb F/A Gm Dm Eb F Bb A", .88, 1.08,
        new("horn", "8D5 8F5 12C5 4A4 8Bb4 4D5 4G5 12F5 4D5 8G4 4Bb4 4Eb5 12D5 4Bb4 8C5 4Eb5 4G4 8A4 8F#4 " +
            "8D5 8F5 12C5 4F5 8G5 4D5 4Bb4 12A4 4D5 8Eb5 4G5 4Eb5 8F5 4C5 4A4 12D5 4Bb4 8C#5 8A4"),
        new("strings", "x---", Loudness: .8),
        new("choir", "x---", Loudness: .5),
        new("pulse", "0.1.2.1.0.1.3.1. 0.2.1.2.3.2.1.2. 0.1.3.1.2.1.3.2.", Loudness: .5),
        new("bass", "r--rr-f- r--rf-r> r--rr-o- r-f-r-t>"),
        new("kick", "X.....x. ..x.x... X.....x. ..x.x.xx"),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .75),
        new("ride", "x,x,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... .... .... .... .... X... .... .... .... .... .... .... ....", Loudness: .6));

    public static readonly Song Score =
        new("combat-machines", Tempo: 120, Steps: 16, Hall: 1.6, Loops: true,
            ticking,
            tune,
            new("F C Gm Dm F C Gm A", .95, 1.03,
                new("horn", "6C5 2F5 4E5 4D5 8C5 8G4 6Bb4 2D5 4G5 4F5 12D5 4_ 6A4 2C5 4F5 4E5 4G5 4E5 8C5 4D5 4Bb4 4G4 4Bb4 8A4 8C#5"),
                new("choir", "x---", Loudness: .6),
                new("bows", "0.01.0.10.2.1.0. 0.01.0.20.1.2.1.", Loudness: .7),
                new("bass", "r.rr.rf. r.rr.ro> r.rr.rf. r.rf.rt>"),
                new("bells", "....2... ........ ....3... ..1.....", Loudness: .35),
                new("kick", "X...X..x X...X.x."),
                new("snare", "..X...X. ..X...X, ..X...X. ..X.,xXX", Loudness: .75),
                new("hat", "x,x,x,x, x,x,x,xx", Loudness: .5),
                new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5)),
            new("Dm Eb/D Dm Eb/D", .85, 1.05,
                new("choir", "x---", Loudness: .9),
                new("bells", "0...2...1...3... ..4...2...3...1. 0...3...2...4... ..1...3...2...5.", Loudness: .5),
                new("double", "R..r..r. R..r..f."),
                new("drum", "X..,..x. X..x..xx", Loudness: .8),
                new("block", "x..x..x..x..x.x. x..x..x..x.x.xxx", Loudness: .6),
                new("tom", "........ ........ ........ x.x.xxxx", Loudness: .7),
                new("swell", "........ ........ ........ ..X.....", Loudness: .6)),
            strike,
            dream,
            tune.With(new Line("bells", "....2... ..1..... ....3... ........", Loudness: .4)) with { Key = 3 },
            strike with { Key = 3 },
            // All wheels stop. Only a lamp blinks, and the D flat of a foreign key is the C sharp that leads home.
            new("Fm Fm Db Db Bbm Bbm A A", .7, 1,
                new("pad", "x---", Loudness: .9),
                new("reed", "16_ 8_ 4C4 4F4 12Ab4 4F4 16_ 8_ 4F4 4Bb4 12Db5 4Bb4 12C#5 4A4 16_", Loudness: .8),
                new("kalimba", "4....... ........ 3....... ........", Loudness: .6),
                new("double", "R------- ........", Loudness: .7),
                new("block", "........ ........ ........ ........ ........ ........ x...x... x.x.xxxx", Loudness: .6),
                new("swell", ".... .... .... .... .... .... .... .X..", Loudness: .6)),
            ticking.With(new Line("tom", "x....... ......x. ....x... x.x.xxxx", Loudness: .7)),
            strike.With(new("choir", "x---", Loudness: .6), new("tom", "......x. ........ ....x.x. ..x.....", Loudness: .6)),
            dream.With(
                new("brass", "x--..... ........ x--..... ....x-x-", Loudness: .5),
                new("bows", "0.01.0.10.2.1.0. 0.01.0.20.1.2.1.", Loudness: .6)),
            new("Dm Bb C A", 1, .95,
                new("brass", "X--x..x- X--x..x- X------- ....x.x.", Loudness: .7),
                new("pulse", "0.1.2.3.4.3.2.1. 0.1.2.1.3.2.1.2.", Loudness: .9),
                new("grit", "R..rr..r R..rr.f>"),
                new("block", "x..x..x..x..x.x.", Loudness: .5),
                new("drum", "X..x..x. X..x..x. X....... x.x.x.xx"),
                new("hat", ",.x.,.x.", Loudness: .5)));
}
