using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Game.Tests.Services;

public sealed class RatingTests : IDisposable
{
    private readonly Clock clock = new();
    private readonly RatingWindow window;
    private readonly RateDialog dialog;

    public RatingTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        window = Assets.LoadTemplate("windows/rating")!.Instantiate().Get<RatingWindow>()!;
        dialog = new RateDialog("", new RateConditions
        {
            delayAfterInstall = 100, delayAfterLaunch = 2, postponeCooldown = 1000, internetConnectionRequired = false,
        }, window, clock);
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void It_waits_after_the_first_start_and_after_each_later()
    {
        GameLoop.RunSeconds(3);
        Assert.False(IsAskedAfter(99));
        Assert.True(IsAskedAfter(1));
        window.laterButton.Clicked.Raise();
        Assert.False(IsAskedAfter(999));
        Assert.True(IsAskedAfter(1));
    }

    [Theory]
    [InlineData(RateAnswer.Rate)]
    [InlineData(RateAnswer.Never)]
    public void Players_who_have_answered_are_never_asked_again(RateAnswer answer)
    {
        Assert.False(IsAskedAfter(100)); // the game has just begun
        GameLoop.RunSeconds(3);
        Assert.True(IsAskedAfter(0));
        window.HandleButtonEvent(answer);
        Assert.False(IsAskedAfter(100_000));
        RateDialog.ClearStatistics();
        Assert.True(IsAskedAfter(0));
    }

    [Theory]
    [InlineData("https://example.org", true, 3, false)]
    [InlineData("https://example.org", true, 4, true)]
    [InlineData("https://example.org", false, 4, false)]
    [InlineData("", true, 4, false)]
    public void Only_editions_with_a_page_ask_and_only_adults_who_have_won_enough_stages(string page, bool isAdult, int stages, bool isAsked)
    {
        var edition = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;
        edition.ratingPage = page;
        StoredSettings.SetFlag(AgePolicyService.userIsAdultKey, isAdult);
        var game = GameManager.GetInstance();
        game.GameConfiguration.SetRatingConfiguration("""{ "minStage": 4 }""");
        for (var number = 1; number <= stages; number++)
            game.GetStagesManager().CompleteStage(game.GetStagesManager().GetCampaignDefinition().GetStageDefinitionByNumber(number));
        try
        {
            Assert.Equal(isAsked, new SceneObject("Rating").Add<RateSystemImpl>().CheckShowConditions());
        }
        finally
        {
            edition.ratingPage = "";
        }
    }

    private bool IsAskedAfter(int seconds)
    {
        window.Dismiss();
        clock.Now += TimeSpan.FromSeconds(seconds);
        dialog.Show(new RateTexts("", "", "", "", ""));
        return window.Object.ActiveSelf;
    }

    private sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
