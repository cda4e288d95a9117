using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Tests;

namespace Quellmarch.Game.Tests.Services;

/// <summary>Links that restore something, with a real server on this computer.</summary>
public sealed class RestoreContentTests : IDisposable
{
    private const string Gift = """{ "heroes": ["hero_gunslinger", "hero_unknown"], "extraCredits": 50, "lastCampaignStage": 2 }""";

    private readonly TestServer server = new() { Text = Gift, Delay = TimeSpan.FromSeconds(1) };
    private readonly OpenUrlServiceMock link;
    private readonly RestoreContentServiceController controller;

    public RestoreContentTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = false;
        Assets.OpenContent(GameFolders.Content);
        link = new SceneObject("Link").Add<OpenUrlServiceMock>();
        controller = new SceneObject("Controller").Add<RestoreContentServiceController>();
        (controller.serverUrl, controller.openUrlService) = (server.Address, link);
    }

    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    private static int Credits => Savegame.GetSavegameData().currency.credits;

    public void Dispose()
    {
        server.Dispose();
        GameLoop.Reset();
    }

    [Fact]
    public void A_link_grants_all_of_it_once()
    {
        var before = Credits;
        Open("quellmarch://RESTORE?token=a/b c");
        Assert.Equal(before + 50, Credits);
        Assert.True(Savegame.GetStagesProgress().IsCompleted("stages_campaign_02"));
        Assert.True(Savegame.GetHeroData("hero_gunslinger")?.owned);
        Open("quellmarch://restore?token=a/b c");
        Assert.Equal((before + 50, 1), (Credits, server.Requests));
    }

    [Theory]
    [InlineData("a/b c", "a%2Fb%20c")]
    [InlineData("YWJj%3D%3D", "YWJj%3D%3D")] // as links on web pages have it
    public void The_server_is_asked_for_the_token_of_the_link(string token, string asked)
    {
        Open($"quellmarch://restore?token={token}");
        Assert.Contains($"restore/{asked}", server.LastQuestion);
    }

    [Fact]
    public void A_gift_is_unwrapped_card_by_card()
    {
        controller.rewardClaimTemplate = Assets.LoadTemplate("rewards/claim");
        link.pendingUrl = "quellmarch://restore?token=abc";
        var cards = new List<string>();
        Eventually.Is(() =>
        {
            if (SceneObject.FindFirst<OfferRewardCard>() is { } card && !cards.Contains(card.GetType().Name)) cards.Add(card.GetType().Name);
            return cards.Count > 0 && !controller.IsBusy;
        });
        Assert.Equal(2, cards.Count); // the hero, and the credits; nobody knows the other hero
        Assert.Null(SceneObject.FindFirst<OfferRewardClaimSequence>());
    }

    [Theory]
    [InlineData(TestServer.Manner.CutOff)]
    [InlineData(TestServer.Manner.TooMuch)]
    [InlineData(TestServer.Manner.OtherType)]
    [InlineData(TestServer.Manner.Error)]
    [InlineData(TestServer.Manner.Elsewhere)]
    public void After_a_bad_answer_nothing_has_changed_and_the_link_still_works(TestServer.Manner manner)
    {
        var before = new SavegameJsonSerializer().ToJson(Savegame);
        server.Answers = manner;
        Open("quellmarch://restore?token=abc");
        Assert.Equal(before, new SavegameJsonSerializer().ToJson(Savegame));
        server.Answers = TestServer.Manner.Well;
        Open("quellmarch://restore?token=abc");
        Assert.True(Savegame.GetHeroData("hero_gunslinger")?.owned);
    }

    [Fact]
    public void An_error_does_not_block_later_links()
    {
        GameLoop.RunSeconds(0.1);
        controller.SetService(new BrokenService());
        Open("quellmarch://restore?token=abc");
        Assert.False(controller.IsBusy);
    }

    [Fact]
    public void A_gift_that_replaces_all_keeps_used_links_and_a_spare_copy()
    {
        Open("quellmarch://restore?token=first");
        Savegame.GetSavegameData().playedTimeSeconds = 77;
        server.Text = """{ "deleteSavegame": true, "extraTechpoints": 5 }""";
        Open("quellmarch://restore?token=second"); // the player can't be asked here
        Assert.True(Savegame.GetStagesProgress().IsCompleted("stages_campaign_02"));

        Assert.True(new RestoredContent(GameManager.GetInstance()).Grant(new RestoreContent { deleteSavegame = true, extraTechpoints = 5, Token = "second" }));
        Assert.False(Savegame.GetStagesProgress().IsCompleted("stages_campaign_02"));
        Assert.True(Savegame.GetSavegameData().playedTimeSeconds >= 77);
        Assert.NotNull(Savegame.GetConsumedContent().GetContent("first"));
        Assert.Contains("hero_gunslinger", Engine.Storage.StoredSettings.GetText(RestoredContent.SpareCopyKey));
    }

    [Theory]
    [InlineData("other://restore?token=a")]
    [InlineData("quellmarch://?token=a")]
    [InlineData("quellmarch://delete?token=a")]
    [InlineData("quellmarch://restore?token=")]
    public void Another_link_asks_nobody(string url)
    {
        Open(url);
        Assert.Equal(0, server.Requests);
    }

    private void Open(string url)
    {
        link.pendingUrl = url;
        GameLoop.RunSeconds(0.1);
        Eventually.Is(() => !controller.IsBusy);
    }

    private sealed class BrokenService : IRestoreContentService
    {
        public IFuture<RestoreContent> GetRemoteContent(string token) => throw new InvalidOperationException("no service today");
    }
}
