using Quellmarch.Workshop.Sounds.Effects;
using Quellmarch.Workshop.Sounds.Radio;
using Quellmarch.Workshop.Sounds.Recipes;
using Quellmarch.Workshop.Sounds.Songs;

namespace Quellmarch.Workshop.Sounds;

/// <summary>All recordings of the game. They are equally loud; content determines how loud each is played.</summary>
internal static class SoundBook
{
    // In LUFS. Music leaves more room for its peaks.
    private const double EffectLoudness = -16, SongLoudness = -20;

    public static readonly Song[] Songs =
    [
        CombatSong.Score, HighCombatSong.Score, LastStandSong.Score, ExplorationSong.Score, DuskSong.Score,
        MachineCombatSong.Score, RunawaySong.Score, ClockworkSong.Score,
        FrostSong.Score, AvalancheSong.Score, SnowSong.Score,
        MenuSong.Score, HummedSong.Score,
    ];

    private static readonly Effect[] effects =
    [
        .. WeaponSounds.All, .. HitSounds.All, .. CreatureSounds.All, .. FellwrightSounds.All, .. InsectAttackSounds.All,
        .. PowerSounds.All, .. OrbitSounds.All, .. HeroSounds.All,
        .. FieldSounds.All, .. SquadSounds.All, .. InterfaceSounds.All, .. MapSounds.All, .. StoreSounds.All, .. PlaceSounds.All,
        .. FengarSounds.All,
        .. PeripheralWorkSounds.All,
        .. PeripheralStageSounds.All,
        .. DishSounds.All,
        .. ArmySpaceshipSounds.All,
        .. ShockerSounds.All,
        .. GrumbleSounds.All,
        .. KarstSounds.All,
        .. KarstPowerSounds.All,
        .. KarstAttackSounds.All,
        .. RaadInfantrySounds.All,

        .. OverseerSounds.All,
        .. ClerkZeroSounds.All,
        .. WreckSounds.All,
        .. RaadVehicleSounds.All,
        .. NativeSounds.All,
        .. NativeStageSounds.All,
        .. RaadWeaponSounds.All,
        .. RaadPortalSounds.All,
        .. ParkingYardSounds.All,
        .. IceSounds.All,
        .. MissionSounds.All,

        .. SupressorSounds.All,
        .. ClerkZeroStaffSounds.All,
        .. GunslingerSounds.All,
        .. MercenarySounds.All,
        .. DrDiradSounds.All,
        .. ZudArudSounds.All,
        .. DuzevuSounds.All,
        .. ParagonSounds.All,
        .. PowerGirlSounds.All,
        .. ShatraSounds.All,
        .. SparasSounds.All,
        .. TankSounds.All,
        .. SpaceshipSounds.All,
        .. RizerarSounds.All,
        .. CurioSounds.All,
    ];

    /// <summary>The longest first, so that no core is left working alone at the end.</summary>
    public static IReadOnlyList<Recording> All { get; } =
    [
        .. Songs.Select(song => Of(song, SongLoudness)),
        .. Jingles.All.Select(song => Of(song, EffectLoudness)),
        .. effects.SelectMany(effect => Enumerable.Range(1, effect.Takes).Select(take => Of(effect, take))),
        .. Speakers.All.Concat(HeroSpeakers.All).SelectMany(static speaker => speaker.Calls.SelectMany(
            call => call.Wordings.Select((words, i) => Of(speaker, $"{call.Name}-{i + 1}", words)))),
    ];

    private static Recording Of(Song song, double loudness)
    {
        var band = song.Parts.SelectMany(part => part.Lines).Select(line => line.Instrument).Distinct().Select(name => Instruments.All[name]);
        return new Recording(song.Name, "Songs", new { song, band }, loudness, song.Loops, () => Band.Play(song));
    }

    private static Recording Of(Effect effect, int take) =>
        new(effect.Takes > 1 ? $"{effect.Name}-{take}" : effect.Name, "Effects",
            new { effect, take }, EffectLoudness, effect.Loop > 0, () => effect.Play(take));

    private static Recording Of(Speaker speaker, string call, string words) =>
        new($"{speaker.Name}-{call}", "Radio", new { speaker = speaker with { Calls = [] }, words },
            EffectLoudness, false, () => new Speech(speaker, words).Say());
}
