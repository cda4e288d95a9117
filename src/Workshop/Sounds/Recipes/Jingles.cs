using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A few bars for special occasions.</summary>
internal static class Jingles
{
    public static readonly Song[] All =
    [
        // What is captured is often a goal too: then both jingles begin together, so they share their tempo and their first chord.
        new("capture-done", Tempo: 144, Steps: 16, Hall: 1.4, Loops: false,
            new Part("G", 1, 1,
                new("brass", "2D4 2G4 2B4 2A4 8D5", Loudness: .8),
                new("strings", "x-x-x---", Loudness: .7),
                new("kick", "X...X...", Loudness: .8),
                new("harp", "0.1.2.3.4.......", Loudness: .8))),

        new("objective-done", Tempo: 144, Steps: 16, Hall: 1.6, Loops: false,
            new Part("G D", 1, 1,
                new("horn", "2G4 2D5 4E5 4D5 4B4 16A4"),
                new("harp", "0.1.2.3.4.5.4.3. 4...", Loudness: .8),
                new("strings", "x--- x---", Loudness: .6),
                new("bass", "r---f--- r-------", Loudness: .8),
                new("drum", "X.....x. X.......", Loudness: .7))),

        new("wave-incoming", Tempo: 126, Steps: 16, Hall: 1.8, Loops: false,
            new Part("Em F/E", .9, 1.1,
                new("brass", "6E3 2B3 4C4 4B3 16C4"),
                new("drum", "X...X.x. X.x.X..."),
                new("grit", "R--.R.r. R-------", Loudness: .9),
                new("choir", "x--- x---", Loudness: .5))),

        new("victory", Tempo: 112, Steps: 16, Hall: 2.4, Loops: false,
            new Part("D Bb,C D", .95, 1.1,
                new("horn", "4D4 4A4 4A4 4B4 8D5 4E5 4G5 16F#5"),
                new("brass", "x-x-x--- x---x-x- X-------", Loudness: .6),
                new("strings", "x--- x-x- x---", Loudness: .8),
                new("bass", "r---r-f- r---r--- r-------"),
                new("drum", "X...X.xx X...X.xx X.......", Loudness: .9),
                new("cymbal", "X... .... X...", Loudness: .6),
                new("harp", "........ ........ 01234567", Loudness: .7))),

        new("defeat", Tempo: 84, Steps: 16, Hall: 2.8, Loops: false,
            new Part("Dm Gm,A Dm", .95, .75,
                new("horn", "6D4 2A4 4A4 4F4 8G4 4E4 4C#4 16D4", Loudness: .9),
                new("strings", "x--- x-x- x---", Loudness: .8),
                new("double", "r--- r-r- r---"),
                new("drum", "X... X.x. X...", Loudness: .7))),

        new("level-up", Tempo: 160, Steps: 16, Hall: 1.5, Loops: false,
            new Part("G,A D", 1, 1,
                new("harp", "0.1.2.3.1.2.3.4. 4...", Loudness: .9),
                new("brass", "2G4 2B4 4D5 4C#5 4E5 16F#5", Loudness: .8),
                new("strings", "x-x- x---"),
                new("kick", "X.X. X...", Loudness: .8))),

        // These lead from one song to the next.
        new("transition-combat", Tempo: 128, Steps: 16, Hall: 1.6, Loops: false,
            new Part("Em Em", .7, 1.1,
                new("drum", "x...x.x.x.x.xxxx X......."),
                new("bows", "0000000000000000 0......."),
                new("brass", "........ X-------", Loudness: .8),
                new("cymbal", "........ X.......", Loudness: .7))),

        new("transition-high-combat", Tempo: 150, Steps: 16, Hall: 1.6, Loops: false,
            new Part("Bm Bm", .7, 1.15,
                new("tom", "x.x.xxx.x.xxxxxx X......."),
                new("drum", "X...X...X.X.X.X. X......."),
                new("brass", "x--x--x--x--x-x- X-------", Loudness: .8),
                new("cymbal", "........ X.......", Loudness: .8))),

        new("transition-machines", Tempo: 120, Steps: 16, Hall: 1.6, Loops: false,
            new Part("Dm Dm", .7, 1.1,
                new("pulse", "0123456701234567 0......."),
                new("block", "x...x...x.x.xxxx x......."),
                new("grit", "r...r...r.r.r.r. R-------"),
                new("kick", "X...X...X.X.XXXX X......."),
                new("cymbal", "........ X.......", Loudness: .6))),

        new("transition-ice", Tempo: 112, Steps: 12, Hall: 3, Loops: false,
            new Part("Fm Fm", .7, 1.1,
                new("bells", "543210 4....."),
                new("drum", "x..x.x.x.xxx X....."),
                new("choir", "x-- X--", Loudness: .9),
                new("swell", "X..... ......", Loudness: .6))),
    ];
}
