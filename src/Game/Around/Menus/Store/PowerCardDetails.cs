using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>The panel that explains a power and sells it.</summary>
public sealed class PowerCardDetails : Component
{
    public PowerCardDetailsView view = null!;
    [NameOf("sound")] public string soundBoughtName = "";

    private StoreController storeController = null!; // set in SetStoreController
    private EscapeTaker escape = null!;
    private IAudiable soundBought = null!;
    private PowerCard? powerCard;
    private Action<PowerCard>? closeCallback;

    public bool IsOpen => powerCard != null;

    public void SetStoreController(StoreController controller) => storeController = controller;

    /// <param name="closed">Called once, when the player closes the details of this card.</param>
    public void ShowPowerDetails(PowerCard card, Action<PowerCard>? closed)
    {
        if (card != powerCard)
        {
            Leave();
            TellOfOffer(card);
        }
        powerCard = card;
        closeCallback = closed ?? closeCallback;
        card.View.SetChosen(true);
        view.Show();
        view.Configure(card);
        view.SetBuyEnabled(storeController.CanBuyPower(card));
        escape.Enabled = false; // the handler that is enabled last receives Escape
        escape.Enabled = true;
    }

    public void Close()
    {
        escape.Enabled = false;
        view.Hide();
        Leave();
    }

    protected override void OnCreate()
    {
        soundBought = new AudioHandlerSoundGroup(soundBoughtName);
        view.buyButton.Clicked.Add(Buy);
        view.closeButton.Clicked.Add(Close);
        escape = Object.Add<EscapeTaker>();
        escape.Taken.Add(Close);
    }

    protected override void OnLateFrame()
    {
        if (powerCard != null) view.SetBuyEnabled(storeController.CanBuyPower(powerCard));
    }

    private void TellOfOffer(PowerCard card)
    {
        AnalyticsHelper.OfferImpression(card.powerConfiguration.key);
        if (storeController.CanBuyPower(card)) AnalyticsHelper.OfferButtonShown(card.powerConfiguration.key);
    }

    private void Buy()
    {
        if (powerCard is not { } card || !storeController.CanBuyPower(card)) return;
        AnalyticsHelper.OfferButtonPressed(card.powerConfiguration.key);
        storeController.BuyPower(card);
        view.Configure(card);
        view.OnBuyItem();
        soundBought.Play();
    }

    private void Leave()
    {
        var (left, told) = (powerCard, closeCallback);
        (powerCard, closeCallback) = (null, null);
        if (left == null) return;
        left.View.SetChosen(false);
        told?.Invoke(left);
    }
}
