using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Owns the game's sound from the first use until the program ends.</summary>
public sealed class AudioSystem : Component
{
    public const string ObjectName = "~AudioSystem";
    public const string SoundGroupControllerPath = "Prefabs/Audio/SoundGroupInstance";
    public const string PlaylistControllerPath = "Prefabs/Audio/SoundGroupPlaylistController";

    private static AudioSystem? instance;

    private bool init;
    private bool musicMuted;

    static AudioSystem() => GameLoop.OnReset(() => AudioDisabled = false);

    /// <summary>If true, no sounds are loaded and no playlist starts. For test scenes.</summary>
    public static bool AudioDisabled { get; set; }

    /// <summary>Found in the scene or created, and then kept for all scenes.</summary>
    public static AudioSystem Instance
    {
        get
        {
            if (instance != null) return instance;
            var holder = SceneObject.Find(ObjectName);
            if (holder == null) holder = new SceneObject(ObjectName);
            holder.KeepAcrossScenes();
            instance = holder.Get<AudioSystem>();
            if (instance == null) instance = holder.Add<AudioSystem>();
            return instance;
        }
    }

    /// <summary>Creates the players for sounds and music once, and applies the player's settings.</summary>
    public void Init()
    {
        if (init) return;
        Create(SoundGroupControllerPath, "~SoundGroup");
        Create(PlaylistControllerPath, "~SoundGroupPlaylistController");
        AudioSettings.Apply();
        init = true;
    }

    /// <summary>Starts one frame later, with this song or the playlist's first one.</summary>
    public void StartPlaylist(string playlistName, string firstSong = "")
    {
        if (!AudioDisabled) Work.Start(this, StartInNextFrame(playlistName, firstSong));
    }

    public bool IsSoundMuted() => SoundMixer.Muted;

    /// <summary>Silences all sounds while a window needs it. Sounds muted by the player stay muted afterward.</summary>
    public void MuteSound() => AudioSettings.SilenceSounds(true);

    public void UnMuteSound() => AudioSettings.SilenceSounds(false);

    /// <summary>Whether <see cref="MuteMusic"/> is active, regardless of the player's own setting.</summary>
    public bool IsMusicMuted() => musicMuted;

    public void MuteMusic() => AudioSettings.SilenceMusic(musicMuted = true);

    public void UnMuteMusic() => AudioSettings.SilenceMusic(musicMuted = false);

    public void FadeMusicVolume(float volume, float fadeTime) => Music.FadeTo(volume, fadeTime);

    public void ResetMusicVolume(float fadeTime) => Music.FadeTo(1, fadeTime);

    private static void Create(string path, string name)
    {
        var template = AssetBundleManager.LoadAssetSync<Template>(AssetBundlesNames.SoundsAssetsBundle, path)
            ?? throw new InvalidOperationException($"There is no template \"{path}\", so nothing can be heard.");
        var controller = template.Instantiate();
        controller.Name = name;
        controller.KeepAcrossScenes();
    }

    private static IEnumerator<Wait> StartInNextFrame(string playlistName, string firstSong)
    {
        yield return Wait.Frame;
        Music.Start(playlistName, firstSong);
    }
}
