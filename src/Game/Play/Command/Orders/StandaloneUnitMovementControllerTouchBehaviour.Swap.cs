using Quellmarch.Squads;

namespace Quellmarch.Command;

// A selected squad that changes its armor stays selected, although nobody can be selected while the armor is off.
public sealed partial class StandaloneUnitMovementControllerTouchBehaviour
{
    private readonly List<SquadBehaviour> selectedWithIt = [];
    private readonly List<SquadBehaviour> selectedNow = [];
    private PoolableStructReference<SquadBehaviour> changing, successor;

    public override SquadBehaviour? SelectedSoon => Exists(successor.Reference) && IsSelectionKept() ? changing.Reference : null;

    protected override void OnStart()
    {
        if (world == null || world.GetPlayerController(player) is not { Exists: true } controller) return;
        controller.EventSquadSwapStarted.Add(RememberSelection);
    }

    public override void SelectAfterSwap(SquadBehaviour squad)
    {
        if (squad.Successor is not { Exists: true } after) return;
        selectedWithIt.Clear();
        CollectSelectedSquads(selectedWithIt);
        selectedWithIt.Remove(squad);
        (changing.Reference, successor.Reference) = (squad, after);
    }

    private void RememberSelection(SquadBehaviour before, SquadBehaviour after)
    {
        selectedNow.Clear();
        CollectSelectedSquads(selectedNow);
        if (selectedNow.Contains(before)) SelectAfterSwap(before);
    }

    /// <summary>Until its successor is there, an order to the old squad counts for both.</summary>
    private SquadBehaviour? GetChangingSquad() =>
        selectedWithIt.Count == 0 && changing.Reference is { IsActiveAndEnabled: true, isSwapping: true } squad ? squad : null;

    /// <summary>Selects the successor as soon as it can take orders, unless the player has selected something else.</summary>
    private void FollowSwap()
    {
        if (successor.Reference is not { Exists: true } after)
        {
            successor.Reference = changing.Reference = null;
            return;
        }
        if (!IsSquadEnabled(after) || !SquadsUnderPointer.CanSelectSquad(after, player)) return;
        if (IsSelectionKept()) Select([.. selectedNow, after]);
        successor.Reference = changing.Reference = null;
    }

    /// <summary>False if the player has selected something else since the change began.</summary>
    private bool IsSelectionKept()
    {
        selectedNow.Clear();
        CollectSelectedSquads(selectedNow);
        selectedNow.Remove(changing.Reference!);
        selectedWithIt.RemoveAll(squad => !IsSquadEnabled(squad));
        return selectedNow.Count == selectedWithIt.Count && selectedNow.TrueForAll(selectedWithIt.Contains)
            && (selectedNow.Count > 0 || gameBackgroundTouchBehaviour!.Selected == null);
    }
}
