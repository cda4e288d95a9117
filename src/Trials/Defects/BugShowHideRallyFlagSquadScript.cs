using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// A bug: showing or hiding a squad's flag while the squad was dying caused errors. Nothing is checked automatically, so look at the flags.
/// </summary>
internal sealed class BugShowHideRallyFlagSquadScript : BugTestCaseScript
{
    private SquadBehaviour showRallyFlagSquad = null!, hideRallyFlagSquad = null!; // set when they are deployed

    public override void Run()
    {
        showRallyFlagSquad = Deploy();
        hideRallyFlagSquad = Deploy(new Vector2(0, -100));
        Work.Call(this, 2, SetOut);
    }

    private void SetOut()
    {
        showRallyFlagSquad.ChangeSquadPosition(new Vector2(200, 0), showFeedback: true);
        hideRallyFlagSquad.ChangeSquadPosition(new Vector2(200, -100), showFeedback: true);
        hideRallyFlagSquad.ShowRallyFlag(looping: false);
        Work.Call(this, 0.1f, End);
    }

    private void End()
    {
        showRallyFlagSquad.ShowRallyFlag(looping: false);
        hideRallyFlagSquad.HideRallyFlag();
        KillSquad(showRallyFlagSquad);
        KillSquad(hideRallyFlagSquad);
    }
}
