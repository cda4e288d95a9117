using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation.Audio;

/// <summary>Plays the sound group of a name; without a name it is silent.</summary>
public class AudioHandlerSoundGroup : IAudiable
{
    private string _soundName = "";

    public AudioHandlerSoundGroup() { }

    public AudioHandlerSoundGroup(string? soundName) => SetSoundName(soundName);

    /// <summary>Also lets go of what plays.</summary>
    public void SetSoundName(string? soundName) => _soundName = soundName ?? "";

    public void Play() => Play((Vector2?)null);
    public void Play(Transform? transform) => Play(transform == null ? null : new Vector2(transform.Position.X, transform.Position.Y));

    public void Play(Vector2? position)
    {
        if (_soundName.Length > 0) throw new NotImplementedException();
    }

    public void Pause() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void UpdatePitch(float pitch) => throw new NotImplementedException();
    public void ResetPitch() => throw new NotImplementedException();
    public void FadeAndStop() => throw new NotImplementedException();
    public bool IsPlaying() => throw new NotImplementedException();
}
