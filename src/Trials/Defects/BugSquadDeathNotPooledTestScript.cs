using Quellmarch.Engine;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A squad that fell never came back to its pool. Nobody else may deploy rangers meanwhile.</summary>
internal sealed class BugSquadDeathNotPooledTestScript : BugTestCaseScript
{
    private SquadBehaviour currentSquad = null!; // from its deployment on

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
