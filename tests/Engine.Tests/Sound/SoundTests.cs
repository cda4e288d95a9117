using System.Numerics;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Engine.Tests.Sound;

public sealed class SoundTests : EngineTest, IDisposable
{
    private readonly Device device = new();

    public SoundTests()
    {
        SoundMixer.Output = device;
        SoundMixer.Add(new SoundGroup { Name = "shot", Takes = [new SoundClip("shot", "", 0.5)], MostVoices = 2 });
        SoundMixer.Add(new SoundGroup { Name = "hum", Takes = [new SoundClip("hum", "", 0.5)], Loops = true });
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void A_voice_tells_whether_it_plays_and_a_loop_ends_only_when_stopped()
    {
        var (shot, hum) = (SoundMixer.Play("shot")!, SoundMixer.Play("hum")!);
        GameLoop.RunSeconds(0.4);
        Assert.True(shot.IsPlaying && hum.IsPlaying);
        GameLoop.RunSeconds(0.4);
        Assert.True(!shot.IsPlaying && hum.IsPlaying);
        hum.Stop();
        GameLoop.Run(1);
        Assert.Equal((0, 0), (SoundMixer.VoiceCount, device.Sounding.Count));
    }

    [Fact]
    public void Unknown_names_muting_and_too_many_voices_are_silence()
    {
        Assert.Null(SoundMixer.Play(""));
        Assert.Null(SoundMixer.Play("nothing"));
        SoundMixer.Play("shot");
        SoundMixer.Play("shot");
        Assert.Null(SoundMixer.Play("shot"));
        SoundMixer.Muted = true;
        Assert.Null(SoundMixer.Play("hum"));
    }

    [Fact]
    public void On_a_bus_that_rests_a_group_is_not_heard_again_at_once_but_others_are()
    {
        SoundMixer.Bus("radio").Rests = 4;
        foreach (var name in new[] { "yes", "no" }) SoundMixer.Add(new SoundGroup { Name = name, Takes = [new SoundClip(name, "", 0.5)], Bus = "radio" });
        Assert.NotNull(SoundMixer.Play("yes"));
        Assert.Null(SoundMixer.Play("no")); // nobody would understand either of them
        GameLoop.RunSeconds(3.8);
        Assert.Null(SoundMixer.Play("yes"));
        Assert.NotNull(SoundMixer.Play("no"));
        GameLoop.RunSeconds(0.4);
        Assert.NotNull(SoundMixer.Play("yes"));
    }

    [Fact]
    public void A_pause_holds_what_plays_but_not_what_starts_in_it()
    {
        var before = SoundMixer.Play("shot")!;
        SoundMixer.Pause(true);
        GameLoop.RunSeconds(.1);
        var during = SoundMixer.Play("shot")!;
        GameLoop.RunSeconds(1);
        Assert.True(before.IsPlaying && !during.IsPlaying);
        SoundMixer.Pause(false);
        GameLoop.RunSeconds(1);
        Assert.False(before.IsPlaying);
    }

    [Fact]
    public void Somebody_whom_a_pause_interrupts_hushes_nobody()
    {
        SoundMixer.Bus("radio").Hushes = 8;
        SoundMixer.Add(new SoundGroup { Name = "yes", Takes = [new SoundClip("yes", "", 2)], Bus = "radio" });
        SoundMixer.Play("yes");
        GameLoop.Run(30);
        SoundMixer.Pause(true);
        GameLoop.RunSeconds(1);
        SoundMixer.Play("hum");
        Assert.InRange(device.Volume, 0.9f, 1);
    }

    [Fact]
    public void Sounds_fade_with_distance_and_come_from_their_side()
    {
        SoundMixer.Reach = new Vector2(100, 100);
        SoundMixer.PlayAt("shot", new Vector2(-50, 0));
        Assert.Equal(1, device.Volume);
        Assert.True(device.Pan < 0);
        SoundMixer.PlayAt("hum", new Vector2(400, 0));
        Assert.Equal(0, device.Volume);
    }

    [Fact]
    public void What_is_hardly_heard_makes_room_for_a_sound_in_view()
    {
        SoundMixer.Reach = new Vector2(100, 100);
        Assert.Equal([true, true, false, true, true, false], new float[] { 280, 290, 290, 0, 0, 0 }.Select(static x =>
        {
            GameLoop.Run(3);
            return SoundMixer.PlayAt("shot", new Vector2(x, 0)) != null;
        }));
        Assert.Equal(2, device.Sounding.Count);
    }

    [Fact]
    public void Songs_follow_each_other_and_change_over()
    {
        Music.Add(new Playlist("stage", [new SoundClip("calm", "", 2), new SoundClip("fight", "", 2)]));
        Music.Start("stage");
        Assert.Equal("calm", Music.CurrentSong);
        GameLoop.RunSeconds(2.1);
        Assert.Equal("fight", Music.CurrentSong);
        Music.PlaySong("calm");
        Assert.Equal(2, device.Sounding.Count);
        GameLoop.RunSeconds(1.2);
        Assert.Equal(("calm", 1), (Music.CurrentSong, device.Sounding.Count));
    }

    [Fact]
    public void A_song_that_repeats_goes_on_until_another_is_asked_for()
    {
        Music.Add(new Playlist("stage", [new SoundClip("calm", "", 2), new SoundClip("fight", "", 2)], RepeatsSong: true));
        Music.Start("stage");
        GameLoop.RunSeconds(5);
        Assert.Equal("calm", Music.CurrentSong);
    }

    [Fact]
    public void A_recording_goes_on_when_it_is_asked_for_under_another_name()
    {
        Music.Add(new Playlist("stage", [new SoundClip("calm 1", "calm", 9), new SoundClip("calm 2", "calm", 9), new SoundClip("fight", "fight", 9)]));
        Music.Start("stage");
        Music.PlaySong("calm 2");
        Assert.Equal(("calm 2", 1), (Music.CurrentSong, device.Sounding.Count));
        Music.PlaySong("fight");
        Assert.Equal(("fight", 2), (Music.CurrentSong, device.Sounding.Count));
    }

    [Fact]
    public void A_playlist_starts_at_full_volume_however_quiet_the_last_one_ended()
    {
        Music.Add(new Playlist("map", [new SoundClip("tour", "", 9)]));
        Music.Add(new Playlist("stage", [new SoundClip("calm", "", 9), new SoundClip("fight", "", 9)]));
        Music.Start("stage");
        Music.PlaySong("fight");
        Music.Start("stage");
        Assert.Equal("calm", Music.CurrentSong);
        Music.FadeTo(0, 0);
        GameLoop.Run(1);
        Assert.Equal(0, device.Volume);
        Music.Start("map");
        Assert.Equal(1, device.Volume);
    }

    [Fact]
    public void A_group_that_goes_ends_its_loops_only()
    {
        var loop = new SoundGroup { Name = "engine", Takes = [new SoundClip("engine", "", 0.5)], Loops = true };
        var blast = new SoundGroup { Name = "blast", Takes = [new SoundClip("blast", "", 0.5)] };
        SoundMixer.Add(loop);
        SoundMixer.Add(blast);
        var (endless, ending) = (SoundMixer.Play("engine")!, SoundMixer.Play("blast")!);
        SoundMixer.Remove(loop);
        SoundMixer.Remove(blast);
        Assert.Equal((false, true), (endless.IsPlaying, ending.IsPlaying));
        Assert.Null(SoundMixer.Play("blast"));
    }

    private sealed class Device : ISoundOutput
    {
        private int last;

        public HashSet<int> Sounding { get; } = [];
        public float Volume { get; private set; }
        public float Pan { get; private set; }

        public int Start(SoundClip clip, bool loops, float volume, float pitch, float pan)
        {
            (Volume, Pan) = (volume, pan);
            Sounding.Add(++last);
            return last;
        }

        public void Change(int channel, float volume, float pitch, float pan) => Volume = volume;
        public void Pause(int channel, bool paused) { }
        public void Stop(int channel) => Sounding.Remove(channel);
        public void Update() { }
    }
}
