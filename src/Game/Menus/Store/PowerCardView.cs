using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>What the player sees of a card. It always lies in one place: a slot, or the object that carries it under the pointer.</summary>
public abstract class PowerCardView : Component
{
    protected PowerCard? powerCard;
    protected bool isAttachedToEquipment;

    public virtual void Configure(PowerCard card) => powerCard = card;

    public virtual void AttachToInventory(Transform parent, bool animateOnTop) => isAttachedToEquipment = false;

    public virtual void AttachToEquipment(Transform parent) => isAttachedToEquipment = true;

    public virtual void StartDragging(Transform parent) { }

    public virtual void UnattachFromEquipment() => isAttachedToEquipment = false;

    /// <summary>Shows price and stock as they are now.</summary>
    public virtual void Reload() { }

    /// <summary>Its details are open.</summary>
    public bool IsChosen { get; private set; }

    public virtual void SetChosen(bool isChosen) => IsChosen = isChosen;
}
