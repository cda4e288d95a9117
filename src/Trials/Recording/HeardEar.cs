using Quellmarch.Engine.Sound;

namespace Quellmarch.Developer;

/// <summary>Notes which sounds and songs something wants to play, whether or not they can be heard where the camera is.</summary>
public sealed class HeardEar : FirstTimeEar
{
    public override string Kind => "sound";

    public override void Begin()
    {
        base.Begin();
        SoundMixer.Asked.Add(NoteSound);
    }

    public override void Listen()
    {
        if (Music.CurrentSong is { } song) NoteFirst(song);
    }

    public override void End(string path) => SoundMixer.Asked.Remove(NoteSound);

    private void NoteSound(string name, Vector2? place, SoundAnswer answer) => NoteFirst(name);
}
