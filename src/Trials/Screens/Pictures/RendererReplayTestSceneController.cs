/*
 * Two keys drive one replay controller: the first returns it to recording, the second opens the
 * replay and starts it.
 */
namespace Quellmarch.Developer;

/// <summary>Replays what was shown, without any fighting.</summary>
internal sealed class RendererReplayTestSceneController : BaseTestSceneScript
{
    public ReplayController replayController = null!; // it is already recording

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "record anew", () =>
        {
            // An open replay is closed first; if none is open, recording simply starts anew.
            if (replayController.IsOpen) replayController.CloseReplay();
            replayController.StartRecording();
        });
        Keys.Released(Key.Alpha2, "show it again", () =>
        {
            if (!replayController.IsOpen) replayController.OpenReplay();
            replayController.StartReplay();
        });
    }
}
