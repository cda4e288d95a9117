using Quellmarch.Services;

namespace Quellmarch.Meta;

/// <summary>
/// Provides all services that know the player's progress. It is created at the first request, from any scene, and lives until the
/// program ends. You can keep a service, but never a savegame.
/// </summary>
public sealed class GameManager : Component, IGameManager
{
    public static readonly string GameManagerObjectName = "~GameManagerObject";

    private static GameManager? instance, unfinished;

    private MessagingManager messagingManager = null!;
    private PlayerEventsService playerEventsService = null!;
    private LocalSavegameService localSavegameService = null!;
    private ISocialManager socialManager = new NullSocialManager();
    private RemoteSavegameService remoteSavegameService = null!;
    private Savegames savegames = null!;
    private Currency currency = null!;
    private StoreManager storeManager = null!;
    private UpgradesManager upgradesManager = null!;
    private HeroesManager heroesManager = null!;
    private StagesManager stagesManager = null!;
    private UserSettings userSettings = null!;
    private Achievements achievements = null!;
    private IAgePolicyService agePolicyService = null!;

    /// <summary>A service that calls this while it is being built gets the unfinished manager, with only the services built before it.</summary>
    public static GameManager GetInstance()
    {
        if (unfinished != null) return unfinished;
        if (instance == null) instance = Make();
        return instance;
    }

    /// <summary>Called when the game may end or sleep for a long time. Without a manager, there is nothing to save.</summary>
    public static void SaveProgress()
    {
        if (instance != null) instance.savegames.SaveSavegame();
    }

    /// <inheritdoc cref="Savegames.Earned"/>
    public static void SaveEarned(Action? payment)
    {
        if (instance == null || instance.savegames.Earned == payment) return;
        instance.savegames.Earned = payment;
        SaveProgress();
    }

    public Savegame GetCurrentSavegame() => savegames.GetCurrentSavegame();

    public ISavegamesManager GetSavegames() => savegames;

    public Currency GetCurrency() => currency;

    public GameConfiguration GameConfiguration { get; set; } = null!;

    public IRewardsProvider RewardsProvider { get; set; } = null!;

    public StoreManager GetStoreManager() => storeManager;

    public UpgradesManager GetUpgradesManager() => upgradesManager;

    public HeroesManager GetHeroesManager() => heroesManager;

    public StagesManager GetStagesManager() => stagesManager;

    public Achievements GetAchievements() => achievements;

    public UserSettings GetUserSettings() => userSettings;

    public UserSettings UserSettings => userSettings;

    public ISocialManager GetSocialManager() => socialManager;

    /// <summary>From now on, achievements are sent to this platform.</summary>
    public void SetSocialManager(ISocialManager manager)
    {
        socialManager.UnsubscribeAuthenticationCompleted(HandleAuthenticationCompletedEvent);
        socialManager = manager;
        socialManager.SubscribeAuthenticationCompleted(HandleAuthenticationCompletedEvent);
    }

    public PlayerEventsService PlayerEventsService => playerEventsService;

    public MessagingManager MessagingManager => messagingManager;

    /// <summary>Records nothing until the player has agreed.</summary>
    public IAnalytics Analytics { get; } = new AnalyticsMemory();

    public IAgePolicyService AgePolicyService => agePolicyService;

    public LocalSavegameService LocalSavegameService => localSavegameService;

    public RemoteSavegameService RemoteSavegameService => remoteSavegameService;

    /// <summary>Null until a scene provides one.</summary>
    public RemoteSaveSynchronizer? RemoteSaveSynchronizer { get; set; }

    /// <summary>Null, because there are no video ads on the desktop.</summary>
    public IAdsService? AdsService { get; set; }

    /// <summary>Null, because only phones have it.</summary>
    public ICloudService? ICloudService => null;

    protected override void OnApplicationPause(bool paused)
    {
        if (paused) SaveProgress();
    }

    protected override void OnQuit() => SaveProgress();

    // An unfinished manager isn't kept: the next request gets the same error, not half a manager.
    private static GameManager Make()
    {
        var home = new SceneObject(GameManagerObjectName);
        try
        {
            unfinished = home.Add<GameManager>();
            unfinished.BuildServices();
            home.KeepAcrossScenes();
            return unfinished;
        }
        catch
        {
            home.DestroyNow();
            throw;
        }
        finally
        {
            unfinished = null;
        }
    }

    // The order matters, because later services use earlier ones while they are being built.
    private void BuildServices()
    {
        messagingManager = new MultipleMessagingManager();
        playerEventsService = new PlayerEventsServiceImpl();
        localSavegameService = new LocalSavegamePrefsService();
        remoteSavegameService = new RemoteSavegameMock(new UserSettingsPrefs()) { isAvailable = true };
        savegames = new Savegames(localSavegameService);
        currency = new Currency(savegames);
        GameConfiguration = new GameConfigurationImpl();
        RewardsProvider = new RewardsProviderImpl(this);
        storeManager = new StoreManagerImpl(savegames, RewardsProvider, currency, GameConfiguration, playerEventsService);
        heroesManager = new HeroesManagerImpl(this);
        upgradesManager = new UpgradesManagerImpl(this);
        stagesManager = new StagesManagerImpl(savegames);
        userSettings = new UserSettingsPrefs();
        var definitions = AchievementsDefinitionsDataAsset.Load();
        achievements = new AchievementsImpl(savegames, definitions, this);
        achievements.Refresh();
        ShowAchievements(definitions);
        agePolicyService = new AgePolicyService(this);
    }

    private void HandleAuthenticationCompletedEvent(ISocialManager platform) => achievements.SynchronizeAchievementsProgress();

    private static void ShowAchievements(AchievementsDefinitionsDataAsset definitions)
    {
        if (definitions.achievementsViewTemplate == null || SceneObject.Find(definitions.achievementsViewName) != null) return;
        var view = definitions.achievementsViewTemplate.Instantiate();
        view.Name = definitions.achievementsViewName;
        view.KeepAcrossScenes();
    }
}
