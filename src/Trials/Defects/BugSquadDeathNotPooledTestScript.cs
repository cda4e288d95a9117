using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A bug: a squad that died never returned to its pool. During this test, nothing else may deploy rangers.</summary>
internal sealed class BugSquadDeathNotPooledTestScript : BugTestCaseScript
{
    private SquadBehaviour currentSquad = null!; // set when it is deployed

    public override void Run()
    {
        currentSquad = Deploy();
        Work.Call(this, 3, End);
    }

    private void End()
    {
        KillSquad(currentSquad);
        Work.Call(this, 5, BringAgain);
    }

    private void BringAgain()
    {
        Expect(Deploy() == currentSquad, "Should be same squad from Pool");
        Work.Call(this, 3, currentSquad.Recall);
    }
}
