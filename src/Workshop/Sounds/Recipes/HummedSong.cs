using Quellmarch.Workshop.Sounds.Songs;
using static Quellmarch.Workshop.Sounds.Recipes.MenuSong;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>
/// The music is gone. A boot keeps time, somebody hums the tune from the map, and the others know it too. Not all of them know it well.
/// </summary>
internal static class HummedSong
{
    private const string Second = "12F#4 4E4 12F#4 4D4 12G4 4F#4 12E4 4C#4 12D4 4F#4 12D4 4B3 12E4 4G4 12C#4 4E4";

    private static readonly Part one = new(WalkingChords, .7, .9,
        new("hum", WalkingTune, Shift: -12),
        new("boots", "x...x... x...x.x.", Loudness: .6));

    private static readonly Part some = new(WalkingChords, .9, 1,
        new("crew", WalkingTune, Shift: -12),
        new("hum", Second, Shift: -12, Loudness: .6),
        new("boots", "X...x... X...x.x.", Loudness: .8));

    private static readonly Part all = new(WalkingChords, 1, 1.1,
        new("crew", WalkingTune, Shift: -12),
        new("hum", WalkingTune, Loudness: .4),
        new("choir", "x---", Loudness: .5),
        new("boots", "X...X... X.x.X.xx"),
        new("drum", "X.....x. X...x...", Loudness: .5));

    private static readonly Part view = new(ViewChords, .9, 1.05,
        new("crew", ViewTune, Shift: -12),
        new("boots", "X...x.x. X...x..."));

    private static readonly Part evening = new(EveningChords, .8, .9,
        new("hum", EveningTune, Shift: -12),
        new("boots", "x....... x...x...", Loudness: .6));

    public static readonly Song Score =
        new("hummed-march", Tempo: 100, Steps: 16, Hall: 2.2, Loops: true,
            new Part("D D", .5, .7, new Line("boots", "X... X.x.")),
            one, some, view, all, evening,
            one with { Key = 3 }, some with { Key = 3 },
            view with { Key = 3 },
            new Part(SummitChords, 1, 1.1, new("crew", SummitTune, Shift: -12), new("choir", "x---", Loudness: .5), new("boots", "X.x.X.x. X...X...")),
            all with { Key = 3 }, evening with { Key = 3 });
}
