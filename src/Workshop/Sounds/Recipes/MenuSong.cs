using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// Wide and hopeful. Between two battles nobody stays for long, but he comes back again and again: so there are two ways through the
/// same country, and a quiet place between them.
/// </summary>
internal static class MenuSong
{
    // Soldiers hum these, too.
    public const string WalkingChords = "D D G A Bm G Em7 A", ViewChords = "D F#m G A Bm C G/D A", EveningChords = "Bm F#m G D Em Bm C Asus4,A",
        SummitChords = "Bb C D D";
    public const string WalkingTune = "6D4 2A4 8A4 4B4 4A4 6F#4 2E4 6G4 2B4 8D5 4C#5 4B4 8A4 6B4 2D5 6F#5 2E5 4D5 4B4 8G4 6E4 2F#4 4G4 4B4 12A4 4_";
    public const string ViewTune = "6D4 2A4 4D5 4E5 6F#5 2E5 4C#5 4A4 6B4 2D5 4G5 4F#5 8E5 4C#5 4E5 6F#5 2D5 4B4 4D5 6E5 2D5 8C5 4B4 4D5 6G5 2F#5 12E5 4_";
    public const string EveningTune = "4_ 4F#5 4D5 4B4 8C#5 8A4 4_ 4B4 4D5 4G5 12F#5 4_ 4_ 4G5 4E5 4B4 8D5 8F#5 6E5 2D5 8C5 8D5 8C#5";
    public const string SummitTune = "6D5 2F5 8F5 6E5 2G5 8G5 12F#5 2E5 2D5 12D5 4_";

    private static readonly Part walk = new(WalkingChords, .92, 1,
        new("pad", "x---", Loudness: .9),
        new("horn", WalkingTune),
        new("bass", "r---r-f- r---r-r> r---f-r- r---r-t>", Loudness: .9),
        new("harp", "0.12.1.3 0.21.3.2", Loudness: .7),
        new("drum", "X.....x. X...x... X.....x. X...x.xx", Loudness: .7),
        new("snare", "........ ........ ....,... ....,.,,", Loudness: .5),
        new("shaker", "..x...x. ..x.,.x.", Loudness: .5));

    private static readonly Part view = new(ViewChords, .9, 1.05,
        new("strings", "x---", Loudness: .9),
        new("horn", ViewTune),
        new("reed", "8F#4 8D4 8C#4 8F#4 8G4 8B4 8C#5 8A4 8D4 8F#4 8G4 8E4 8D4 8B4 4C#5 4B4 8A4", Loudness: .55),
        new("brass", "x--..... ........ x--..... ....x-x-", Loudness: .45),
        new("bass", "r--rr-f- r--rf-r> r--rr-o- r-f-r-t>"),
        new("kick", "X.....x. X..x..x. X.....x. X..xx..."),
        new("snare", "....X... ....X..x ....X... ....X.xx", Loudness: .55),
        new("shaker", "x.x,x.x,", Loudness: .5),
        new("cymbal", "X... .... .... .... X... .... .... ....", Loudness: .6));

    private static readonly Part evening = new(EveningChords, .95, 1.05,
        new("pad", "x---"),
        new("flute", EveningTune, Loudness: .8),
        new("harp", "0.1.2.3.4.3.2.1. 0.2.1.3.2.4.3.1. 0.1.3.2.4.2.3.1."),
        new("reed", "16_ 8_ 4C#4 4E4 16_ 8_ 4A4 4F#4 16_ 8_ 4B4 4F#4 12G4 4_ 8E4 8E4", Loudness: .5),
        new("double", "r------- r-----f- r------- r---f->-", Loudness: .9),
        new("shaker", ".... .... ..x. ..x,", Loudness: .4),
        new("bells", "........ ......4. ........ ..5...3.", Loudness: .4),
        new("swell", "........ ........ ........ ........ ........ ........ ........ ...X....", Loudness: .7));

    private static readonly Part summit = new(SummitChords, 1, .85,
        new("strings", "x---"),
        new("horn", SummitTune),
        new("brass", "x--x..x- x--x..x- X------- ........", Loudness: .5),
        new("bass", "r--rr-f- r--rr-f- r-o-f-r- r-------"),
        new("kick", "X..x..x. X..x..x. X....... ........"),
        new("snare", "....X.x. ....X.xx ........ ........", Loudness: .55),
        new("drum", "X... X.x. X... ..xx", Loudness: .8),
        new("harp", "........ ........ 0.1.2.3.4.5.4.3. 2.1.0...", Loudness: .8),
        new("cymbal", "X... .... X... ....", Loudness: .6));

    public static readonly Song Score =
        new("menu", Tempo: 100, Steps: 16, Hall: 2.6, Loops: true,
            new("D C/D G/D Asus4", .85, .95,
                new("pad", "x---"),
                new("harp", "0.1.2.3.4.3.2.1. 0.2.1.3.2.4.3.2."),
                new("horn", "8_ 8D4 8A4 8_ 8_ 4B4 4A4 12E4 4_", Loudness: .8),
                new("drum", "X....... ......x, X....... x...x,xx", Loudness: .7),
                new("double", "r--- r--- r--- r-f-")),
            walk,
            view,
            evening,
            summit,
            walk.Without("horn", "snare").With(new Line("flute", WalkingTune)) with { Key = 3 },
            evening with { Key = 3 },
            // The quiet place.
            new("Bb F/A Gm F Dm Bb Em7 A7", .75, .8,
                new("pad", "x---", Loudness: .55),
                new("flute", "16_ 8_ 4C5 4A4 12A#4 4_ 16_ 8_ 4F5 4D5 12D5 4_ 8_ 4G4 4B4 12C#5 4_", Loudness: .75),
                new("harp", "0....... ..2..... .1...... 3...2...", Loudness: .75),
                new("bells", "........ ........ ....4... ........ ........ ..3..... ........ ....5...", Loudness: .35)),
            view.With(new Line("choir", "x---", Loudness: .5)),
            evening with { Key = -2 },
            walk.With(
                new("strings", "x---", Loudness: .6),
                new("reed", "12F#4 4E4 12F#4 4D4 12G4 4F#4 12E4 4C#4 12D4 4F#4 12D4 4B3 12E4 4G4 12C#4 4E4", Loudness: .55)),
            summit.With(new Line("choir", "x---", Loudness: .5)),
            new("D C/D G/D D Bm G Em7 Asus4", .9, .8,
                new("pad", "x---"),
                new("horn", "16_ 8_ 8G4 12B4 4_ 16_ 8_ 8D5 12B4 4_ 8_ 8G4 12A4 4_", Loudness: .65),
                new("harp", "0.1.2.3. 4.3.2.1. 0.2.1.3. 2.......", Loudness: .8),
                new("double", "r--- r--- r--- r-f-", Loudness: .8)));
}
