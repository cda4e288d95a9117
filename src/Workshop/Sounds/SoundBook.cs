using Quellmarch.Workshop.Sounds.Effects;
using Quellmarch.Workshop.Sounds.Radio;
using Quellmarch.Workshop.Sounds.Recipes;
using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds;

/// <summary>All recordings of the game. They are equally loud; how loud each plays is content.</summary>
internal static class SoundBook
{
    // LUFS. Music has more room for its peaks.
    private const double EffectLoudness = -16, SongLoudness = -20;

    private static readonly Song[] Songs =
        [
        MenuSong.Score, ExplorationSong.Score, CombatSong.Score, HighCombatSong.Score, MachineCombatSong.Score,
        Again(ExplorationSong.Score, [0, 3, 4, 2, 1], ("flute", "horn"), ("reed", "flute"), ("kalimba", "harp"), ("harp", "kalimba"), ("pad", "strings")),
        Again(CombatSong.Score, [3, 4, 5, 0, 2, 1], ("horn", "brass"), ("brass", "horn"), ("bows", "pulse"), ("pulse", "bows"), ("grit", "double")),
        Again(HighCombatSong.Score, [3, 2, 4, 0, 1, 5], ("horn", "brass"), ("brass", "horn"), ("bows", "pulse"), ("strings", "choir")),
    ];

    private static readonly Effect[] Effects =
    [
        .. WeaponSounds.All, .. HitSounds.All, .. CreatureSounds.All, .. PowerSounds.All, .. FieldSounds.All, .. InterfaceSounds.All, .. PlaceSounds.All,
    ];

    /// <summary>The longest first, so that no core ends alone.</summary>
    public static IReadOnlyList<Recording> All { get; } =
    [
        .. Songs.Select(song => Of(song, SongLoudness)),
        .. Jingles.All.Select(song => Of(song, EffectLoudness)),
        .. Effects.SelectMany(effect => Enumerable.Range(1, effect.Takes).Select(take => Of(effect, take))),
        .. Speakers.All.SelectMany(speaker => speaker.Calls.Select(call => Of(speaker, call))),
    ];

    /// <summary>The same song in another order and with other players: a long battle needs more than one.</summary>
    private static Song Again(Song song, int[] order, params (string Of, string By)[] players) => song with
    {
        Name = song.Name + "-2",
        Parts = [.. order.Select(i => song.Parts[i] with { Lines = [.. song.Parts[i].Lines.Select(line => line with { Instrument = players.Where(p => p.Of == line.Instrument).Select(p => p.By).FirstOrDefault(line.Instrument) })] })],
    };

    private static Recording Of(Song song, double loudness)
    {
        var band = song.Parts.SelectMany(part => part.Lines).Select(line => line.Instrument).Distinct().Select(name => Instruments.All[name]);
        return new Recording(song.Name, "Songs", new { song, band }, loudness, song.Loops, () => Band.Play(song));
    }

    private static Recording Of(Effect effect, int take) =>
        new(effect.Takes > 1 ? $"{effect.Name}-{take}" : effect.Name, "Effects", new { effect, take }, EffectLoudness, effect.Loop > 0, () => effect.Play(take));

    private static Recording Of(Speaker speaker, Call call) =>
        new($"{speaker.Name}-{call.Name}", "Radio", new { speaker = speaker with { Calls = [] }, call }, EffectLoudness, false, () => new Speech(speaker, call.Words).Say());
}
