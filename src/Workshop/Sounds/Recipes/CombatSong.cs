using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Marching strings and brass. In the middle, the horns rise above them, a third higher than the home key.</summary>
internal static class CombatSong
{
    private static readonly Part march = new("Em Em C D Em Em Am B", .9, 1,
        new("brass", "6E4 2B4 8B4 4C5 4B4 6G4 2F#4 6E4 2G4 8C5 4A4 4F#4 8A4 6E4 2B4 4E5 4D5 4B4 4G4 8B4 6C5 2B4 4A4 4E4 4F#4 4B4 8D#5", Loudness: .95),
        new("bows", "0.00.0.00.0.1.2. 0.01.0.02.1.0.1. 0.00.2.00.1.2.1. 2.20.1.10.2.1.0.", Loudness: .75),
        new("grit", "R..r..r. R..r.rf> R..r..o. R.r.f.t>", Loudness: .85),
        new("kick", "X...x... X..x.x.. X...x... X..x.xx."),
        new("snare", "..X...X. ..X...X. ..X...X. ..X..xXx", Loudness: .75),
        new("hat", ",x,x,x,x ,x,xx,,x", Loudness: .8),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5));

    private static readonly Part banner = new("Em C G D Em C Am B Em C G D Am C B B", .9, 1.08,
        new("horn", "8E4 4G4 4B4 12C5 4B4 8B4 4D5 4B4 12A4 4F#4 8G4 4B4 4E5 8E5 4D5 4C5 6C5 2B4 8A4 12B4 4D#4 " +
            "8E4 4G4 4B4 12C5 4B4 8B4 4D5 4B4 12A4 4F#4 8A4 4C5 4E5 12E5 4C5 8D#5 8B4 12F#4 4_"),
        new("choir", "x---", Loudness: .7),
        new("strings", "x---", Loudness: .8),
        new("pulse", "0.2.1.2.3.2.1.2. 0.1.2.1.3.1.2.4. 0.3.2.1.2.3.4.2.", Loudness: .6),
        new("bass", "r--rr-f- r--rf-r> r--rr-o- r-f-r-t>"),
        new("kick", "X.....x. ..x.x... X.....x. ..x.x.xx"),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .8),
        new("ride", "x,x,x,x,", Loudness: .7),
        new("cymbal", "X... .... .... .... .... .... .... .... X... .... .... .... .... .... .... ....", Loudness: .6));

    private static readonly Part charge = new("C D Em B", 1.05, .95,
        new("brass", "X--x..x- X--x..x- X------- ....x.x.", Loudness: .7),
        new("bows", "0.12.1.20.1.2.3. 0.12.1.23.2.1.0. 0.00.0.00.0.1.0. 0...1...2...1.2."),
        new("grit", "R..r..f. R..r..f> R.r.o.r. R...r.f>", Loudness: .85),
        new("strings", "x---", Loudness: .55),
        new("drum", "X..x..x. X..x..x. X....... x.x.x.xx"),
        new("snare", "..X...X. ..X.x.X. ........ ......xx", Loudness: .6),
        new("cymbal", ".... .... X... ....", Loudness: .6));

    private static readonly Part drums = new("Em Em C D", 1, 1.1,
        new("bows", "0.00.0.00.0.1.2. 0.00.0.00.2.1.0."),
        new("grit", "R..r..r. R..r..f> R..r..r. R.r.f.t>", Loudness: .8),
        new("kick", "X...x... X...x..x X...x... X.x.x.x."),
        new("tom", "........ ......x. ........ ..x.x.xx", Loudness: .7),
        new("shaker", ".,x,.,x,", Loudness: .5));

    public static readonly Song Score =
        new("combat", Tempo: 128, Steps: 16, Hall: 1.7, Loops: true,
            drums,
            march,
            new("G D Am Em G D C B", .95, 1.02,
                new("horn", "6D5 2B4 8G4 6D5 2E5 8F#5 6E5 2C5 8A4 4B4 4E5 8G4 6G5 2F#5 4D5 4B4 8A4 4D5 4F#5 6G5 2E5 8C5 8D#5 8F#5"),
                new("strings", "x---", Loudness: .8),
                new("brass", "....x... ..x..... ....x... ......xx", Loudness: .5),
                new("bass", "r.rr.rf. r.rr.ro> r.rr.rf. r.rf.rt>"),
                new("pulse", "0.2.1.2.3.2.1.2. 0.1.2.1.3.1.2.4.", Loudness: .6),
                new("kick", "X..x..x. X..xx... X..x..x. X..x.x.x"),
                new("snare", "..X...X. ..X...X, ..X...X. ..X.,.XX", Loudness: .75),
                new("hat", "x,x,x,x, x,x,x,xx", Loudness: .8),
                new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .5)),
            new("Em F/E Em F/E C D Am B7", .95, 1.15,
                new("double", "R...r..r ..r...>. R...r..r ..r.f.>.", Loudness: .9),
                new("pulse", "0...1..0..2...1. ..0..1...2..3... 0..2...1..3...2.", Loudness: .8),
                new("drum", "X..,..x. ....x.,, X..,..x. x..x..xx", Loudness: .8),
                new("choir", "x--- x--- x--- x--- x---", Loudness: .6),
                new("reed", "16_ 4_ 4A4 4C5 4F4 16_ 4_ 4C5 4A4 4B4 6E4 2G4 8C5 6F#4 2A4 8D5 4C5 4B4 4A4 4E4 8F#4 8A4", Loudness: .7),
                new("shaker", ".,x,.,x, .,x,x,x,", Loudness: .5),
                new("snare", "........ ........ ........ ........ ....x... ....x... ....x.x. x.x.xxxx", Loudness: .5),
                new("swell", ".... .... .... .... .... .... .... .X..", Loudness: .6)),
            new("Em C G D Em C Am B", 1, 1.08,
                new("horn", "6E4 2B4 8B4 4C5 4B4 4G4 4E4 6G4 2D5 8D5 4E5 4D5 8A4 6E5 2B4 4E5 4F#5 6G5 2E5 8C5 6E5 2C5 4A4 4C5 8B4 4D#5 4F#5"),
                new("brass", "8G4 8E4 8E4 8G4 8B4 8G4 8F#4 8D4 8G4 8B4 8E4 8G4 8C5 8E4 8F#4 8B4", Loudness: .6),
                new("strings", "x---", Loudness: .8),
                new("bows", "0.00.0.01.0.2.1. 2.20.1.10.2.1.0. 0.01.2.10.2.1.2. 3.21.2.10.1.2.3.", Loudness: .7),
                new("bass", "r.rr.rf. r.rr.ro> r.rr.rt. r.rf.rf>"),
                new("kick", "X..x..x. X..xx.x. X..x..x. X.xx.x.x"),
                new("snare", "..X...X. ..X..,X, ..X...X. ..X.,xXX", Loudness: .8),
                new("hat", "x,x,x,x, x,x,x,xx", Loudness: .8),
                new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6)),
            charge with { Chords = "C D Eb D" },
            banner with { Key = 3 },
            march with { Key = 3 },
            charge.With(new Line("choir", "x---", Loudness: .6)) with { Key = 3 },
            // Smoke. The horns' key descends to ours, one note at a time.
            new("Gm Gm Eb Eb C C B B", .7, 1,
                new("pad", "x---", Loudness: .9),
                new("double", "R------- ......r. R------- ......r.", Loudness: .7),
                new("reed", "16_ 8_ 4D4 4G4 12Bb4 4G4 16_ 8_ 4G4 4C5 12E5 4C5 12D#5 4B4 16_", Loudness: .8),
                new("drum", "x..,.... ........", Loudness: .6),
                new("snare", "........ ........ ........ ........ ........ ........ ,.,.,.,. ,,,,xxxx", Loudness: .5),
                new("swell", ".... .... .... .... .... .... .... .X..", Loudness: .6)),
            drums.With(new Line("strings", "x---", Loudness: .6)),
            march.With(new("strings", "x---", Loudness: .7), new("tom", "........ ......x. ........ ..x.x.xx", Loudness: .7)),
            banner,
            charge.With(new Line("choir", "x---", Loudness: .6)));
}
