using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>
/// Ctrl and a number store the selected squads as a group. The group's own key selects them, and pressing it twice quickly also shows them.
/// Another key selects everybody, including the hero, except squads that guard a post and those that are in the player's care.
/// </summary>
public sealed class StandaloneControlGroupsController : Component
{
    private const int Groups = 5;

    private static readonly string[] actions = ["ControlGroup1", "ControlGroup2", "ControlGroup3", "ControlGroup4", "ControlGroup5", "SelectAllSquads"];

    public UnitMovementControllerTouchBehaviour unitsMovementController = null!;

    public StandaloneHotkeysInputController hotkeysInputController = null!;

    private readonly List<PoolableStructReference<SquadBehaviour>>[] controlGroups = new List<PoolableStructReference<SquadBehaviour>>[Groups];
    private readonly List<SquadBehaviour> squads = [];
    private readonly SecondPress presses = new();
    private Action<SquadBehaviour, SquadBehaviour> follow = null!;
    private SquadBehaviour? changing; // its armor: it can only be selected when that is done

    /// <summary>
    /// The group whose number was pressed together with Ctrl in this frame, or −1. The player may have given the same number to something
    /// else, which then does nothing.
    /// </summary>
    public static int PressedToStore
    {
        get
        {
            if (!Input.Held(Key.LeftControl) && !Input.Held(Key.RightControl)) return -1;
            for (var group = 0; group < Groups; group++)
                if (Input.Pressed(Key.Alpha1 + group)) return group;
            return -1;
        }
    }

    /// <summary>Replaces the group's squads. If nothing is selected, the group is empty afterward.</summary>
    public void StoreGroup(int group)
    {
        squads.Clear();
        unitsMovementController.CollectSelectedSquads(squads);
        if (unitsMovementController.SelectedSoon is { Exists: true } soon && !squads.Contains(soon)) squads.Add(soon);
        controlGroups[group].Clear();
        foreach (var squad in squads) AddTo(group, squad);
    }

    /// <summary>If nobody of the group is left, several selected squads are unselected. An empty group changes nothing.</summary>
    public void SelectGroup(int group, bool moveCamera)
    {
        Clear();
        foreach (var member in controlGroups[group])
            if (member.Reference is { } squad) Add(squad);
        if (squads.Count == 0 && controlGroups[group].Count > 0 && unitsMovementController.GetSelection().Count > 0) unitsMovementController.Select(squads);
        controlGroups[group].RemoveAll(static member => member.Reference == null);
        Select(moveCamera);
    }

    public void SelectAll(bool moveCamera)
    {
        Clear();
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            if (squad.answersToAll) Add(squad);
        Select(moveCamera);
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Groups; i++) controlGroups[i] = [];
        follow = Follow;
    }

    protected override void OnFrame()
    {
        if (!hotkeysInputController.IsListening) return;
        if (PressedToStore is >= 0 and var stored)
        {
            StoreGroup(stored);
            return;
        }
        for (var action = 0; action < actions.Length; action++)
        {
            if (!hotkeysInputController.GetKeyDown(actions[action])) continue;
            var isSecondPress = presses.Check(actions[action]);
            if (action < Groups) SelectGroup(action, isSecondPress);
            else SelectAll(isSecondPress);
        }
    }

    private void Clear()
    {
        squads.Clear();
        changing = null;
    }

    private void Add(SquadBehaviour squad)
    {
        var player = unitsMovementController.player;
        if (unitsMovementController.IsSquadEnabled(squad) && SquadsUnderPointer.CanSelectSquad(squad, player)) squads.Add(squad);
        else if (changing == null && squad.Successor != null && (squad.targetable == null || squad.targetable.player == player)) changing = squad;
    }

    private void Select(bool moveCamera)
    {
        if (squads.Count == 0 && changing == null) return;
        var last = squads.Count > 0 ? squads[^1] : changing!;
        if (changing != null && squads.Count > 0) squads.Add(changing); // an order for the group is for it too
        unitsMovementController.Select(squads);
        if (changing != null) unitsMovementController.SelectAfterSwap(changing);
        if (moveCamera) PlayersView.Center(last.Transform.Position.ToVector2());
    }

    private void AddTo(int group, SquadBehaviour squad)
    {
        controlGroups[group].Add(new PoolableStructReference<SquadBehaviour>(squad));
        squad.EventSquadSwapCompleted.Add(follow); // only once, however many groups the squad is in
    }

    /// <summary>A squad that changes its specialization stays in its groups.</summary>
    private void Follow(SquadBehaviour before, SquadBehaviour after)
    {
        for (var group = 0; group < Groups; group++)
            if (controlGroups[group].RemoveAll(member => member.Reference == before) > 0 && !controlGroups[group].Exists(member => member.Reference == after))
                AddTo(group, after);
    }
}
