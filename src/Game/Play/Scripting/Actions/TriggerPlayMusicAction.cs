using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>Plays a different song.</summary>
public sealed class TriggerPlayMusicAction : TriggerAction
{
    /// <summary>A song from the playlist.</summary>
    [NameOf("song")] public string music = "";

    /// <summary>The sound that covers the change of songs. Empty for none.</summary>
    [NameOf("sound")] public string transition = "";

    public override string ActionName => $"PlayMusic({music})";

    public override bool Perform()
    {
        if (transition.Length > 0) PlaylistHandlerSoundGroup.PlayTransitionAndSong(transition, music);
        else PlaylistHandlerSoundGroup.PlaySong(music);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("music", music.Length > 0);
}
