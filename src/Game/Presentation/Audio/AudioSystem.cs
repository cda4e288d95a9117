using Quellmarch.Engine;
using Quellmarch.Engine.Sound;
using Quellmarch.Services;

namespace Quellmarch.Presentation;

/// <summary>Owns the game's sound from its first use to the end of the program.</summary>
public sealed class AudioSystem : Component
{
    public const string ObjectName = "~AudioSystem";
    public const string SoundGroupControllerPath = "Prefabs/Audio/SoundGroupInstance";
    public const string PlaylistControllerPath = "Prefabs/Audio/SoundGroupPlaylistController";

    private static AudioSystem? instance;

    private bool init;
    private bool musicMuted;

    static AudioSystem() => GameLoop.OnReset(() => AudioDisabled = false);

    /// <summary>While true, nothing is loaded and no playlist starts: for test scenes.</summary>
    public static bool AudioDisabled { get; set; }

    /// <summary>Found in the scene or made, and kept through all scenes.</summary>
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

    /// <summary>Makes what plays sounds and music, once, and applies what the player has set.</summary>
    public void Init()
    {
        if (init) return;
        Create(SoundGroupControllerPath, "~SoundGroup");
        Create(PlaylistControllerPath, "~SoundGroupPlaylistController");
        AudioSettings.Apply();
        init = true;
    }

    /// <summary>One frame later, with that song or its first one.</summary>
    public void StartPlaylist(string playlistName, string firstSong = "")
    {
        if (!AudioDisabled) Work.Start(this, StartInNextFrame(playlistName, firstSong));
    }

    public bool IsSoundMuted() => SoundMixer.Muted;

    /// <summary>For as long as a window needs silence. What the player has muted stays so afterwards.</summary>
    public void MuteSound() => AudioSettings.SilenceSounds(true);

    public void UnMuteSound() => AudioSettings.SilenceSounds(false);

    /// <summary>Whether <see cref="MuteMusic"/> holds; the player's own setting doesn't count.</summary>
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
