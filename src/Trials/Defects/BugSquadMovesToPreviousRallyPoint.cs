using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A bug: a squad that changed its specialization on the way continued to its previous destination.</summary>
internal sealed class BugSquadMovesToPreviousRallyPoint : BugTestCaseScript
{
    private const string Snipers = "ArmySniper", Rangers = "ArmyMarine";

    private SquadBehaviour moveSquadTest = null!; // set when it is deployed

    public override void Run() => Work.Start(this, Play());

    private IEnumerator<Wait> Play()
    {
        moveSquadTest = Deploy();
        yield return Wait.Seconds(2);
        moveSquadTest.ChangeSquadPosition(new Vector2(100, 0), showFeedback: true);
        yield return Wait.Seconds(0.25f);
        Swap(Snipers);
        yield return Wait.Seconds(0.1f);
        moveSquadTest.ChangeSquadPosition(new Vector2(-100, 0), showFeedback: true);
        yield return Wait.Seconds(6);
        Swap(Rangers);
        yield return Wait.Seconds(4);
        Expect(!moveSquadTest.IsMoving(), "Shouldnt be moving");
        yield return Wait.Seconds(1);
        moveSquadTest.Recall();
    }

    private void Swap(string squadType)
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        moveSquadTest.EventSquadSwapCompleted.Add((_, changed) => moveSquadTest = changed);
        player.SwapSquad(moveSquadTest, player.GetSquadTemplate(squadType)!);
    }
}
