using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A slot for a power that is taken into battle. Its content is stored in the savegame.</summary>
[Requires(typeof(RectTransform))]
public sealed class PowerSlot : Component
{
    public PowerSlotView slotView = null!;

    /// <summary>Contains the card.</summary>
    public SceneObject cardContainer = null!;

    private const float Reach = 2; // a multiple of its own size: cards dropped in this area land in the slot

    private PowerCardView? view;
    private IStore store = null!; // both are set in SetStoreController
    private StoreController storeController = null!;
    private bool selected;

    public PowerCard? PowerCard { get; private set; }

    public int SlotIndex { get; set; }

    public void SetStoreController(StoreController controller, IStore ownStore) => (storeController, store) = (controller, ownStore);

    public void Equip(PowerCard card)
    {
        (PowerCard, view) = (card, card.View);
        view.AttachToEquipment(cardContainer.Transform);
        storeController.Equip(SlotIndex, card);
        slotView.UnSelect();
        slotView.OnEquip();
    }

    public void Unequip(bool record)
    {
        PowerCard = null;
        if (view != null) view.UnattachFromEquipment();
        view = null;
        if (record) storeController.Unequip(SlotIndex);
        slotView.OnUnequip();
    }

    /// <summary>Called for a click.</summary>
    public void OnPowerTap()
    {
        if (PowerCard != null) store.ShowPowerDetails(PowerCard);
    }

    /// <summary>Has the same effect as dragging the card out.</summary>
    public void OnRemoveTap()
    {
        if (PowerCard is not { } card) return;
        Unequip(record: true);
        store.DropPowerCardFromSlots(card, this);
    }

    /// <summary>Called when a dragged card would land in this slot.</summary>
    public void OnPowerOver()
    {
        if (store.IsDragging()) Select();
    }

    public void OnPowerExit()
    {
        selected = false;
        if (store.IsDragging()) slotView.UnSelect();
    }

    public void Select()
    {
        selected = true;
        slotView.Select();
    }

    public void Hightlight() => slotView.Highlight();

    /// <summary>Called at the end of each drag.</summary>
    public void UnHighlight()
    {
        slotView.UnHighlight();
        if (selected) slotView.UnSelect();
    }

    public bool IsSelected() => selected;

    public bool IsEquipped() => PowerCard != null;

    public bool IsEquipped(PowerCard card) => PowerCard == card;

    public bool IsOver(PowerCardDragObject dragged, out float squaredDistance)
    {
        var (slot, card) = (Get<RectTransform>()!, dragged.GetRectTransform());
        var apart = Vector3.Abs(card.Transform.Position - Transform.Position);
        squaredDistance = apart.X * apart.X + apart.Y * apart.Y;
        var touching = (slot.Size * Reach + card.Size) / 2;
        return apart.X <= touching.X && apart.Y <= touching.Y;
    }
}
