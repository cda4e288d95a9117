using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>Keeps a ring under every selected unit.</summary>
[Order(10)]
public class CurrentSelectionViewControllerScript : Component
{
    public Template selectorTemplate = null!;

    private readonly List<SelectorViewScript> selectors = [];
    private List<UnitScript> selectedUnits = [];
    private List<UnitScript> lastSelection = [];
    private GameBackgroundTouchBehaviour? gameBackgroundTouch;
    private UnitsSelection? unitsSelection;

    /// <summary>The units that have a ring.</summary>
    public IReadOnlyList<UnitScript> SelectedUnits => lastSelection;

    public virtual void UnselectPreviousSelection()
    {
        unitsSelection = null;
        lastSelection.Clear();
        ReturnRings();
    }

    /// <summary>The rings appear in the same frame, after all listeners have heard of the change.</summary>
    public virtual void Select(SceneObject selection) => unitsSelection = selection.Get<UnitsSelection>();

    protected override void OnStart()
    {
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
    }

    /// <summary>Updates the rings every frame, because members join, die and leave.</summary>
    protected override void OnLateFrame()
    {
        if (!Exists(unitsSelection)) return;
        selectedUnits.Clear();
        unitsSelection.CollectUnits(selectedUnits);
        if (IsShown()) return;
        ReturnRings();
        foreach (var unit in selectedUnits)
        {
            var ring = PoolManager.Spawn(selectorTemplate);
            if (ring == null) break;
            selectors.Add(ring.Get<SelectorViewScript>()!);
            selectors[^1].Configure(unit);
        }
        (lastSelection, selectedUnits) = (selectedUnits, lastSelection);
    }

    private bool IsShown()
    {
        if (selectedUnits.Count != lastSelection.Count) return false;
        for (var i = 0; i < selectedUnits.Count; i++)
            if (selectedUnits[i] != lastSelection[i]) return false;
        return true;
    }

    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        UnselectPreviousSelection();
        if (selection != null) Select(selection);
    }

    private void ReturnRings()
    {
        foreach (var ring in selectors)
            if (ring != null) PoolManager.ReturnToPoolOrDestroy(ring.Object);
        selectors.Clear();
    }
}
