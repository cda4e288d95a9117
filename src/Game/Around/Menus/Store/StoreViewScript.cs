using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The window in which the player buys powers and selects those for the next battle. Changes take effect immediately.
/// </summary>
public sealed class StoreViewScript : WindowViewScript, StoreController, MapWindow
{
    [NameOf("message")] private const string TutorialMessage = "TUTORIAL_STORE";

    public Store store = null!;
    public StorePowerConfigurations powerConfigurations = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public Template messageTooltipTemplate = null!, viewTemplate = null!, tooltipTemplate = null!;
    public StoreTutorialViewScript tutorialView = null!;
    public CurrencyViewScript creditsView = null!;

    /// <summary>The minimum distance of a drag in pixels, for a screen with 200 dpi.</summary>
    public int storeDragTreshold = 24;

    private readonly List<PowerCard> powerCards = [];
    private StoreManager storeManager = null!; // these are set in Configure
    private ISavegamesManager savegames = null!;
    private TooltipScript tooltip = null!;
    private RestoreableValueDelegate<float>? dragRestorableValue; // only set while the window is open

    private Savegame Savegame => savegames.GetCurrentSavegame();

    public void Configure(StoreManager manager, ISavegamesManager ownSavegames, Currency currency)
    {
        (storeManager, savegames) = (manager, ownSavegames);
        creditsView.Configure(currency, CurrencyType.Credits);
        tooltip = tooltipTemplate.Instantiate(windowTransition.Object).Get<TooltipScript>()!;
        tooltip.Object.SetActive(false);
        store.Init(this);
        powerCards.AddRange(storeManager.GetAvailablePowers().Select(CreatePowerCard));
        store.Refresh();
        if (store.GetFirstInventoryPowerCard() is { } cheapest) cheapest.View.Object.Add<TutorialViewElement>();
    }

    public void Open()
    {
        OpenWindow();
        windowTransition.Open(_ => OnOpenWindowCompleted());
        if (dragRestorableValue == null)
        {
            dragRestorableValue = new(Pointers.DragThreshold, static threshold => Pointers.DragThreshold = threshold);
            dragRestorableValue.Set(Utils.AdaptDragThresholdToResolution(storeDragTreshold));
        }

        ReloadPowers();
        store.Refresh();
    }

    public override void Close()
    {
        CloseTutorial();
        store.StorePowerDetails.Close();
        savegames.SaveSavegame();
        windowTransition.Close(_ => HideWindow());
        RestoreDragThreshold();
    }

    /// <summary>Closes whatever is in front of the window first.</summary>
    public override void HandleBackButton()
    {
        if (tutorialView.IsOpen()) CloseTutorial();
        else if (store.StorePowerDetails.IsOpen) store.StorePowerDetails.Close();
        else Close();
    }

    public void Equip(int slotIndex, PowerCard card)
    {
        CloseTutorial();
        Savegame.GetSavegamePowers().SetSelectedPower(card.powerConfiguration.key, slotIndex);
        savegames.SaveSavegame();
    }

    public void Unequip(int slotIndex)
    {
        Savegame.GetSavegamePowers().UnselectPower(slotIndex);
        savegames.SaveSavegame();
    }

    public bool IsEquipped(int slotIndex) => GetEquippedPower(slotIndex) != null;

    public PowerCard? GetEquippedPowerCard(int slotIndex) => GetEquippedPower(slotIndex)?.powerKey is { } key ? GetPowerCard(key) : null;

    public PowerCard? GetPowerCard(string powerKey) => powerCards.Find(card => card.powerConfiguration.key == powerKey);

    public List<PowerCard> GetPowers() => powerCards;

    public bool CanBuyPower(PowerCard card) => storeManager.CanBuyItem(card.powerConfiguration.key);

    public void BuyPower(PowerCard card)
    {
        storeManager.BuyItem(card.powerConfiguration.key);
        card.count = GetPlayerPowerCount(card.powerConfiguration.key);
        store.Refresh();
        savegames.SaveSavegame();
    }

    /// <summary>The lesson's card is above its cover, and a click on it opens the details below.</summary>
    protected override void OnLateFrame()
    {
        if (tutorialView.IsOpen() && store.StorePowerDetails.IsOpen) CloseTutorial();
    }

    /// <summary>The player can leave the map while the store is open.</summary>
    protected override void OnDestroy()
    {
        RestoreDragThreshold();
        base.OnDestroy();
    }

    private PowerCard CreatePowerCard(string key)
    {
        var pictures = powerConfigurations.GetPower(key) ?? new StorePowerIcon();
        var power = new PowerStoreConfiguration
        {
            key = key, title = key, description = key, cost = storeManager.GetItemCost(key).cost[0],
            icon = pictures.icon, polaroid = pictures.polaroid, storeBigIcon = pictures.storeBigIcon,
        };
        var view = viewTemplate.Instantiate(Object).Get<PowerCardView>()!;
        var card = new PowerCard(this, power, view) { count = GetPlayerPowerCount(key) };
        view.Configure(card);
        view.Get<PowerCardTooltipScript>()!.Configure(card, store, tooltip);
        return card;
    }

    private void ReloadPowers()
    {
        storeManager.ReloadPowers();
        foreach (var card in powerCards)
        {
            var key = card.powerConfiguration.key;
            if (storeManager.ExistsItem(key)) card.powerConfiguration.cost = storeManager.GetItemCost(key).cost[0];
            card.count = GetPlayerPowerCount(key);
        }
    }

    private int GetPlayerPowerCount(string key) => Savegame.GetSavegamePowers().GetPower(key).count;

    private Power? GetEquippedPower(int slotIndex) => Savegame.GetSavegamePowers().GetSelectedPowers().ElementAtOrDefault(slotIndex);

    private void OnOpenWindowCompleted() =>
        FirstVisit.Explain(this, SavegameConstants.StoreTutorialShown, messageTooltipTemplate, TutorialMessage, tutorialView.ShowTutorial);

    private void CloseTutorial()
    {
        if (tutorialView.IsOpen()) tutorialView.CloseTutorial();
    }

    private void RestoreDragThreshold()
    {
        dragRestorableValue?.RestorePrevious();
        dragRestorableValue = null;
    }
}
