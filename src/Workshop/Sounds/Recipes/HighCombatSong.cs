using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The same call in a hurry, with all drums. Then a hymn over half the drums, far from the home key.</summary>
internal static class HighCombatSong
{
    private static readonly Part pulse = new("Bm Bm C Bm", .95, 1.1,
        new("grit", "R..r..r..r..r.f. R..r..r..r..f.>."),
        new("drum", "X.....x. X..x..x. X.....x. X..x.xxx", Loudness: .9),
        new("bows", "0..0..0..0..1.0. 0..1..0..2..1.0.", Loudness: .8),
        new("shaker", "x,,x,,x,,x,,x,x,", Loudness: .5));

    private static readonly Part call = new("Bm G Em F# Bm G C F#", .92, 1,
        new("brass",
            "3B4 3F#5 6F#5 4E5 3D5 3E5 6D5 4B4 3E5 3G5 6G5 4F#5 3F#5 3C#5 10A#4 3B4 3D5 6F#5 4D5 3G5 3F#5 6D5 4B4 3C5 3E5 6G5 4E5 6F#5 6C#5 4A#4",
                Loudness: .9),
        new("strings", "x---", Loudness: .6),
        new("bows", "0..0..1..0..2.1. 0..2..1..2..0.1. 2..1..0..1..2.1. 0..1..2..3..2.1.", Loudness: .75),
        new("grit", "R..r..r..r..r.f. R..r..f..r..t.>. R..r..r..o..r.f. R..r..r.r.f.t.>.", Loudness: .9),
        new("kick", "X..x..x. X..x..x. X..x..x. X..x.xx.", Loudness: .9),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .8),
        new("hat", "x,,x,,x,,x,,x,x,", Loudness: .5),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5));

    private static readonly Part hymn = new("Bm D/A G F# Bm D/A Em F# Bm D/A G F# G A Bm F#", .85, 1.08,
        new("horn", "12B4 4C#5 12D5 4A4 8B4 8D5 16C#5 12D5 4E5 12F#5 4D5 8E5 8B4 12C#5 4A#4 " +
            "12B4 4C#5 12D5 4A4 8B4 8D5 8C#5 8F#5 12D5 4B4 12E5 4C#5 12F#5 4D5 8C#5 8A#4"),
        new("choir", "x---", Loudness: .9),
        new("strings", "x---", Loudness: .7),
        new("pulse", "0..1..2..1..3.2. 0..2..1..3..2.1. 0..1..3..2..4.1.", Loudness: .6),
        new("double", "R---r-f- R---r->-"),
        new("drum", "X....... x.....x. X....... x...x.xx"),
        new("snare", "........ X....... ........ X......x", Loudness: .8),
        new("ride", "x,x,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6));

    private static readonly Part blows = new("Bm G Em F# G A Bm F#", 1.05, 1,
        new("brass", "X-----.. ....x.x. X-----.. ....x.x. X--x..x- X--x..x- X------- ........", Loudness: .6),
        new("double", "R..r..r. R..r..>. R..r..r. R..r..>. R..r..r. R..r..>. R------- R---r-f-"),
        new("bows", "0..0..0..0..1.0. 0.....1.....2... 0..1..0..2..1.0. 2.....1.....0... 0..1..2..1..3.2. " +
            "1..2..3..2..4.3. 0............... 0..0..0..0..1.1.", Loudness: .8),
        new("strings", "x---", Loudness: .6),
        new("drum", "X..x..x. ....x.xx X..x..x. ..x.x.xx X..x..x. X..x.xx. X....... X..x..x."),
        new("shaker", "x,,x,,x,,x,,x,x,", Loudness: .4),
        new("cymbal", "X... .... X... .... X... .... X... ....", Loudness: .45));

    private static readonly Part vow = new("Em Bm C G Em Bm C F#", .82, .95,
        new("choir", "x---"),
        new("horn", "8G4 8B4 12F#4 4D4 8E4 8G4 12B4 4A4 8G4 8E5 12D5 4B4 8C5 8G4 8A#4 8C#5", Loudness: .9),
        new("pulse", "0..1..2..1..3.2. 0..2..1..3..2.1.", Loudness: .7),
        new("double", "R---r-f- R---r->- R---f-r- R---r->-"),
        new("drum", "X....... x.....x. X....... x...x.xx"),
        new("tom", "......x. ........ ....x.x. ..x.....", Loudness: .6),
        new("shaker", "x,,x,,x,,x,,x,x,", Loudness: .45));

    public static readonly Song Score =
        new("high-combat", Tempo: 150, Steps: 16, Hall: 1.5, Loops: true,
            pulse,
            call,
            vow,
            new("Bm A G F# Bm A G F#", .92, 1.03,
                new("bows", "0.1.2.3.2.1.2.1. 0.1.2.3.4.3.2.1. 3.2.1.2.0.1.2.3. 4.3.2.1.2.1.0.1."),
                new("brass", "X..x..x..x..X... X..x..x..x..X.x. X..x..x..x..X... X..x..x.X.x.X.x.", Loudness: .5),
                new("reed", "16_ 16_ 16_ 16_ 6F#4 6B4 4D5 6C#5 6A4 4E5 6D5 6B4 4G4 8A#4 8C#5", Loudness: .7),
                new("grit", "R..r..r..r..r.f. R..r..r..r..t.>.", Loudness: .9),
                new("kick", "X..x..x. X.x.x.x. X..x..x. X..x.x.x", Loudness: .9),
                new("snare", "....X... ....X..x ....X... ..x.X.xx", Loudness: .8),
                new("hat", "x,x,x,x, x,x,xxx,", Loudness: .5)),
            new("Dm Bb Gm A Dm Bb Eb F#", 1, 1.08,
                new("horn", "3B4 3F#5 6F#5 4E5 3D5 3E5 6D5 4B4 3E5 3G5 6G5 4F#5 3F#5 3C#5 10A#4 3B4 3D5 6F#5 4D5 3G5 3F#5 6D5 " +
                    "4B4 3C5 3E5 6G5 4E5 6D#5 6C#5 4G4", Shift: 3),
                new("strings", "x---", Loudness: .8),
                new("choir", "x---", Loudness: .4),
                new("brass", "x-....x- ....x... x-....x- ....x.x.", Loudness: .5),
                new("bass", "r.rr.rf. r.rr.ro> r.rr.rt. r.rf.rf>"),
                new("bows", "0..0..1..0..2.1. 0..2..1..2..0.1. 2..1..0..1..2.1. 0..1..2..3..2.1.", Loudness: .6),
                new("kick", "X..x..x. X..xx.x. X..x..x. X.xx.x.x"),
                new("snare", "....X... ....X.,x ....X... ..x.X.XX", Loudness: .85),
                new("hat", "x,x,x,x, x,x,x,xx", Loudness: .5),
                new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6)),
            blows,
            hymn with { Key = 4 },
            call with { Key = -8 },
            blows with { Key = 4 },
            // Only heartbeats. D sharp becomes D, and the old key is near.
            new("D#m D#m B B G G F# F#", .7, 1,
                new("pad", "x---", Loudness: .9),
                new("drum", "x..x.... ........", Loudness: .7),
                new("flute", "16_ 8_ 4A#4 4D#5 12F#5 4D#5 16_ 8_ 4B4 4D5 12G5 4D5 12C#5 4A#4 16_", Loudness: .7),
                new("double", "R------- ........", Loudness: .7),
                new("snare", "........ ........ ........ ........ ........ ........ ,.,.,.,. ,,,,xxxx", Loudness: .5),
                new("swell", ".... .... .... .... .... .... .... X...", Loudness: .6)),
            pulse.With(new Line("tom", "......x. ....x.x. ......x. x.x.xxxx", Loudness: .7)),
            call.With(new("choir", "x---", Loudness: .6), new("tom", "......x. ........ ....x.x. ..x.....", Loudness: .6)),
            vow.With(new Line("strings", "x---", Loudness: .7)),
            hymn,
            blows.With(new Line("choir", "x---", Loudness: .6)));
}
