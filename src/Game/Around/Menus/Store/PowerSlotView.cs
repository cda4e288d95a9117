using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Shows whether a slot is empty, where a dragged card can be dropped, and where it would land.</summary>
public sealed class PowerSlotView : Component
{
    /// <summary>Visible while the slot is empty.</summary>
    public SceneObject background = null!;

    /// <summary>The buttons on the slot and next to it. Both only work while there is a card in the slot.</summary>
    public Button button = null!, removeButton = null!;

    [Plays("Over", "NotOver", "Highlight", "Normal")] public StateAnimator overAnimator = null!;

    public void Select() => overAnimator.Play("Over");

    public void UnSelect() => overAnimator.Play("NotOver");

    public void Highlight() => overAnimator.Play("Highlight");

    public void UnHighlight() => overAnimator.Play("Normal");

    public void OnEquip() => ShowEquipped(true);

    public void OnUnequip() => ShowEquipped(false);

    private void ShowEquipped(bool isEquipped)
    {
        background.SetActive(!isEquipped);
        button.Interactable = isEquipped;
        removeButton.Object.SetActive(isEquipped);
    }
}
