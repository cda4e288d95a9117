using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Shows its menu as long as the object is selected that the <see cref="SelectObjectBehaviour"/> beside it represents.</summary>
public abstract class ObjectQuickMenuManagerBehaviour : QuickMenuManagerBehaviour
{
    private SelectObjectBehaviour? selectBehaviour;

    protected override void OnCreate() => selectBehaviour = Get<SelectObjectBehaviour>();

    protected override void OnEnable()
    {
        if (selectBehaviour == null) return;
        selectBehaviour.EventSelected.Add(HandleSelected);
        selectBehaviour.EventUnselected.Add(HandleUnselected);
    }

    protected override void OnDisable()
    {
        if (selectBehaviour == null) return;
        selectBehaviour.EventSelected.Remove(HandleSelected);
        selectBehaviour.EventUnselected.Remove(HandleUnselected);
    }

    private void HandleSelected(SelectObjectBehaviour selected) => ShowQuickMenu();

    private void HandleUnselected(SelectObjectBehaviour unselected) => HideQuickMenu();
}
