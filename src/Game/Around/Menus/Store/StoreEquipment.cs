using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The slots for powers that are taken into battle. It also finds the one in which a dragged card would land.</summary>
public sealed class StoreEquipment : Component, IStoreEquipment
{
    /// <summary>One for each slot.</summary>
    public SceneObject[] slotsParent = [];

    public Template slotTemplate = null!;
    public int slotsCount = 3;

    private readonly List<PowerSlot> slots = [];
    private IStore? store;
    private StoreController storeController = null!; // set in Init
    private bool wasDragging;

    public void Init(StoreController controller, IStore ownStore) => (storeController, store) = (controller, ownStore);

    public void CreateSlots()
    {
        slotsParent[0].Add<TutorialViewElement>();
        for (var i = 0; i < slotsCount; i++)
        {
            var slot = slotTemplate.Instantiate(slotsParent[i]).Get<PowerSlot>()!;
            slot.SetStoreController(storeController, store!);
            slot.SlotIndex = i;
            slot.Unequip(record: false);
            slot.Get<PowerSlotDrag>()!.Store = store!;
            slot.slotView.button.Clicked.Add(slot.OnPowerTap);
            slot.slotView.removeButton.Clicked.Add(slot.OnRemoveTap);
            slots.Add(slot);
        }
    }

    /// <summary>
    /// Updates the slots from the savegame. A power that is no longer for sale has no card, so its slot looks empty, but the savegame
    /// isn't changed.
    /// </summary>
    public void Refresh()
    {
        foreach (var slot in slots)
            if (slot.PowerCard is { } card && GetStoredCard(slot) != card) slot.Unequip(record: false);
        foreach (var slot in slots)
            if (GetStoredCard(slot) is { } card && GetSlotForPowerCard(card) == null) slot.Equip(card);
    }

    public IEnumerable<PowerCard> GetPowerCards() => slots.Select(static slot => slot.PowerCard).OfType<PowerCard>();

    public void Equip(PowerCard card, int slotIndex) => slots[slotIndex].Equip(card);

    public PowerSlot? GetSlotForPowerCard(PowerCard card) => slots.Find(slot => slot.IsEquipped(card));

    /// <summary>The slot in which the dragged card would land now.</summary>
    public PowerSlot? GetHighlightedSlot()
    {
        FindDropTarget();
        return slots.Find(static slot => slot.IsSelected());
    }

    public void HighlightEquipment() => slots.ForEach(static slot => slot.Hightlight());

    public void UnHighlightEquipment() => slots.ForEach(static slot => slot.UnHighlight());

    protected override void OnLateFrame()
    {
        if (Exists(store)) FindDropTarget();
    }

    private PowerCard? GetStoredCard(PowerSlot slot) =>
        storeController.IsEquipped(slot.SlotIndex) ? storeController.GetEquippedPowerCard(slot.SlotIndex) : null;

    private void FindDropTarget()
    {
        var dragged = store!.GetDraggingObject();
        if (!Exists(dragged) && !wasDragging) return;
        wasDragging = Exists(dragged);
        var (target, nearest) = ((PowerSlot?)null, float.MaxValue);
        foreach (var slot in slots)
            if (Exists(dragged) && slot.IsOver(dragged, out var distance) && distance < nearest) (target, nearest) = (slot, distance);
        foreach (var slot in slots)
            if (slot == target && !slot.IsSelected()) slot.OnPowerOver();
            else if (slot != target && slot.IsSelected()) slot.OnPowerExit();
    }
}
