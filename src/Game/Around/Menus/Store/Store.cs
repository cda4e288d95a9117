using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>
/// Decides where a dropped card goes, and what happens to the one that was there. The window around it handles purchases and the
/// savegame.
/// </summary>
[Requires(typeof(StoreEquipment))]
[Requires(typeof(StoreInventoryImpl))]
public sealed class Store : Component, IStore
{
    public SceneObject dragObjectContainer = null!, powerCardDetailsContainer = null!;
    public Template dragObjectTemplate = null!, powerCardDetailsTemplate = null!;
    public Button okButton = null!;
    public int powerUpsSlots = 8;

    /// <summary>
    /// Two possible reactions to an equipped power that is out of stock: unequip it automatically, or open the details to buy more.
    /// </summary>
    public bool automaticallyUnequipIfNoItems, automaticallyOpenBuyMore;

    /// <summary>Darkens the inventory during a drag.</summary>
    public Image blackOverInventory = null!;

    public float blackOverInventoryAlpha = 0.5f;
    [NameOf("sound")] public string soundDropPositiveName = "", soundDropNegativeName = "", soundUnequipName = "";

    private const float DarkeningTime = 0.1f;

    private StoreInventoryImpl inventory = null!;
    private StoreEquipment equipment = null!;
    private IAudiable soundDropPositive = null!, soundDropNegative = null!, soundUnequip = null!;
    private StoreController storeController = null!; // set in Init
    private PowerCardDragObject? draggingObject;

    /// <summary>Set in <see cref="Init"/>.</summary>
    public PowerCardDetails StorePowerDetails { get; private set; } = null!;

    public void Init(StoreController controller)
    {
        storeController = controller;
        StorePowerDetails = powerCardDetailsTemplate.Instantiate(powerCardDetailsContainer).Get<PowerCardDetails>()!;
        StorePowerDetails.SetStoreController(controller);
        StorePowerDetails.Close();
        equipment.Init(controller, this);
        equipment.CreateSlots();
        okButton.Clicked.Add(controller.Close);
        inventory.CreateSlots(powerUpsSlots);
    }

    public void AddToEquipment(PowerCard card, int slotIndex) => equipment.Equip(card, slotIndex);

    public void AddToInventory(PowerCard card) => inventory.Insert(card, animateOnTop: false);

    public PowerCard? GetFirstInventoryPowerCard() => inventory.GetFirstInventoryPowerCard();

    public void ShowPowerDetails(PowerCard card)
    {
        if (!IsDragging()) StorePowerDetails.ShowPowerDetails(card, null);
    }

    public PowerCardDragObject GetInventoryDragObject(PowerCard card)
    {
        inventory.RemoveTemporarily(card);
        return GetSlotDragObject(card);
    }

    public PowerCardDragObject GetSlotDragObject(PowerCard card)
    {
        var dragged = dragObjectTemplate.Instantiate(dragObjectContainer).Get<PowerCardSelected>()!;
        dragged.SetPower(card);
        return dragged;
    }

    public void DropPowerCardFromInventory(PowerCard card)
    {
        if (equipment.GetHighlightedSlot() is not { Exists: true } slot)
        {
            PutIntoInventory(card);
            return;
        }

        var displaced = slot.PowerCard;
        slot.Equip(card);
        inventory.Remove(card);
        if (displaced != null) inventory.Insert(displaced, animateOnTop: false);
        OnEquipped(card);
    }

    /// <summary>Swaps two cards.</summary>
    public void DropPowerCardFromSlots(PowerCard card, PowerSlot origin)
    {
        if (equipment.GetHighlightedSlot() is not { Exists: true } slot)
        {
            PutIntoInventory(card);
            return;
        }

        var displaced = slot.PowerCard;
        slot.Equip(card);
        if (displaced != null) origin.Equip(displaced);
        OnEquipped(card);
    }

    public void SetDragging(PowerCardDragObject? dragged)
    {
        draggingObject = dragged;
        Work.Cancel(blackOverInventory.Object);
        Tween.Alpha(blackOverInventory.Object, IsDragging() ? blackOverInventoryAlpha : 0, DarkeningTime);
    }

    public bool IsDragging() => Exists(draggingObject);

    public PowerCardDragObject? GetDraggingObject() => draggingObject;

    public IStoreEquipment GetStoreEquipment() => equipment;

    /// <summary>Updates the slots from the savegame. The inventory contains all other cards.</summary>
    public void Refresh()
    {
        equipment.Refresh();
        var equipped = equipment.GetPowerCards().ToHashSet();
        foreach (var card in storeController.GetPowers())
        {
            if (equipped.Contains(card)) inventory.Remove(card);
            else if (!inventory.Holds(card)) AddToInventory(card);
            card.View.Reload();
        }

        inventory.ReorderCardsByCost(); // prices may have changed
    }

    protected override void OnCreate()
    {
        (inventory, equipment) = (Get<StoreInventoryImpl>()!, Get<StoreEquipment>()!);
        inventory.Store = this;
        soundDropPositive = new AudioHandlerSoundGroup(soundDropPositiveName);
        soundDropNegative = new AudioHandlerSoundGroup(soundDropNegativeName);
        soundUnequip = new AudioHandlerSoundGroup(soundUnequipName);
    }

    private void PutIntoInventory(PowerCard card)
    {
        inventory.Insert(card, animateOnTop: true);
        soundUnequip.Play();
    }

    private void OnEquipped(PowerCard card)
    {
        var isInStock = card.count > 0;
        (isInStock ? soundDropPositive : soundDropNegative).Play();
        if (!isInStock && automaticallyOpenBuyMore) StorePowerDetails.ShowPowerDetails(card, OnStorePowerDetailsClosed);
    }

    /// <summary>Unequips the card if it is still out of stock. The player may have moved it in the meantime.</summary>
    private void OnStorePowerDetailsClosed(PowerCard card)
    {
        if (automaticallyUnequipIfNoItems && card.count < 1) Unequip(card);
    }

    private void Unequip(PowerCard card)
    {
        if (equipment.GetSlotForPowerCard(card) is not { Exists: true } slot) return;
        slot.Unequip(record: true);
        AddToInventory(card);
    }
}
