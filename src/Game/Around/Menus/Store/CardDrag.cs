using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Lets the player drag the card out of a slot. Only one card can be dragged at a time.</summary>
public abstract class CardDrag : Component, IPointerDrag
{
    private PowerCardDragObject? dragObject;
    private Vector2 dragOffset; // keeps the card at the point where it was grabbed

    public IStore Store { get; set; } = null!; // set by the creator of the slot

    protected abstract bool CanDrag();

    protected abstract PowerCardDragObject TakeCard();

    protected abstract void Drop(PowerCard card);

    /// <summary>Undoes the removal of the card.</summary>
    protected abstract void PutBack(PowerCard card);

    void IPointerDrag.OnBeginDrag(PointerEvent pointer)
    {
        if (Store.IsDragging() || !CanDrag()) return;
        var place = Transform.Position;
        dragOffset = new Vector2(place.X, place.Y) - pointer.PressPosition;
        dragObject = TakeCard();
        dragObject.EventCancelled.Add(() => End(PutBack));
        dragObject.SetPosition(pointer.Position + dragOffset);
        Store.SetDragging(dragObject);
        Store.GetStoreEquipment().HighlightEquipment();
    }

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        if (Exists(dragObject)) dragObject.SetPosition(pointer.Position + dragOffset);
    }

    void IPointerDrag.OnEndDrag(PointerEvent pointer) => End(Drop);

    private void End(Action<PowerCard> leave)
    {
        if (!Exists(dragObject)) return;
        leave(dragObject.GetPowerCard()); // this comes first, because anything left in the dragged object is destroyed with it
        dragObject.Remove();
        dragObject = null;
        Store.SetDragging(null);
        Store.GetStoreEquipment().UnHighlightEquipment();
    }
}
