using Quellmarch.Services;

namespace Quellmarch.Meta;

public sealed class StoreManagerImpl : StoreManager
{
    public const int GiftCount = 5;

    private readonly Dictionary<string, Offer> offers = [];
    private readonly List<string> availablePowers = [];
    private readonly IRewardsProvider rewardsProvider;
    private readonly Currency currency;
    private readonly GameConfiguration _gameConfiguration;
    private readonly PlayerEventsService _playerEventsService;

    public StoreManagerImpl(ISavegamesManager savegames, IRewardsProvider rewardsProvider, Currency currency, GameConfiguration gameConfiguration,
        PlayerEventsService playerEventsService)
    {
        this.rewardsProvider = rewardsProvider;
        this.currency = currency;
        _gameConfiguration = gameConfiguration;
        _playerEventsService = playerEventsService;
        ReloadPowers();
        GiveAwayPowersForStoreTutorial(savegames.GetCurrentSavegame());
    }

    /// <summary>Gives the player some powers to try, until the store's tutorial has been shown.</summary>
    public static void GiveAwayPowersForStoreTutorial(Savegame savegame)
    {
        if (savegame.GetBooleanSetting(SavegameConstants.StoreTutorialShown, false)) return;
        var gift = savegame.GetSavegamePowers().GetPower(ItemConstants.POWER_TITAN_DOOM);
        if (gift.count < 1) gift.count = GiftCount;
    }

    public void ReloadPowers()
    {
        availablePowers.Clear();
        offers.Clear();
        foreach (var offer in _gameConfiguration.GetOffers(GameConfigurationConstants.OfferCategory_Powers))
        {
            availablePowers.Add(offer.Identifier);
            offers[offer.Identifier] = offer;
        }
    }

    public Cost GetItemCost(string offerIdentifier)
    {
        var price = offers[offerIdentifier].Cost;
        return new Cost { currencyType = [price.CurrencyType], cost = [price.Cost] };
    }

    public void BuyItem(string offerIdentifier)
    {
        if (!CanBuyItem(offerIdentifier)) return;
        var offer = offers[offerIdentifier];
        if (rewardsProvider.Provide(offer).Rewards.Count == 0) return;
        if (offer.Cost.CurrencyType == CurrencyType.Credits)
            GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_SPEND_CREDITS_IN_THE_STORE)
                ?.IncrementProgress(offer.Cost.Cost);
        _playerEventsService.NotifyEvent(new PowerPurchasedEvent { powerIdentifier = offerIdentifier, count = 1, cost = offer.Cost });
    }

    public bool CanBuyItem(string offerIdentifier) =>
        offers.TryGetValue(offerIdentifier, out var offer) && currency.CanBuy(offer.Cost.CurrencyType, offer.Cost.Cost);

    public List<string> GetAvailablePowers() => availablePowers;

    public bool ExistsItem(string identifier) => offers.ContainsKey(identifier);
}
