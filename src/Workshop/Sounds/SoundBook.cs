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
        [MenuSong.Score, ExplorationSong.Score, CombatSong.Score, HighCombatSong.Score, MachineCombatSong.Score];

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
