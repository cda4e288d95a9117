using Quellmarch.Engine;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A squad from the pool had no flag any more that shows where it goes.</summary>
internal sealed class BugSquadNoRallyFlagTestScript : BugTestCaseScript
{
    private SquadBehaviour currentSquad = null!; // from its deployment on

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
