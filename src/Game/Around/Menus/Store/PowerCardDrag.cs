namespace Quellmarch.Menus;

/// <summary>Lets the player drag a card out of the inventory.</summary>
public sealed class PowerCardDrag : CardDrag
{
    public PowerCard? PowerCard { get; set; }

    protected override bool CanDrag() => PowerCard != null;

    protected override PowerCardDragObject TakeCard() => Store.GetInventoryDragObject(PowerCard!);

    protected override void Drop(PowerCard card) => Store.DropPowerCardFromInventory(card);

    protected override void PutBack(PowerCard card) => Store.AddToInventory(card);
}
