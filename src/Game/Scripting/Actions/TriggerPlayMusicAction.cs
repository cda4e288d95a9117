using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

public class TriggerPlayMusicAction : TriggerAction
{
    /// <summary>A song of the playlist.</summary>
    [NameOf("song")] public string music = "";

    public override bool Perform()
    {
        PlaylistHandlerSoundGroup.PlaySong(music);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("music", music.Length > 0);
}
