namespace Quellmarch.Engine.Sound;

/// <summary>Songs under one name. They follow each other, or each repeats until another is requested.</summary>
public sealed record Playlist(string Name, IReadOnlyList<SoundClip> Songs, float Volume = 1, bool RepeatsSong = false) : IAsset;

/// <summary>The music: one playlist at a time, one song after the other, with soft transitions.</summary>
public static class Music
{
    private const float ChangeSeconds = 1;

    private static readonly Dictionary<string, Playlist> playlists = [];
    private static readonly List<Voice> leaving = [];
    private static Voice? song;
    private static float fade = 1, fadeTo = 1, fadePerSecond;

    public static Playlist? Current { get; private set; }

    /// <summary>The song that is playing, or null.</summary>
    public static string? CurrentSong => song?.Clip.Name;

    public static float Volume { get; set; } = 1;

    /// <summary>Muted music continues silently.</summary>
    public static bool Muted { get; set; }

    /// <summary>Continues while the game is paused.</summary>
    public static bool IgnoresPause { get; set; }

    public static void Add(Playlist playlist) => playlists[playlist.Name] = playlist;

    /// <summary>
    /// Starts the playlist with that song, or its first one, at full volume. If it is already playing, it continues. An unknown
    /// playlist changes nothing.
    /// </summary>
    public static void Start(string playlist, string firstSong = "")
    {
        if (!playlists.TryGetValue(playlist, out var found)) return;
        var opening = found.Songs.FirstOrDefault(clip => clip.Name == firstSong) ?? found.Songs.FirstOrDefault();
        if (found == Current && (opening == null || CurrentSong == opening.Name))
        {
            FadeTo(1, ChangeSeconds);
            return;
        }
        // The song that fades out stays as quiet as it was.
        if (song != null) song.Volume *= fade;
        foreach (var voice in leaving) voice.Volume *= fade;
        fade = fadeTo = 1;
        Current = found;
        if (opening != null) Change(opening);
    }

    /// <summary>Changes to a song of the current playlist.</summary>
    public static void PlaySong(string name)
    {
        if (Current == null) return;
        foreach (var clip in Current.Songs)
            if (clip.Name == name && name != CurrentSong) Change(clip);
    }

    /// <summary>Fades to this share of the volume over that many seconds.</summary>
    public static void FadeTo(float volume, float seconds)
    {
        fadeTo = volume;
        if (seconds <= 0) fade = volume;
        else fadePerSecond = MathF.Abs(volume - fade) / seconds;
    }

    public static void Stop()
    {
        song?.Stop();
        song = null;
        Current = null;
    }

    internal static void Hold(bool hold)
    {
        if (hold && IgnoresPause) return;
        song?.Hold(hold);
        foreach (var voice in leaving) voice.Hold(hold);
    }

    internal static void Reset()
    {
        Stop();
        foreach (var voice in leaving) voice.Stop();
        leaving.Clear();
        playlists.Clear();
        (fade, fadeTo, Volume, Muted, IgnoresPause) = (1, 1, 1, false, false);
    }

    internal static void Advance()
    {
        var seconds = Time.UnscaledDelta;
        fade = fade < fadeTo ? Math.Min(fadeTo, fade + fadePerSecond * seconds) : Math.Max(fadeTo, fade - fadePerSecond * seconds);
        var loudness = Muted ? 0 : Volume * fade * SoundMixer.Hush;
        song?.Advance(seconds, loudness);
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            leaving[i].Advance(seconds, loudness);
            if (leaving[i].HasEnded) leaving.RemoveAt(i);
        }
        if (song is { HasEnded: true } && Current != null) Change(After(song.Clip));
    }

    private static SoundClip After(SoundClip clip)
    {
        var songs = Current!.Songs;
        for (var i = 0; i < songs.Count; i++)
            if (songs[i] == clip) return songs[(i + 1) % songs.Count];
        return songs[0];
    }

    private static void Change(SoundClip clip)
    {
        if (song is { HasEnded: false } && clip.File.Length > 0 && song.Clip.File == clip.File)
        {
            song.Clip = clip; // the same recording under another name goes on
            return;
        }
        if (song is { HasEnded: false })
        {
            song.FadeOut(ChangeSeconds);
            leaving.Add(song);
        }
        // The output can loop a song without an audible seam, which restarting it would cause.
        var loops = Current!.RepeatsSong || Current.Songs.Count == 1;
        song = new Voice(null, clip, Current.Volume, 1, loops, null);
        song.Channel = SoundMixer.Output.Start(clip, loops, Muted ? 0 : Current.Volume * Volume * fade, 1, 0);
    }
}
