using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// The music is gone. A boot keeps time, somebody hums the tune from the map, and the others know it too. Not all of them know it well.
/// </summary>
internal static class HummedSong
{
    private const string Second = "12F#4 4E4 12F#4 4D4 12G4 4F#4 12E4 4C#4 12D4 4F#4 12D4 4B3 12E4 4G4 12C#4 4E4";

    private static readonly Part one = new(MenuSong.WalkingChords, .7, .9,
        new("hum", MenuSong.WalkingTune, Shift: -12),
        new("boots", "x...x... x...x.x.", Loudness: .6));

    private static readonly Part some = new(MenuSong.WalkingChords, .9, 1,
        new("crew", MenuSong.WalkingTune, Shift: -12),
        new("hum", Second, Shift: -12, Loudness: .6),
        new("boots", "X...x... X...x.x.", Loudness: .8));

    private static readonly Part all = new(MenuSong.WalkingChords, 1, 1.1,
        new("crew", MenuSong.WalkingTune, Shift: -12),
        new("hum", MenuSong.WalkingTune, Loudness: .4),
        new("choir", "x---", Loudness: .5),
        new("boots", "X...X... X.x.X.xx"),
        new("drum", "X.....x. X...x...", Loudness: .5));

    public static readonly Song Score =
        new("hummed-march", Tempo: 100, Steps: 16, Hall: 2.2, Loops: true,
            new Part("D D", .5, .7, new Line("boots", "X... X.x.")),
            one, some, all);
}
