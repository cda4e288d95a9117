using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The inventory. Its cards are sorted by price and leave no gaps. Only the place of a dragged card stays free, because the card may
/// return to it.
/// </summary>
public sealed class StoreInventoryImpl : Component, StoreInventory
{
    public Template powerCardInventorySlotTemplate = null!;

    /// <summary>Its layout arranges the slots.</summary>
    public SceneObject powerCardsContainer = null!;

    private readonly List<PowerCardInventorySlot> slots = [];
    private PowerCardInventorySlot? reservedSlot;

    public IStore Store { get; set; } = null!; // set by the store when it creates this

    public void CreateSlots(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var slot = powerCardInventorySlotTemplate.Instantiate(powerCardsContainer).Get<PowerCardInventorySlot>()!;
            slot.Init(Store);
            slot.Unequip();
            slots.Add(slot);
        }

        if (count > 0) slots[0].Object.Add<TutorialViewElement>();
    }

    public void Insert(PowerCard card, bool animateOnTop)
    {
        if (reservedSlot != null)
        {
            reservedSlot.Equip(card, animateOnTop);
            reservedSlot = null;
        }
        else if (slots.Find(static slot => !slot.IsEquipped()) is { Exists: true } empty)
        {
            empty.Equip(card, animateOnTop);
            ReorderCardsByCost();
        }
        else Log.Error($"The store has no place for {card.powerConfiguration.key}", this);
    }

    public void RemoveTemporarily(PowerCard card) => reservedSlot = GetSlotForCard(card);

    public void Remove(PowerCard card)
    {
        reservedSlot = null;
        var slot = GetSlotForCard(card);
        if (slot == null) return;
        slot.Unequip();
        ReorderCardsByCost();
    }

    /// <summary>Takes the slots with their cards out of the container, so that something else can be shown there.</summary>
    public void RemoveAllCards() => slots.ForEach(static slot => slot.Transform.SetParent(null, keepWorld: false));

    public void InsertAllCards() => slots.ForEach(slot => slot.Transform.SetParent(powerCardsContainer.Transform, keepWorld: false));

    public PowerCard? GetFirstInventoryPowerCard() => slots.Count > 0 ? slots[0].GetEquippedCard() : null;

    public bool Holds(PowerCard card) => GetSlotForCard(card) != null;

    private PowerCardInventorySlot? GetSlotForCard(PowerCard card) => slots.Find(slot => slot.IsEquipped(card));

    /// <summary>Doesn't touch cards that stay in their slot, because they may still be moving there.</summary>
    public void ReorderCardsByCost()
    {
        PowerCard[] cards = [.. slots.Select(static slot => slot.GetEquippedCard()).OfType<PowerCard>()
            .OrderBy(static card => card.powerConfiguration.cost).ThenBy(static card => card.powerConfiguration.key, StringComparer.Ordinal)];
        for (var i = 0; i < slots.Count; i++)
            if (i >= cards.Length) slots[i].Unequip();
            else if (!slots[i].IsEquipped(cards[i])) slots[i].Equip(cards[i], animateOnTop: false);
    }
}
