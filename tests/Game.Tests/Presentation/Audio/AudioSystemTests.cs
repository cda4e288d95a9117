using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Presentation.Audio;

public sealed class AudioSystemTests : AudioTest
{
    public AudioSystemTests() =>
        Music.Add(new Playlist("tour", [new SoundClip("calm", "", 20), new SoundClip("fight", "", 20)]));

    [Fact]
    public void Sounds_load_once_a_scene_and_end_with_it()
    {
        AudioSystem.Instance.Init();
        var controllers = new List<SoundGroupController>();
        SceneObject.FindAll(controllers);
        Assert.Single(controllers);

        AudioLoader.LoadSoundsGroup("GuiSounds");
        Assert.True(SoundMixer.Knows("GuiButtonSelectedSound"));
        AudioLoader.LoadSoundsGroup("GuiSounds");
        Assert.Equal("Audio Loader: Groups of sounds GuiSounds already created.", Assert.Single(Complaints));

        Scenes.Register("empty", () => { });
        Scenes.Load("empty");
        GameLoop.Run(2);
        Assert.False(SoundMixer.Knows("GuiButtonSelectedSound"));
        Assert.True(SoundGroupController.IsInstanceValid);
    }

    [Fact]
    public void A_stage_loads_what_its_list_names()
    {
        var made = Template.Build("Stage sounds", root => root.Add<SoundGroups>().groups = [new SoundGroupEntry { name = "worm" }]);
        AudioLoader.LoadAudioConfigurationData(new AudioConfigurationData { soundGroups = [null, made] });
        Assert.True(SoundMixer.Knows("worm"));
    }

    [Fact]
    public void A_hero_brings_his_own_sounds()
    {
        var hero = Utils.GetHeroConfiguration("hero_marine")!;
        hero.audioConfiguration.soundGroups = [Template.Build("Hero's sounds", root => root.Add<SoundGroups>().groups = [new SoundGroupEntry { name = "horn" }])];
        new SceneObject("Director").Add<TriggerLogic>();
        hero.audioConfiguration.soundGroups = [];
        Assert.True(SoundMixer.Knows("horn"));
    }

    [Fact]
    public void A_playlist_starts_in_the_next_frame()
    {
        AudioSystem.Instance.StartPlaylist("tour");
        Assert.Null(Music.CurrentSong);
        GameLoop.Run(2);
        Assert.Equal("calm", Music.CurrentSong);
        PlaylistHandlerSoundGroup.PlaySong("");
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("shot", "fight");
        Assert.Equal(("fight", "shot"), (Music.CurrentSong, Heard));
    }

    [Fact]
    public void A_window_that_silences_the_game_leaves_the_players_own_mute_alone()
    {
        var audio = AudioSystem.Instance;
        audio.MuteMusic();
        audio.MuteMusic();
        Assert.True(Music.Muted);
        audio.UnMuteMusic();
        Assert.False(Music.Muted);

        var settings = new UserSettingsPrefs { SoundsMuted = true, MusicMuted = true };
        audio.MuteSound();
        audio.MuteMusic();
        audio.UnMuteSound();
        audio.UnMuteMusic();
        Assert.Equal((true, true), (audio.IsSoundMuted(), Music.Muted));

        settings.SoundsMuted = false;
        Assert.False(audio.IsSoundMuted());
        Music.Start("tour");
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("shot", "fight");
        Assert.Equal(("fight", ""), (Music.CurrentSong, Heard));
    }
}
