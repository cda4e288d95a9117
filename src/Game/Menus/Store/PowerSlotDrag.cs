using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

/// <summary>Lets the player drag a card out of the equipment. If it isn't dropped on a slot, it stays out.</summary>
[Requires(typeof(PowerSlot))]
public sealed class PowerSlotDrag : CardDrag
{
    private PowerSlot powerSlot = null!;

    protected override void OnCreate() => powerSlot = Get<PowerSlot>()!;

    protected override bool CanDrag() => powerSlot.IsEquipped();

    protected override PowerCardDragObject TakeCard()
    {
        var card = powerSlot.PowerCard!;
        powerSlot.Unequip(record: true);
        var dragged = Store.GetSlotDragObject(card);
        powerSlot.Select();
        return dragged;
    }

    protected override void Drop(PowerCard card) => Store.DropPowerCardFromSlots(card, powerSlot);

    protected override void PutBack(PowerCard card) => powerSlot.Equip(card);
}
