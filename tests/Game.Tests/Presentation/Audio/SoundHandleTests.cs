using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Presentation.Audio;

public sealed class SoundHandleTests : AudioTest
{
    [Fact]
    public void A_handle_acts_on_its_last_voice_only()
    {
        var hum = new AudioHandlerSoundGroup("hum");
        hum.Stop();
        hum.Play();
        hum.Play((Transform?)null);
        hum.Stop();
        Assert.Equal(("hum", false), (Heard, hum.IsPlaying()));

        hum.Play();
        hum.SetSoundName("shot");
        Assert.False(hum.IsPlaying());
        hum.Stop();
        Assert.Equal("hum hum", Heard);
    }

    [Fact]
    public void A_voice_that_has_ended_plays_for_others_whom_the_handle_leaves_alone()
    {
        AudioHandlerSoundGroup shot = new("shot"), hum = new("hum");
        shot.Play();
        var voice = SoundMixer.Playing[0];
        GameLoop.RunSeconds(0.7);
        hum.Play();
        Assert.Same(voice, SoundMixer.Playing[0]);
        Assert.False(shot.IsPlaying());
        shot.Stop();
        Assert.Equal("hum", Heard);
    }

    [Fact]
    public void Fading_ends_each_voice_by_itself_and_spares_the_next()
    {
        AudioHandlerSoundGroup first = new("hum"), second = new("hum");
        first.Play();
        second.Play();
        first.FadeAndStop();
        GameLoop.RunSeconds(0.5);
        second.FadeAndStop();
        first.Play();
        GameLoop.RunSeconds(0.6);
        Assert.Equal("hum hum", Heard);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((1, true, false), (SoundMixer.VoiceCount, first.IsPlaying(), second.IsPlaying()));
    }

    [Fact]
    public void Pitch_changes_and_goes_back()
    {
        var hum = new AudioHandlerSoundGroup("hum");
        hum.UpdatePitch(2);
        hum.Play();
        hum.UpdatePitch(1.5f);
        Assert.Equal(1.5f, SoundMixer.Playing[0].Pitch);
        hum.ResetPitch();
        Assert.Equal(1, SoundMixer.Playing[0].Pitch);
    }

    [Fact]
    public void Without_a_name_or_while_muted_nothing_plays_later_either()
    {
        new AudioHandlerSoundGroup("").Play();
        new CachedSound().Stop();
        AudioSystem.Instance.MuteSound();
        new AudioHandlerSoundGroup("hum").Play();
        AudioSystem.Instance.UnMuteSound();
        GameLoop.Run(1);
        Assert.Equal("", Heard);
        new ConfigurableAudiable { name = "hum" }.Play();
        Assert.Equal("hum", Heard);
    }
}
