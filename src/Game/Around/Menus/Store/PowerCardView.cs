namespace Quellmarch.Menus;

/// <summary>The visible part of a card. It is always in exactly one place: a slot, or the object that moves it with the pointer.</summary>
public abstract class PowerCardView : Component
{
    protected PowerCard? powerCard;
    protected bool isAttachedToEquipment;

    public virtual void Configure(PowerCard card) => powerCard = card;

    public virtual void AttachToInventory(Transform parent, bool animateOnTop) => isAttachedToEquipment = false;

    public virtual void AttachToEquipment(Transform parent) => isAttachedToEquipment = true;

    public virtual void StartDragging(Transform parent) { }

    public virtual void UnattachFromEquipment() => isAttachedToEquipment = false;

    /// <summary>Updates the price and the stock.</summary>
    public virtual void Reload() { }

    /// <summary>Whether its details are open.</summary>
    public bool IsChosen { get; private set; }

    public virtual void SetChosen(bool isChosen) => IsChosen = isChosen;
}
