using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Lets the player drag the card out of a slot. Only one card is ever in the air.</summary>
public abstract class CardDrag : Component, IPointerDrag
{
    private PowerCardDragObject? dragObject;
    private Vector2 dragOffset; // the card follows at the point by which it was taken

    public IStore Store { get; set; } = null!; // given by who makes the slot

    protected abstract bool CanDrag();

    protected abstract PowerCardDragObject TakeCard();

    protected abstract void Drop(PowerCard card);

    /// <summary>As if it had never been taken.</summary>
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
        leave(dragObject.GetPowerCard()); // first: what still lies in the dragged object goes with it
        dragObject.Remove();
        dragObject = null;
        Store.SetDragging(null);
        Store.GetStoreEquipment().UnHighlightEquipment();
    }
}
