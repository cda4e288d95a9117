namespace Quellmarch.Game.Tests.Meta;

public sealed class CurrencyTests
{
    [Fact]
    public void A_price_must_be_covered_in_every_currency_and_only_earnings_are_collected()
    {
        GameLoop.Reset();
        var currency = GameManager.GetInstance().GetCurrency();
        var heard = new List<int>();
        currency.EventTechpointsCollected.Add((_, amount) => heard.Add(amount));
        currency.AddCredits(20);
        currency.AddTechpoints(50, gained: true);
        currency.AddTechpoints(-30, gained: true);
        currency.AddTechpoints(5, gained: false);
        Assert.Equal((25, 50, 20), (currency.GetTechpoints(), currency.GetTechpointsCollected(), currency.GetCreditsCollected()));
        Assert.Equal([50], heard);

        var price = new Cost { currencyType = [CurrencyType.Credits, CurrencyType.Techpoints], cost = [20, 26] };
        Assert.False(currency.CanBuy(price));
        price.cost[1] = 25;
        Assert.True(currency.CanBuy(price));
        currency.Consume(price);
        Assert.Equal((0, 0, 20), (currency.GetCurrencyValue(CurrencyType.Credits), currency.GetTechpoints(), currency.GetCreditsCollected()));
        Assert.False(currency.CanBuy(CurrencyType.Ads, 0));
    }
}
