using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Quellmarch.Developer;
using Quellmarch.Engine.Sound;
using Quellmarch.Presentation;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Listening;

/// <summary>
/// Notes every sound that somebody wants to play: who, where, and how loud it is, or why it isn't heard. Also which songs play, what is cut off,
/// and when a battle is silent. It draws how loud everything was.
/// </summary>
public sealed class SoundEar : BattleEar
{
    private const int Songs = 0, Ambience = 1, Effects = 2; // tapes
    private const string AmbienceBus = "place";
    private const double MostSilence = 20, CutSeconds = 0.25;

    private readonly Dictionary<string, double> loudness = []; // of recordings, by their files
    private LoudnessCourse course = new([]);
    private MixRecorder mix = null!;
    private ISoundOutput output = null!;
    private string? song;

    public override string Kind => "sound";

    public override void Begin()
    {
        (output, song) = (SoundMixer.Output, null);
        course = new LoudnessCourse(["songs", "ambience", "all other sounds"]);
        SoundMixer.Output = mix = new MixRecorder(course.Names.Count) { Tape = Songs, CutOff = NoteCut };
        SoundMixer.Asked.Add(NoteAsked);
    }

    public override void Listen()
    {
        if (Music.CurrentSong != song)
        {
            song = Music.CurrentSong;
            course.Mark(song ?? "no song");
            Note("song", song ?? "none");
        }
        if (mix.Tapes[0].Count >= Samples.Rate * 2) course.Add(mix);
    }

    public override void End(string path)
    {
        SoundMixer.Asked.Remove(NoteAsked);
        SoundMixer.Output = output;
        for (var kind = 0; kind < course.Names.Count; kind++)
            foreach (var (from, seconds) in course.Silences(kind, MostSilence)) Note("silence", $"{course.Names[kind]}: from {from} s on for {seconds} s");
        LoudnessPicture.Write(path + ".png", course);
    }

    public override IEnumerable<string> Possible() => SoundMixer.Names;

    private void NoteAsked(string name, Vector2? place, SoundAnswer answer)
    {
        var where = place is { } at ? $"{at.X:0} {at.Y:0}" : "everywhere";
        var heard = answer.ToString();
        if (answer == SoundAnswer.Plays && mix.Latest is { } channel)
        {
            channel.Tape = SoundMixer.Playing[^1].Group!.Bus == AmbienceBus ? Ambience : Effects;
            heard = LoudnessOf(channel).ToString("0.0", CultureInfo.InvariantCulture);
        }
        Note(name, $"{heard}\t{where}\t{FindAsker()}");
    }

    private void NoteCut(MixRecorder.Channel channel)
    {
        if (!channel.Loops && channel.SecondsLeft > CutSeconds && channel.Volume > 0)
            Note("cut off", string.Create(CultureInfo.InvariantCulture, $"{channel.Clip.Name} {channel.SecondsLeft:0.0} s before its end"));
    }

    /// <summary>In LUFS, at its loudest moment.</summary>
    private double LoudnessOf(MixRecorder.Channel channel)
    {
        if (!loudness.TryGetValue(channel.Clip.File, out var recorded))
            loudness[channel.Clip.File] = recorded = Loudness.Measure(channel.Sound, loudestMoment: true);
        return recorded + 20 * Math.Log10(Math.Max(channel.Volume, 1e-4));
    }

    /// <summary>The class that wants the sound.</summary>
    private static string FindAsker()
    {
        foreach (var frame in new StackTrace().GetFrames())
        {
            var type = frame.GetMethod()?.DeclaringType;
            while (type?.DeclaringType is { } outer) type = outer;
            if (type?.Namespace is { } room && room.StartsWith("Quellmarch.", StringComparison.Ordinal)
                && !room.StartsWith("Quellmarch.Engine", StringComparison.Ordinal) && type != typeof(SoundEar) && !typeof(IAudiable).IsAssignableFrom(type))
                return type.Name;
        }
        return "";
    }
}
