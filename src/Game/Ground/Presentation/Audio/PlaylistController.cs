using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>A song with the name that stages use. Several can share a recording.</summary>
public sealed class SongEntry
{
    public string name = "";
    [NameOf("recording")] public string recording = "";
}

/// <summary>Starts with its first song.</summary>
public sealed class PlaylistEntry
{
    public string name = "";
    public float volume = 1;
    public List<SongEntry> songs = [];
}

/// <summary>Controls the game's music. A song continues until a different one is requested.</summary>
public sealed class PlaylistController : ComponentSingleton<PlaylistController>, IPausableAudio
{
    public List<PlaylistEntry> playlists = [];

    public void IgnorePause() => Music.IgnoresPause = true;

    protected override void OnAwake()
    {
        foreach (var playlist in playlists) Music.Add(new Playlist(playlist.name, SongsOf(playlist), playlist.volume, RepeatsSong: true));
    }

    private static List<SoundClip> SongsOf(PlaylistEntry playlist)
    {
        var songs = new List<SoundClip>();
        foreach (var song in playlist.songs)
            if (SoundGroups.Load(song.recording) is { } clip) songs.Add(new SoundClip(song.name, clip.File, clip.Seconds));
        return songs;
    }
}
