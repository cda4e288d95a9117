using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// The second exploration theme: dust, long shadows, and a reed that asks a question.
/// The answer is half a tone higher, in a bright key.
/// </summary>
internal static class DuskSong
{
    private static readonly Part question = new("Dm G/D Dm C Dm F G Asus4,A", .85, .95,
        new("reed", "6D4 2E4 4F4 4A4 8B4 4G4 4A4 6A4 2F4 8D4 8G4 8E4 6D4 2E4 4F4 4A4 8C5 4A4 4F4 6B4 2A4 4G4 4D4 8E4 8C#4"),
        new("harp", "0.2.1.2.3.2.1.2. 0.1.2.4.3.1.2.1. 0.2.3.1.2.4.3.2.", Loudness: .7),
        new("double", "r---..r. r-----f- r---..r. r---f->-", Loudness: .9),
        new("drum", "X.....,. ..x...,.", Loudness: .5),
        new("shaker", "..x...x, ..x.,.x.", Loudness: .5),
        new("block", "........ .....x.. ........ ..x..x,.", Loudness: .3));

    private static readonly Part longing = new("Bb C Dm Dm Gm C F A7", .9, 1,
        new("flute", "4_ 4F5 4D5 4Bb4 8C5 4E5 4G5 12F5 4E5 8D5 4A4 4_ 4_ 4Bb4 4D5 4G5 6E5 2D5 8C5 4A4 4C5 8F5 8E5 8C#5", Loudness: .8),
        new("strings", "x---", Loudness: .7),
        new("harp", "0.1.2.3.4.3.2.1.", Loudness: .7),
        new("double", "r---r-f- r---r->-", Loudness: .9),
        new("drum", "X.....x. ..x..,x.", Loudness: .6),
        new("shaker", "x.x,x.x,", Loudness: .5),
        new("ride", "x.,.x.,.", Loudness: .4));

    public static readonly Song Score =
        new("dusk", Tempo: 88, Steps: 16, Hall: 3, Loops: true,
            new("Dm Dm G/D Dm", .75, .9,
                new("pad", "x---"),
                new("harp", "0...2...1...3... 0.2.1.2.3.2.1.2.", Loudness: .7),
                new("bells", "........ ........ ....4... ......3.", Loudness: .35),
                new("shaker", "....x... ....x.,.", Loudness: .4)),
            question,
            longing,
            new("Eb Ab/Eb Eb Bb Cm Gm Ab Bb Ab Eb/G Fm Cm Ab Bb Eb Ebmaj7", .85, 1.1,
                new("horn", "8G4 4Bb4 4Eb5 12C5 4Bb4 6Bb4 2G4 8Eb4 12F4 4_ 8G4 4C5 4Eb5 12D5 4Bb4 6C5 2Bb4 4Ab4 4C5 12Bb4 4_ " +
                    "8C5 4Eb5 4C5 12Bb4 4G4 8Ab4 4C5 4F5 12Eb5 4C5 8C5 8Eb5 6D5 2C5 8Bb4 16Eb5 12D5 4_"),
                new("flute", "16_ 16_ 16_ 8_ 4F5 4D5 16_ 16_ 16_ 8_ 4D5 4F5 12Eb5 4Ab5 12G5 4Eb5 16F5 8G5 4Eb5 4G5 12Ab5 4G5 12F5 " +
                    "4D5 16G5 12Bb5 4_", Loudness: .45),
                new("strings", "x---", Loudness: .8),
                new("harp", "0.1.2.3.4.3.2.1. 0.2.1.3.2.4.3.2.", Loudness: .8),
                new("double", "r---r-f- r---r-f- r---r-t- r---f->-"),
                new("drum", "X.....x. X...x.,.", Loudness: .6),
                new("ride", "x.,.x.,.", Loudness: .6),
                new("cymbal", "X... .... .... .... .... .... .... ....", Loudness: .4)),
            question with { Key = 1 },
            longing with { Key = 1 },
            // A drop here and there, until the question is asked again.
            new("A Dm/A Bb Bb Gm Gm A A7", .7, .85,
                new("pad", "x---", Loudness: .5),
                new("kalimba", "0...2... ........ 1.....3. ........", Loudness: .8),
                new("reed", "16_ 8_ 4A4 4F4 12D4 4_ 16_ 8_ 4D4 4G4 12Bb4 4G4 12A4 4C#4 16_", Loudness: .8),
                new("double", "........ ........ r------- ........", Loudness: .6),
                new("swell", "........ ........ ........ ........ ........ ........ ........ ...X....", Loudness: .5)),
            question.With(
                new("flute", "16_ 16_ 8F5 8D5 8E5 8C5 12F5 4D5 12A5 4F5 8D5 8B4 8A4 8E5", Loudness: .45),
                new("strings", "x---", Loudness: .6),
                new("ride", "x.,.x.,.", Loudness: .5)),
            longing.With(
                new("horn", "16D4 16E4 8D4 4F4 4A4 16F4 16G4 16G4 8F4 8A4 16G4", Loudness: .6),
                new("cymbal", "X... .... .... .... .... .... .... ....", Loudness: .4)),
            new("Dm G/D Dm Dm", .9, .75,
                new("pad", "x---"),
                new("reed", "6D4 2E4 4F4 4A4 12B4 4A4 16D4 16_", Loudness: .8),
                new("harp", "0.2.1.2.3.2.1.2. 0.1.2.4.3.1.2.1. 0...2...1...3... 0.......2.......", Loudness: .7),
                new("double", "r------- r------- r------- ........", Loudness: .8)));
}
