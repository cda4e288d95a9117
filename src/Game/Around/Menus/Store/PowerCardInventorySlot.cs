using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A slot for a card that isn't taken into battle.</summary>
[Requires(typeof(PowerCardDrag))]
[Requires(typeof(Button))]
public sealed class PowerCardInventorySlot : Component
{
    private PowerCard? powerCard;
    private PowerCardDrag drag = null!;
    private Button button = null!;
    private IStore store = null!;

    public void Init(IStore ownStore) => store = drag.Store = ownStore;

    public void OnPowerTap()
    {
        if (powerCard != null) store.ShowPowerDetails(powerCard);
    }

    public void Equip(PowerCard card, bool animateOnTop)
    {
        Hold(card);
        card.View.AttachToInventory(Transform, animateOnTop);
    }

    /// <summary>Doesn't move the card's view.</summary>
    public void Unequip() => Hold(null);

    public bool IsEquipped() => powerCard != null;

    public bool IsEquipped(PowerCard card) => powerCard == card;

    public PowerCard? GetEquippedCard() => powerCard;

    protected override void OnCreate()
    {
        (drag, button) = (Get<PowerCardDrag>()!, Get<Button>()!);
        button.Clicked.Add(OnPowerTap);
    }

    private void Hold(PowerCard? card)
    {
        powerCard = drag.PowerCard = card;
        button.Interactable = card != null;
    }
}
