using System.Numerics;

namespace Quellmarch.Engine.Sound;

/// <summary>
/// Plays sound groups by name. An empty or unknown name is silent. A pause holds everything that is playing; sounds that start
/// during the pause are heard.
/// </summary>
public static class SoundMixer
{
    /// <summary>Two sounds of the same kind that start closer together than this only sound like one that is too loud.</summary>
    private const double ShortestGap = 0.03;

    /// <summary>Two people who begin to speak closer together than this can't be understood: only the first one does.</summary>
    private const double SameMoment = 0.1;

    // Everything gets quieter almost immediately when someone speaks, and comes back softly.
    private const float HushSeconds = 0.04f, UnhushSeconds = 0.3f;

    private static readonly Dictionary<string, SoundGroup> groups = [];
    private static readonly Dictionary<string, SoundBus> buses = [];
    private static readonly List<Voice> voices = [];
    private static readonly Stack<Voice> silent = new(); // voices that have ended
    private static readonly Vector2 usualReach = new(512, 384);
    private static bool paused;

    public static ISoundOutput Output { get; set; } = new SilentOutput();

    /// <summary>While muted, nothing starts and nothing is heard.</summary>
    public static bool Muted { get; set; }

    public static float Volume { get; set; } = 1;

    /// <summary>The center of the view. Sounds away from it come from the side.</summary>
    public static Vector2 Listener { get; set; }

    /// <summary>Half the size of the view. Sounds within it have full volume; at three times the distance they are silent.</summary>
    public static Vector2 Reach { get; set; } = usualReach;

    /// <summary>Tells whoever records a battle of every sound that somebody wants to play, where, and what became of it.</summary>
    public static Event<string, Vector2?, SoundAnswer> Asked { get; } = new();

    public static int VoiceCount => voices.Count;

    /// <summary>Everything that is playing, except the music.</summary>
    public static IReadOnlyList<Voice> Playing => voices;

    public static void Add(SoundGroup group)
    {
        group.BusInUse = Bus(group.Bus);
        groups[group.Name] = group;
        foreach (var take in group.Takes) Output.Prepare(take);
    }

    /// <summary>Looping sounds stop; all others may play to their end.</summary>
    public static void Remove(SoundGroup group)
    {
        if (groups.TryGetValue(group.Name, out var known) && known == group) groups.Remove(group.Name);
        foreach (var voice in voices)
            if (voice.Group == group && voice.Loops) voice.Stop();
    }

    /// <summary>The bus with that name, which is created the first time it is requested.</summary>
    public static SoundBus Bus(string name)
    {
        if (!buses.TryGetValue(name, out var bus)) buses[name] = bus = new SoundBus();
        return bus;
    }

    public static bool Knows(string group) => groups.ContainsKey(group);

    /// <summary>The names of all groups that can be played now.</summary>
    public static IEnumerable<string> Names => groups.Keys;

    /// <summary>Null if it isn't played.</summary>
    public static Voice? Play(string group, float volume = 1) => Start(group, volume, null);

    public static Voice? PlayAt(string group, Vector2 place, float volume = 1) => Start(group, volume, place);

    /// <summary>Holds or releases everything that plays, music included.</summary>
    public static void Pause(bool pause)
    {
        paused = pause;
        foreach (var voice in voices) voice.Hold(pause);
        Music.Hold(pause);
    }

    public static bool IsPaused => paused;

    /// <summary>Stops all sounds, but not the music.</summary>
    public static void StopAll()
    {
        foreach (var voice in voices) voice.Stop();
    }

    internal static (float Volume, float Pan) Hear(Voice voice)
    {
        if (voice.Place is not { } place || voice.Group is { BusInUse.IsPlaced: false } || voice.SpatialBlend <= 0) return (1, 0);
        var blend = Math.Min(voice.SpatialBlend, 1);
        return (1 - FarOff(place) * blend, Math.Clamp(Away(place).X * 0.7f, -1, 1) * blend);
    }

    private static Vector2 Away(Vector2 place) => (place - Listener) / Vector2.Max(Reach, Vector2.One);

    /// <summary>0 in the view, 1 where nothing is heard.</summary>
    private static float FarOff(Vector2 place) => Math.Clamp((Away(place).Length() - 1) / 2, 0, 1);

    internal static void Reset()
    {
        StopAll();
        voices.Clear();
        silent.Clear();
        groups.Clear();
        buses.Clear();
        (Muted, Volume, paused, Listener, Reach, Hush) = (false, 1, false, Vector2.Zero, usualReach, 1);
    }

    /// <summary>The volume of everything except calls and jingles while one of those plays.</summary>
    internal static float Hush { get; private set; } = 1;

    private static void FollowHush()
    {
        float most = 0;
        foreach (var voice in voices)
            if (voice.IsHeard) most = Math.Max(most, voice.Group!.BusInUse.Hushes);
        var goal = MathF.Pow(10, -most / 20);
        Hush += (goal - Hush) * Math.Min(1, Time.UnscaledDelta / (goal < Hush ? HushSeconds : UnhushSeconds));
    }

    private static float LoudnessOf(SoundBus bus) => Volume * bus.Loudness * (bus.Hushes > 0 ? 1 : Hush);

    internal static void Advance()
    {
        FollowHush();
        for (var i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            voice.Advance(Time.UnscaledDelta, Muted ? 0 : LoudnessOf(voice.Group!.BusInUse));
            if (!voice.HasEnded) continue;
            voice.Group!.Playing--;
            voices.RemoveAt(i--);
            silent.Push(voice);
        }
        Output.Update();
    }

    private static Voice? Start(string name, float volume, Vector2? place)
    {
        if (string.IsNullOrEmpty(name)) return null;
        Voice? drowned = null;
        var answer = !groups.TryGetValue(name, out var group) ? SoundAnswer.Unknown : AnswerFor(group, place, out drowned);
        if (answer == SoundAnswer.Plays) drowned?.Stop();
        var voice = answer == SoundAnswer.Plays ? Start(group!, volume, place) : null;
        Asked.Raise(name, place, answer);
        return voice;
    }

    private static SoundAnswer AnswerFor(SoundGroup group, Vector2? place, out Voice? drowned)
    {
        drowned = null;
        if (Muted || group.Takes.Count == 0) return SoundAnswer.Muted;
        if (group.Playing >= group.MostVoices && !HasRoom(group, place, out drowned)) return SoundAnswer.TooMany;
        var isTooSoon = !group.Loops && Math.Abs(Time.RealTime - group.LastStart) < Math.Max(ShortestGap, group.BusInUse.Rests);
        return isTooSoon || group.BusInUse.Rests > 0 && HasJustBegun(group.BusInUse) ? SoundAnswer.TooSoon : SoundAnswer.Plays;
    }

    /// <summary>When all voices of a group are playing, the faintest makes room for a sound that is heard at least twice as well.</summary>
    private static bool HasRoom(SoundGroup group, Vector2? place, out Voice? faintest)
    {
        faintest = null;
        if (place == null || group.Loops || !group.BusInUse.IsPlaced) return false;
        var (playing, least) = (0, (1 - FarOff(place.Value)) / 2);
        foreach (var voice in voices)
        {
            if (voice.Group != group || voice.HasEnded) continue;
            playing++;
            if (Hear(voice).Volume >= least) continue;
            (faintest, least) = (voice, Hear(voice).Volume);
        }
        if (playing < group.MostVoices) faintest = null; // one has just made room
        return playing < group.MostVoices || faintest != null;
    }

    private static bool HasJustBegun(SoundBus bus)
    {
        foreach (var voice in voices)
            if (voice.IsPlaying && voice.Group!.BusInUse == bus && Math.Abs(Time.RealTime - voice.Group.LastStart) < SameMoment) return true;
        return false;
    }

    private static Voice Start(SoundGroup group, float volume, Vector2? place)
    {
        group.LastStart = Time.RealTime;
        var pitch = group.NextPitch();
        var take = group.NextTake();
        if (!silent.TryPop(out var voice)) voice = new Voice(group, take, volume * group.Volume, pitch, group.Loops, place);
        else voice.Begin(group, take, volume * group.Volume, pitch, group.Loops, place);
        var (placed, pan) = Hear(voice);
        voice.IgnoresPause = group.IgnoresPause;
        voice.Channel = Output.Start(voice.Clip, group.Loops, voice.Volume * LoudnessOf(group.BusInUse) * placed, pitch, pan);
        group.Playing++;
        voices.Add(voice);
        return voice;
    }
}
