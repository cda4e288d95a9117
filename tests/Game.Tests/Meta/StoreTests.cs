namespace Quellmarch.Game.Tests.Meta;

public sealed class StoreTests : PlayerEventsObserver
{
    private readonly GameManager game;
    private readonly List<PlayerEvent> events = [];

    public StoreTests()
    {
        GameLoop.Reset();
        game = GameManager.GetInstance();
        game.PlayerEventsService.Register(this);
    }

    void PlayerEventsObserver.OnEvent(PlayerEvent playerEvent) => events.Add(playerEvent);

    private int Stock(string power) => game.GetCurrentSavegame().GetSavegamePowers().GetPower(power).count;

    private int Credits => game.GetCurrency().GetCurrencyValue(CurrencyType.Credits);

    [Fact]
    public void A_power_is_paid_counted_and_reported_only_when_it_is_sold()
    {
        var store = game.GetStoreManager();
        var spent = game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_SPEND_CREDITS_IN_THE_STORE)!;
        Assert.Equal(5, Stock(ItemConstants.POWER_TITAN_DOOM)); // the gift

        game.GetCurrency().AddCredits(59);
        store.BuyItem(ItemConstants.POWER_VOZOVADU_SURGE);
        store.BuyItem("power_nobody_has");
        Assert.Equal((0, 59, 0, 0), (Stock(ItemConstants.POWER_VOZOVADU_SURGE), Credits, spent.Current, events.Count));

        game.GetCurrency().AddCredits(1);
        store.BuyItem(ItemConstants.POWER_VOZOVADU_SURGE);
        Assert.Equal((1, 0, 60), (Stock(ItemConstants.POWER_VOZOVADU_SURGE), Credits, spent.Current));
        Assert.Equal(ItemConstants.POWER_VOZOVADU_SURGE, Assert.IsType<PowerPurchasedEvent>(Assert.Single(events)).powerIdentifier);
    }

    [Fact]
    public void New_players_have_something_to_try_in_the_store()
    {
        game.GetCurrentSavegame().SetBooleanSetting(SavegameConstants.StoreTutorialShown, true);
        game.GetCurrentSavegame().GetSavegamePowers().GetPower(ItemConstants.POWER_TITAN_DOOM).count = 0;
        game.GetSavegames().ClearSavegameProgress();
        Assert.Equal(5, Stock(ItemConstants.POWER_TITAN_DOOM));
    }

    [Fact]
    public void A_hero_is_given_once_and_whoever_has_him_pays_nothing()
    {
        game.GetCurrency().AddCredits(2000);
        var offer = game.GameConfiguration.GetOffer("offer_hero_mecha")!;
        Assert.True(game.RewardsProvider.CanProvide(offer));
        Assert.Single(game.RewardsProvider.Provide(offer).Rewards);
        Assert.False(game.RewardsProvider.CanProvide(offer));
        Assert.Empty(game.RewardsProvider.Provide(offer).Rewards);
        Assert.Equal(1200, Credits);
        Assert.Single(events.OfType<HeroUnlockedEvent>());

        var rewards = new List<Reward> { new RewardImpl { rewardType = RewardType.AllHeroes }, new RewardImpl { rewardType = RewardType.Credits } };
        game.RewardsProvider.PreprocessRewards(rewards);
        Assert.Equal((14, RewardType.Credits, "hero_mecha"), (rewards.Count, rewards[0].Type, rewards[1].Identifier));
    }

    [Theory]
    [InlineData(45, 1, 50)]
    [InlineData(125, 1.2, 150)]
    [InlineData(250, 0.5, 130)]
    [InlineData(120, -1, 120)]
    [InlineData(0, 1, 0)]
    public void Stages_pay_in_tens(int value, float multiplier, int paid)
    {
        game.GameConfiguration.SetString(GameConfigurationConstants.StagesRewardMultiplierXpKey, FormattableString.Invariant($"{multiplier}"));
        var (techpoints, credits) = (0, 0);
        RewardMultipliersUtils.ApplyStagesRewardMultipliers(game.GameConfiguration, ref value, ref techpoints, ref credits);
        Assert.Equal(paid, value);
    }
}
