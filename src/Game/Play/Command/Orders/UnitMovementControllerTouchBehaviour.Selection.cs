using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

// Selecting several squads at once. The scene's selection is then this control's object.
public partial class UnitMovementControllerTouchBehaviour : UnitsSelection, SelectedObjectCheckInterface
{
    protected readonly List<SquadBehaviour> multipleSquadsSelection = [];

    private readonly List<Vector2> squadPositions = []; // the position of each squad, used to keep their distances from each other

    /// <summary>The live list, without squads that are gone.</summary>
    public List<SquadBehaviour> GetSelection()
    {
        ClearDeathSquadsFromSelection();
        return multipleSquadsSelection;
    }

    /// <summary>The live list, including squads that are gone.</summary>
    public List<SquadBehaviour> GetMultipleSquadsSelection() => multipleSquadsSelection;

    /// <summary>Appends all squads that are selected now, whether as a group or a single one.</summary>
    public void CollectSelectedSquads(List<SquadBehaviour> squads)
    {
        squads.AddRange(GetSelection());
        var selected = gameBackgroundTouchBehaviour == null ? null : gameBackgroundTouchBehaviour.Selected;
        var single = selected == null ? null : selected.Get<SquadBehaviour>();
        if (single != null && !squads.Contains(single)) squads.Add(single);
    }

    /// <summary>Selects exactly these squads: none, a single one, or a group.</summary>
    public void Select(List<SquadBehaviour> squads)
    {
        if (squads.Count > 1)
        {
            MakeSelection(squads);
            return;
        }
        ClearSelection();
        if (gameBackgroundTouchBehaviour == null) return;
        if (squads.Count == 0) gameBackgroundTouchBehaviour.UnselectObject();
        else squads[0].Get<SquadSelectScript>()?.Select();
        if (squads.Count == 1) squads[0].SelectSquad(); // listeners to the change have removed its mark
    }

    /// <summary>A squad that is changing its armor and will then be selected by itself; null if there is none.</summary>
    public virtual SquadBehaviour? SelectedSoon => null;

    /// <summary>Adds the squad to the selection when it has changed its armor. On touch screens, the player has to do that.</summary>
    public virtual void SelectAfterSwap(SquadBehaviour squad) { }

    public void MakeSelection(List<SquadBehaviour> squads)
    {
        ClearMultipleSelection();
        foreach (var squad in squads) AddToSelection(squad);
        UpdateTouchAreaMultiplier(clear: false);
    }

    /// <summary>The scene is told first, because every squad that isn't the selection itself then removes its own mark.</summary>
    public void AddToSelection(SquadBehaviour squad)
    {
        if (gameBackgroundTouchBehaviour != null) gameBackgroundTouchBehaviour.SetSelected(Object, this);
        multipleSquadsSelection.Add(squad);
        squadPositions.Add(squad.Transform.Position.ToVector2());
        squad.SelectSquad();
        squad.EventSquadSwapCompleted.Add(KeepPet);
    }

    /// <summary>A pet that changes is still the same one for the player. All other squads take longer, and nobody can select them meanwhile.</summary>
    private void KeepPet(SquadBehaviour before, SquadBehaviour after)
    {
        var place = multipleSquadsSelection.IndexOf(before);
        if (place < 0 || after.master == null) return;
        multipleSquadsSelection[place] = after;
        after.SelectSquad();
        after.EventSquadSwapCompleted.Add(KeepPet);
    }

    public void ClearMultipleSelection()
    {
        ClearDeathSquadsFromSelection();
        foreach (var squad in multipleSquadsSelection) squad.UnselectSquad();
        UpdateTouchAreaMultiplier(clear: true);
        multipleSquadsSelection.Clear();
        squadPositions.Clear();
    }

    public void ClearSelection()
    {
        selectedSquad = null;
        ClearMultipleSelection();
    }

    public int CollectUnits(List<UnitScript> units)
    {
        ClearDeathSquadsFromSelection();
        if (multipleSquadsSelection.Count == 0) return selectedSquad == null ? 0 : selectedSquad.CollectUnits(units);
        var count = 0;
        foreach (var squad in multipleSquadsSelection) count += squad.CollectUnits(units);
        return count;
    }

    public virtual bool CanSelect(SceneObject o) => true;

    public virtual bool IsSquadEnabled(SquadBehaviour squad) => squad != null && squad.Object.ActiveInScene;

    public void ClearDeathSquadsFromSelection()
    {
        for (var i = multipleSquadsSelection.Count - 1; i >= 0; i--)
        {
            if (IsSquadEnabled(multipleSquadsSelection[i])) continue;
            multipleSquadsSelection.RemoveAt(i);
            squadPositions.RemoveAt(i);
        }
        if (selectedSquad != null && !IsSquadEnabled(selectedSquad)) selectedSquad = null;
    }

    /// <summary>Squads in a group can have larger touch areas, which makes them easier to tap.</summary>
    public void UpdateTouchAreaMultiplier(bool clear)
    {
        if (multipleSquadsSelection.Count == 0 || UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController army) return;
        foreach (var squad in multipleSquadsSelection)
        {
            var first = squad.IsSelectable() ? squad.squadSlots.Find(static slot => slot.unit != null) : null;
            var box = first == null ? null : first.unit!.Get<BoundsTouchBehaviour>();
            if (box == null) continue;
            if (clear || multipleSquadsSelection.Count < 2) box.ClearBoundsMultiplier();
            else box.SetBoundsMultiplier(army.multipleSelectionTouchAreaMultiplier);
        }
    }
}
