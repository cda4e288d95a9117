using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A bug: a squad from the pool no longer had the flag that marks its destination.</summary>
internal sealed class BugSquadNoRallyFlagTestScript : BugTestCaseScript
{
    private SquadBehaviour currentSquad = null!; // set when it is deployed

    public override void Run()
    {
        currentSquad = Deploy();
        Work.Call(this, 3, EndFirst);
    }

    private void EndFirst()
    {
        ExpectFlag();
        KillSquad(currentSquad);
        Work.Call(this, 4, BringSecond);
    }

    private void BringSecond()
    {
        currentSquad = Deploy();
        Work.Call(this, 3, EndSecond);
    }

    private void EndSecond()
    {
        ExpectFlag();
        currentSquad.Recall();
    }

    private void ExpectFlag() => Expect(currentSquad.RallyFlag != null, "Rally flag should not be null");
}
