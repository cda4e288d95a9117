using Quellmarch.Services;

namespace Quellmarch.Meta;

public sealed class RewardsProviderImpl(GameManager gameManager) : IRewardsProvider
{
    private readonly ISavegamesManager _savegames = gameManager.GetSavegames();
    private readonly Currency currency = gameManager.GetCurrency();

    private sealed class RewardsProvidedImpl : IRewardsProvided
    {
        public List<Reward> Rewards { get; } = [];
    }

    public bool CanProvide(Offer offer) => offer.Rewards.Length > 0 && offer.Rewards.All(reward => CanProvide(reward, gameManager.GetHeroesManager()));

    public IRewardsProvided Provide(Offer offer)
    {
        var provided = new RewardsProvidedImpl();
        var isPaid = offer.OfferType == OfferType.IngameCurrency;
        if (isPaid && !currency.CanBuy(offer.Cost.CurrencyType, offer.Cost.Cost)) return provided;

        var savegame = _savegames.GetCurrentSavegame();
        var isAnythingGiven = false;
        foreach (var reward in offer.Rewards) isAnythingGiven |= Grant(reward, savegame, provided);
        if (!isAnythingGiven) return provided;

        if (isPaid) currency.Consume(offer.Cost.CurrencyType, offer.Cost.Cost);
        if (MetadataParserHelper.GetBool(offer.GetMetadata().GetString(OfferMetadataConstants.SpecialOfferUnique), false))
            savegame.GetSavegameData().purchasedUniqueOffers.Add(offer.Identifier);
        return provided;
    }

    public IRewardsProvided ProvideReward(Reward reward)
    {
        var provided = new RewardsProvidedImpl();
        Grant(reward, _savegames.GetCurrentSavegame(), provided);
        return provided;
    }

    public void PreprocessRewards(List<Reward> rewards)
    {
        var groups = rewards.RemoveAll(static reward => reward.Type == RewardType.AllHeroes);
        for (var i = 0; i < groups; i++)
            rewards.AddRange(HeroesInSale().Select(static key => new RewardImpl { identifier = key, rewardType = RewardType.Hero, count = 1 }));
    }

    private bool CanProvide(Reward reward, HeroesManager heroes) => reward.Type switch
    {
        RewardType.Credits or RewardType.Techpoints or RewardType.AllHeroes => true,
        RewardType.Power => reward.Identifier != null && gameManager.GetStoreManager().ExistsItem(reward.Identifier),
        RewardType.Hero => reward.Identifier != null && heroes.ExistsHero(reward.Identifier) && !heroes.GetHeroData(reward.Identifier).owned,
        _ => false,
    };

    /// <summary>Returns false if there was nothing to grant.</summary>
    private bool Grant(Reward reward, Savegame savegame, RewardsProvidedImpl provided)
    {
        switch (reward.Type)
        {
            case RewardType.Credits:
                currency.AddCurrencyValue(CurrencyType.Credits, reward.Count);
                break;
            case RewardType.Techpoints:
                currency.AddCurrencyValue(CurrencyType.Techpoints, reward.Count);
                break;
            case RewardType.Power when reward.Identifier != null:
                savegame.GetSavegamePowers().GetPower(reward.Identifier).count += reward.Count;
                break;
            case RewardType.Hero when reward.Identifier != null && GiveHero(reward.Identifier, savegame):
                break;
            case RewardType.AllHeroes:
                return HeroesInSale().Count(key => GiveHero(key, savegame)) > 0;
            default:
                return false;
        }
        provided.Rewards.Add(reward);
        return true;
    }

    private List<string> HeroesInSale()
    {
        var heroes = new List<string>();
        gameManager.GetHeroesManager().CollectHeroesInSale(heroes, includeOwned: true);
        return heroes;
    }

    private bool GiveHero(string heroKey, Savegame savegame)
    {
        var hero = savegame.GetHeroData(heroKey) ?? new HeroData { heroKey = heroKey };
        if (hero.owned) return false;
        (hero.owned, hero.isNew) = (true, false);
        savegame.AddHeroData(hero);
        gameManager.PlayerEventsService.NotifyEvent(new HeroUnlockedEvent { heroIdentifier = heroKey });
        return true;
    }
}
