/*
 * Puts the game's online services on one screen, with a local TestServer and mocks for links,
 * videos and push messages behind them. OnCreate starts the server and hands its address and the
 * link mock to the restore controller; OnStart then builds a ServicesSheet whose rows pair a
 * function for the state with buttons for the actions. OnFrame refreshes the states, so an action
 * needn't report back to its row. Prices, news and videos go through Follow, which waits for the
 * answer and logs how it ended. The server runs until OnDestroy.
 */
using Quellmarch.App;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Toolbox;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>All services outside this computer, each with its buttons. They use a test server, which can also answer incorrectly.</summary>
[Order(-1000)]
internal sealed class ServicesTrial : Component
{
    private const string Hero = "hero_gunslinger";

    public RestoreContentServiceController links = null!;
    public OpenUrlServiceMock link = null!;
    public RateSystemImpl rating = null!;
    public IAdsServiceMock videos = null!;

    /// <summary>
    /// Shared by the messaging manager and the button "Available?". While IsAvailable is false,
    /// Register throws a NotSupportedException, so the button decides what the manager meets.
    /// </summary>
    private readonly PushMessagesMock push = new();
    private TestServer server = null!;
    private BackendMessagingManager messages = null!;
    private ServicesSheet sheet = null!;

    private static GameManager Game => GameManager.GetInstance();

    private static Template Message => Assets.LoadTemplate("windows/message_dialog")!;

    protected override void OnCreate()
    {
        // The server looks for each key anywhere in the requested address, so "news/" covers all
        // pages below it. The headers go out with every answer, not only with the news.
        server = new TestServer
        {
            Texts =
            {
                ["restore/hero"] = $$"""{ "heroes": ["{{Hero}}"], "extraCredits": 500 }""",
                ["restore/anew"] = """{ "deleteSavegame": true, "extraTechpoints": 5 }""",
                ["age/"] = """{ "country": "AT", "age": 14 }""",
                ["prices"] = """{ "configuration": { "stages_reward_multiplier_xp": 1.5 } }""",
                ["news/"] = "The works on Tessera are loud again.",
            },
            Headers = { ["KV_force_show"] = "true", ["KV_last_updated_unixtime"] = "1766620800", ["KV_refresh_id"] = "7" },
        };
        (links.serverUrl, links.openUrlService) = (server.Address, link);
        messages = new BackendMessagingManager(Game, push);
    }

    /// <summary>
    /// The buttons bind methods such as messages.Configure to their object at once, so the manager
    /// must exist by now. The lambdas look up server and videos only when they are called.
    /// </summary>
    protected override void OnStart()
    {
        sheet = new ServicesSheet();
        sheet.AddRow("Links", static () => $"{(HasHero() ? "the hero is here" : "no hero yet")}, {Credits()} credits",
            ("A hero", () => Open("hero")), ("Begin anew", () => Open("anew")));
        sheet.AddRow("Age", static () => $"{(Game.AgePolicyService.GetPlayerIsAdult() ? "adult" : "minor")}, adults are {AdultAge()}",
            ("Of adults", AskForAdultAge), ("My own", static () => new AgeQuestion(Assets.LoadTemplate("windows/age")!, Game).ShowPrivacyPolicy()));
        sheet.AddRow("Remote prices", static () => $"experience x {Game.GameConfiguration.GetStagesRewardMultiplierXp()}", ("Ask", AskForPrices));
        sheet.AddRow("News", () => $"{server.Requests} questions to the server", ("When", AskForDate), ("Read", AskForNews));
        sheet.AddRow("Rating", () => rating.CheckShowConditions() ? "may be asked" : "no page for it, a minor, or too early",
            ("If it is time", rating.ShowRateWindow), ("Now", rating.ShowRateWindowNow), ("Forget", RateDialog.ClearStatistics));
        sheet.AddRow("Games platform", static () => Game.GetSocialManager().IsAuthenticated() ? "signed in" : "signed out", ("Sign in", SignIn),
            ("Sign out", static () => Game.GetSocialManager().Logout()), ("Achieve", Achieve));
        sheet.AddRow("Messages", () => $"{(messages.IsConfigured() ? "set up" : "not set up")}, {(push.IsAvailable ? "available" : "not available")}",
            ("Set up", messages.Configure), ("No more", messages.UnregisterPushNotifications), ("Available?", () => push.IsAvailable = !push.IsAvailable));
        sheet.AddRow("Video", () => $"{(videos.IsVideoAvailable() ? "ready" : "loading")}{(videos.fail ? ", will fail" : "")}",
            ("Watch", Watch), ("Fails?", () => videos.fail = !videos.fail));
        // Only a heading: it has no buttons, and the choice that belongs to it takes the next row.
        sheet.AddRow("The server answers", static () => "all who ask it", []);
        // The manner holds for the whole server, so links, age, prices and news all meet the same
        // kind of answer.
        sheet.AddChoice(() => server.Answers, manner => server.Answers = manner);
    }

    protected override void OnFrame() => sheet.Refresh();

    protected override void OnDestroy() => server.Dispose();

    /// <summary>
    /// Also false if the savegame has no data for the hero, because the pattern doesn't match null.
    /// </summary>
    private static bool HasHero() => Game.GetCurrentSavegame().GetHeroData(Hero) is { owned: true };

    private static int Credits() => Game.GetCurrency().GetCurrencyValue(CurrencyType.Credits);

    private static int AdultAge() => Game.UserSettings.LoadIntValue(AgePolicyService.adultAgeByCountry, AgePolicyService.defaultMinAdultAge);

    /// <summary>
    /// Leaves the link in the mock that the restore controller received in OnCreate. The token is
    /// the end of a key in the server's texts: "hero" belongs to "restore/hero", whose text names
    /// the hero and 500 credits, and "anew" to "restore/anew".
    /// </summary>
    private void Open(string token) => link.pendingUrl = $"quellmarch://restore?token={token}";

    /// <summary>The service asks once when it starts.</summary>
    private void AskForAdultAge() => new SceneObject("Age").Add<AgePolicyServiceController>().serverUrl = $"{server.Address}age";

    /// <summary>
    /// Success needs no display of its own, because the row reads the multiplier again in every
    /// frame.
    /// </summary>
    private void AskForPrices() =>
        Follow("Prices", new RemoteConfigurationKelvornServer(Game.GameConfiguration, $"{server.Address}prices").UpdateConfiguration(), static _ => { });

    private void AskForDate() => Follow("News", new NewsImpl($"{server.Address}news/", "").GetNewsMetaData(), static news => Log.Info($"{news}"));

    private void AskForNews() => Follow("News", new NewsImpl($"{server.Address}news/", "").GetNews(),
        static news => Message.Instantiate().Get<MessageTooltipScript>()!.Show(new() { title = "News", text = news.htmlString }));

    private void SignIn() => Work.Start(this, GooglePlayServicesUtils.SocialManagerAutoLoginRoutine(Game, Assets.LoadTemplate("windows/patience"), Message));

    /// <summary>Completes the next award that is still open.</summary>
    private static void Achieve()
    {
        var all = Game.GetAchievements();
        // Takes the first open award in the order of the definitions. If the first of three is
        // complete, one press completes the second and another the third; after that a press does
        // nothing.
        all.GetDefinitions().Select(definition => all.GetAchievement(definition.id)!).FirstOrDefault(static one => !one.IsCompleted())?.Complete();
    }

    private void Watch()
    {
        // A press while the video is loading is ignored. A video that is set to fail ends as a
        // failure, which Follow only writes to the log.
        if (videos.IsVideoAvailable()) Follow("Video", videos.ShowVideo("trial", static _ => { }), static _ => { });
    }

    /// <summary>
    /// Checks the future once per frame until it is no longer processing. The result is read and
    /// passed to show only after a success; any other end leaves just the line in the log.
    /// </summary>
    private void Follow<T>(string what, IFuture<T> answer, Action<T> show)
    {
        Work.Start(this, Await());

        IEnumerator<Wait> Await()
        {
            while (answer.State == FutureState.Processing) yield return Wait.Frame;
            Log.Info($"{what}: {answer.State}");
            if (answer.State == FutureState.Success) show(answer.GetResult()!);
        }
    }
}
