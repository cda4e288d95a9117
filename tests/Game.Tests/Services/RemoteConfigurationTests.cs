using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Quellmarch.Engine.Tests;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Services;

public sealed class RemoteConfigurationTests
{
    private const string Document = """
        {
          "configuration": { "ads_enabled": false, "stages_reward_multiplier_xp": 1.5, "restore_content_server": "" },
          "powerOffers": [
            { "identifier": "power_cheap", "offerType": 1, "offerCost": { "currencyType": 1, "cost": -5 }, "rewards": [] },
            { "identifier": "power_new", "offerType": 1, "offerCost": { "currencyType": 1, "cost": 5 }, "rewards": [] }
          ]
        }
        """;

    private readonly GameConfigurationImpl configuration = new("{}".ToObject());

    public RemoteConfigurationTests() => GameLoop.Reset();

    [Theory]
    [InlineData(Document, HttpStatusCode.OK, FutureState.Success)]
    [InlineData(Document, HttpStatusCode.NotFound, FutureState.Failure)]
    [InlineData("no JSON", HttpStatusCode.OK, FutureState.Failure)]
    [InlineData("[]", HttpStatusCode.OK, FutureState.Failure)]
    public void The_servers_document_is_applied_without_what_is_wrong_in_it(string text, HttpStatusCode status, FutureState end)
    {
        var network = new Network(_ => Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(text) }));
        var source = new RemoteConfigurationKelvornServer(configuration, "https://example.org/rc.json", network);
        var update = source.UpdateConfiguration();
        Assert.Same(update, source.UpdateConfiguration());
        Assert.Equal(end, EndOf(update));
        Assert.Equal(1, network.Requests);
        var applied = end == FutureState.Success;
        Assert.Equal((!applied, applied ? 1.5f : 1), (configuration.IsAdsEnabled(), configuration.GetStagesRewardMultiplierXp()));
        Assert.Equal(applied ? ["power_new"] : [], configuration.GetOffers(GameConfigurationConstants.OfferCategory_Powers).Select(static offer => offer.Identifier));
    }

    [Theory]
    [InlineData("")]
    [InlineData("http://example.org/rc.json")]
    public void Without_a_safe_address_nobody_is_asked(string address)
    {
        var network = new Network(_ => throw new InvalidOperationException());
        Assert.Equal(FutureState.Failure, EndOf(new RemoteConfigurationKelvornServer(configuration, address, network).UpdateConfiguration()));
        Assert.Equal(0, network.Requests);
    }

    [Fact]
    public void A_server_that_is_silent_or_never_stops_ends_as_a_failure()
    {
        var silent = new Network(async stop =>
        {
            await Task.Delay(-1, stop);
            return new HttpResponseMessage();
        });
        Assert.Equal(FutureState.Failure, EndOf(new RemoteConfigurationKelvornServer(configuration, "https://example.org", silent)
        {
            TimeLimit = TimeSpan.FromMilliseconds(50),
        }.UpdateConfiguration()));

        var endless = new Network(_ => Task.FromResult(new HttpResponseMessage { Content = new StringContent(new string(' ', 2 << 20) + "{}") }));
        Assert.Equal(FutureState.Failure, EndOf(new RemoteConfigurationKelvornServer(configuration, "https://example.org", endless).UpdateConfiguration()));
    }

    [Fact]
    public void A_failed_fetch_leaves_the_values_of_the_last_time_and_says_so()
    {
        Assert.Equal(FutureState.Failure, EndOf(new RemoteConfigurationBackend(configuration, new OldValues()).UpdateConfiguration()));
        Assert.False(configuration.IsAdsEnabled());
        Assert.Equal(FutureState.Failure, EndOf(new RemoteConfigurationRegional(configuration, null).UpdateConfiguration()));
    }

    private static FutureState EndOf(IFuture<bool> update)
    {
        Eventually.Is(() => update.State != FutureState.Processing);
        return update.State;
    }

    private sealed class Network(Func<CancellationToken, Task<HttpResponseMessage>> answer) : HttpMessageHandler
    {
        public int Requests { get; private set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Requests++;
            await Task.Delay(30, cancellationToken);
            return await answer(cancellationToken);
        }
    }

    private sealed class OldValues : RemoteValuesService
    {
        public string? GetValue(string key) => key == GameConfigurationConstants.AdsEnabled ? "false" : null;

        public IEnumerable<string> GetValues(string prefix) => [];

        public Task SetDefaults() => Task.CompletedTask;

        public Task FetchAndActivate() => throw new HttpRequestException("no network");
    }
}
