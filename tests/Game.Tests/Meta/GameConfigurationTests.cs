namespace Quellmarch.Game.Tests.Meta;

public sealed class GameConfigurationTests : IDisposable
{
    private const string Bomb = "\"identifier\": \"bomb\", \"offerType\": \"IngameCurrency\", \"offerCost\": { \"currencyType\": \"Credits\", \"cost\": 40 }";

    private readonly List<string> errors = [];
    private readonly GameConfigurationImpl configuration;

    public GameConfigurationTests()
    {
        Log.Written.Add(Hear);
        configuration = new GameConfigurationImpl(("""
            {
              "powerOffers": [
                { BOMB },
                { "identifier": "mine", "offerType": "Free", "metadata": { "startingDate": "", "duration": "2.12:00", "unique": "TRUE" } },
                { "identifier": "priceless" },
                { "identifier": "undated", "offerType": "Free", "metadata": { "duration": "" } },
                { "identifier": "odd", "offerType": "gratis" },
              ],
              "contentOffers": [{ "identifier": "extra", "offerType": "Free" }],
              "configuration": { "ads_enabled": "FALSE", "ads_map_button_enabled": "perhaps", "stages_reward_multiplier_xp": "1.5" },
            }
            """).Replace("BOMB", Bomb).ToObject());
    }

    public void Dispose() => Log.Written.Remove(Hear);

    private void Hear(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error) errors.Add(entry.Message);
    }

    private string Names(string category) => string.Join(" ", configuration.GetOffers(category).Select(offer => offer.Identifier));

    [Fact]
    public void Broken_offers_are_left_out_and_named_and_broken_values_have_defaults()
    {
        Assert.Equal("bomb mine", Names("powers"));
        Assert.Equal(3, errors.Count);
        Assert.All(["priceless", "undated", "odd"], name => Assert.Contains(errors, error => error.Contains(name)));
        Assert.Equal((false, false, true), (configuration.IsAdsEnabled(), configuration.IsAdsButtonEnabled(), configuration.IsNewsEnabled()));
        Assert.Equal((1.5f, 1), (configuration.GetStagesRewardMultiplierXp(), configuration.GetStagesRewardMultiplierCredits()));
    }

    [Theory]
    [InlineData("{ BOMB }", "mine bomb", 0)]
    [InlineData("{ BOMB, \"metadata\": { \"removed\": \"false\" } }", "mine bomb", 0)]
    [InlineData("{ \"identifier\": \"bomb\", \"metadata\": { \"removed\": \"true\" } }", "mine", 0)]
    [InlineData("{ BOMB, \"metadata\": { \"removed\": \"perhaps\" } }", "bomb mine", 1)]
    [InlineData("{ BOMB, \"metadata\": { \"endingDate\": \"soon\" } }", "bomb mine", 1)]
    [InlineData("{ BOMB", "bomb mine", 1)]
    public void An_offer_takes_the_place_of_the_old_one_only_when_all_of_it_can_be_read(string json, string powers, int mistakes)
    {
        errors.Clear();
        configuration.SetPowerOfferConfiguration(json.Replace("BOMB", Bomb));
        Assert.Equal((powers, mistakes), (Names("powers"), errors.Count));
        Assert.Equal(powers.Contains("bomb"), configuration.GetOffer("bomb") != null);
    }

    [Fact]
    public void Difficulties_are_taken_only_with_a_number_for_each()
    {
        configuration.SetDifficultyConfiguration("""
            { "damageResistanceMultiplierMainPlayer": [1, 2, 3, 4], "damageResistanceMultiplierEnemyPlayers": [4, 3, 2, 1] }
            """);
        var before = configuration.GetDifficultyConfiguration();
        configuration.SetDifficultyConfiguration("""{ "damageResistanceMultiplierMainPlayer": [1, 2, 3] }""");
        Assert.Same(before, configuration.GetDifficultyConfiguration());
        Assert.Equal(4, before.damageResistanceMultiplierMainPlayer![3]);
        Assert.EndsWith("Invalid json for difficulty configuration", errors[^1]);
    }
}
