using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

// At his second place, Karst drinks the music. So the soldiers hum, until another song begins.
public sealed partial class TriggerLogicStage21
{
    [NameOf("song")] private const string HummedSong = "HummedMarch";

    public void BeginHumming() => Work.Start(this, HummedNotes.Float(Players.PLAYER_0, HummedSong));
}
