using System.IO;
using Quellmarch.App;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The tools for services outside this computer. Each row shows what one of them answers to its buttons.</summary>
[Order(-1000)]
internal sealed class ServiceTools : Component, PlayerEventsObserver
{
    private const string Name = "toolbox-trial", Achievement = "first_steps";

    private readonly TrialPlatform platform = new();
    private readonly SavegameImpl progress = new();
    private readonly PersistenceImplementation files = new();
    private ServicesSheet sheet = null!;
    private string unlocked = "nothing yet";

    private static GameManager Game => GameManager.GetInstance();

    void PlayerEventsObserver.OnEvent(PlayerEvent playerEvent)
    {
        if (playerEvent is ContentUnlockedEvent content) unlocked = content.contentIdentifier;
    }

    protected override void OnStart()
    {
        sheet = new ServicesSheet();
        Game.PlayerEventsService.Register(this);
        AddPlatform();
        AddSavegames();
        AddValues();
        AddVideos();
    }

    protected override void OnFrame() => sheet.Refresh();

    protected override void OnDestroy()
    {
        Game.PlayerEventsService.Unregister(this);
        files.Delete(Name);
        SceneObject.Find(QuellmarchBackendController.instanceObjectName)?.Destroy();
        QuellmarchBackendController.Backend = null;
    }

    private void AddPlatform()
    {
        var social = new SocialManagerMobile(Game, platform, new SocialKeyMapper { map = { [Achievement] = "A1" } });
        sheet.AddRow(nameof(SocialManagerMobile), () => $"{(social.IsAuthenticated() ? "signed in" : "signed out")}, reports: {platform.Reports}",
            ("Sign in", () => social.Login()), ("Sign out", social.Logout), ("Achieve", () => social.ReportAchievementProgress(Achievement, 100)));
        AddSavegame(nameof(RemoteSavegameGooglePlay), new RemoteSavegameGooglePlay(social, platform));
        AddSavegame(nameof(RemoteSavegameICloud), new RemoteSavegameICloud(platform, Game.UserSettings));
    }

    private void AddSavegame(string tool, RemoteSavegameService service)
    {
        var answer = "nothing stored yet";
        sheet.AddRow(tool, () => answer,
            ("Save", () => answer = $"{service.Save(Name, Earn()).GetResult()!.GetSavegameCurrency().credits} credits stored"),
            ("Load", () => answer = $"{service.Load(Name).GetResult()!.GetSavegameCurrency().credits} credits came back"),
            ("Delete", () =>
            {
                service.Delete(Name);
                answer = "deleted";
            }));
    }

    private void AddSavegames()
    {
        var (file, bytes, data) = ("no file yet", "not tried yet", "not tried yet");
        sheet.AddRow(nameof(PersistenceImplementation), () => file,
            ("Save", () =>
            {
                files.Save(Name, Earn());
                file = $"a file of {new FileInfo(files.GetFileName(Name)).Length} bytes";
            }),
            ("Load", () => file = $"{files.Load(Name).GetSavegameCurrency().credits} credits came back"));
        sheet.AddRow(nameof(SavegameByteArraySerializer), () => bytes, ("There and back", () =>
        {
            var (serializer, copy) = (new SavegameByteArraySerializer(), new SavegameImpl());
            var text = serializer.ToByteArray(Earn());
            serializer.FromByteArray(text, copy);
            bytes = $"{text.Length} bytes, {copy.GetSavegameCurrency().credits} credits";
        }));
        sheet.AddRow(nameof(SaveGameData), () => data, ("Write", () =>
        {
            using var stream = new MemoryStream();
            new SaveGameData(Earn()).Write(new BinaryWriter(stream));
            data = $"{stream.Length} bytes";
        }));
    }

    private void AddValues()
    {
        AddSource(nameof(RemoteConfigurationBackend), new RemoteConfigurationBackend(Game.GameConfiguration, platform));
        AddSource(nameof(RemoteConfigurationRegional), new RemoteConfigurationRegional(Game.GameConfiguration, platform));
        sheet.AddRow(nameof(QuellmarchBackendController), () => platform.Checks == 0 ? "not started" : $"started, links: {platform.Links}",
            ("Start", () =>
            {
                QuellmarchBackendController.Backend = platform;
                _ = QuellmarchBackendController.Instance;
            }), ("Open a link", platform.OpenLink));
    }

    private void AddSource(string tool, RemoteConfigurationSource source)
    {
        IFuture<bool>? update = null;
        sheet.AddRow(tool, () => update == null ? "not asked yet" : $"{update.State}: experience x {Game.GameConfiguration.GetStagesRewardMultiplierXp()}",
            ("Ask", () => update = source.UpdateConfiguration()));
    }

    private void AddVideos()
    {
        var window = new SceneObject("Video", Object);
        window.SetActive(false);
        window.Add<AdsWindowImpl>().canvasGroup = window.Add<CanvasGroup>();
        window.SetActive(true);
        var (video, service) = (window.Get<AdsWindowImpl>()!, new SceneObject("Videos", Object).Add<AdsService>());
        service.adsWindowImpl = video;
        IFuture<bool>? watched = null;
        sheet.AddRow($"{nameof(AdsService)}, {nameof(AdsWindowImpl)}",
            () => $"{watched?.State.ToString() ?? "no video yet"}, sound {(Game.UserSettings.SoundsMuted ? "off" : "on")}",
            ("Watch", () => watched = service.ShowVideo("trial", static _ => { })), ("Close it", video.RewardedVideoAdClosedEvent), ("It fails", video.Fail));
        sheet.AddRow(nameof(ContentUnlockedEvent), () => unlocked,
            ("Unlock", static () => Game.PlayerEventsService.NotifyEvent(new ContentUnlockedEvent { contentIdentifier = "hero_gunslinger" })));
    }

    /// <summary>The progress, with more credits each time.</summary>
    private SavegameImpl Earn()
    {
        progress.GetSavegameCurrency().credits += 100;
        return progress;
    }
}
