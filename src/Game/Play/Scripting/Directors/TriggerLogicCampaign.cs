using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;
using Quellmarch.Windows;

namespace Quellmarch.Scripting;

/// <summary>The progress of a stage, set by its script.</summary>
public enum LevelState
{
    Init,
    Action,
    Unfold,
    Finale,
}

/// <summary>The director of every playable stage. It knows the stage's places by name, its packs, its mission and its end.</summary>
public partial class TriggerLogicCampaign : TriggerLogic, ProgressionSystemOwner, MissionInfoProvider
{
    private const string HeroStartPosition = "HeroStartPosition";

    /// <summary>Replace the two pack files.</summary>
    public TextAsset? packsAsset;

    /// <summary>The stage's packs and special packs, for example "Levels/Packs/Outpost". Empty if it has none.</summary>
    public string packsFileName = "", packsSpecialFileName = "";

    /// <summary>Shown when the player continues after the victory, before and after the credits.</summary>
    public ComicReferenceAsset? victoryComic, afterCreditsComic;

    public bool showCreditsAfterComic;

    /// <summary>The hero only comes if the stage has a place for him.</summary>
    public bool spawnHero = true;

    public bool allUnitsLostDefeatConditionEnabled = true;
    public bool disableDefaultCinematic;

    protected World? world;
    protected ArmyPlayerController? player;
    protected PackLoaderBehaviour packs = null!;

    private readonly Dictionary<string, ControlPoint> checkpoints = [];
    private readonly Dictionary<string, PoolableStructReference<PickupScript>> pickups = [];
    private readonly Dictionary<string, TimeTrigger> timeTriggers = [];
    private DamageAlertController? defeatConditionDamageAlert;

    /// <summary>Raised when the stage is won.</summary>
    public Event<TriggerLogicCampaign> EventVictory { get; } = new();

    public LevelState levelState { get; protected set; }

    /// <summary>True if the control point belongs to the player.</summary>
    public bool isCheckpointConquered(string checkId)
    {
        if (checkpoints.GetValueOrDefault(checkId) is { Exists: true } checkpoint)
            return checkpoint.Get<CapturableScript>() is { } area && area.currentPlayer == Players.PLAYER_0;
        Log.Warning($"Checkpoint {checkId} not found when checking isCheckpointConquered.", this);
        return false;
    }

    /// <summary>True if the pickup no longer exists.</summary>
    public bool isPickupTaked(string pickupId)
    {
        if (pickups.TryGetValue(pickupId, out var pickup)) return pickup.Reference == null;
        Log.Warning($"There was no pickup \"{pickupId}\" when the stage began", this);
        return false;
    }

    /// <summary>On a second try, players don't want to hear whole conversations again.</summary>
    public bool IsSecondTry() => GameSceneScript.GetInstance().IsRestart;

    public void disableAllAssaults()
    {
        foreach (var trigger in timeTriggers.Values) trigger.Object.SetActive(false);
    }

    /// <summary>From here on, nothing in the stage happens on its own anymore.</summary>
    public void OnVictory()
    {
        GenericLogic.DisableAllTriggers();
        GenericLogic.DisableAllSpawners(deactivate: true);
        GiveHonors();
        GameManager.SaveProgress(); // awards that are announced on the map don't do so themselves
    }

    /// <summary>Brings the player's hero, or the one that the stage mode sets. If there is none, the hero's panel is hidden.</summary>
    protected virtual HeroSquadBehaviour? SpawnHero()
    {
        var (start, hud) = (SceneObject.Find(HeroStartPosition), UniqueGameObjects.GetGameHud());
        var portrait = hud == null ? null : hud.GetHeroPortrait();
        var hasHero = start != null && player != null && stageModeConfiguration is not { hero: StageModeConfiguration.Hero.None };
        if (portrait != null) portrait.Object.SetActive(hasHero);
        if (!hasHero) return null;
        var squad = GenericLogic.SpawnSquadHero(start!.Transform.Position.ToVector2(), GetSelectedHeroInStage());
        start.Destroy();
        return squad;
    }

    /// <summary>True if the stage finds its timers by name.</summary>
    protected virtual bool UsesAssaultTriggers() => false;

    protected virtual StageCinematic CreateCinematic() => new StageCinematicStartDefault(this);

    protected virtual void InitialCinematic()
    {
        if (!disableDefaultCinematic) CreateCinematic().Play();
    }

    protected virtual void AddDefeatConditions()
    {
        if (allUnitsLostDefeatConditionEnabled) customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }

    protected override void LoadSounds()
    {
        if (AudioSystem.AudioDisabled) return;
        AudioLoader.LoadCommonSounds();
        PlaylistHandlerSoundGroup.SetCurrentPlaylistVolume(1);
    }

    protected override void OnStart()
    {
        base.OnStart();
        GameBalanceStatistics.Current?.StartSession(Scenes.ActiveName);
        AudioSystem.Instance.StartPlaylist("IngamePlaylist", DefaultStartSong);
        Work.Start(this, StartSong());
        InitialCinematic();
        SpriteCache.Instance.IsPrepared = true;
    }

    protected override void Init()
    {
        base.Init();
        world = UniqueGameObjects.GetWorld();
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (spawnHero) SpawnHero();
        RegisterPlaces();
        foreach (var (name, pickup) in FindByName<PickupScript>()) pickups[name] = new(pickup);
        if (UsesAssaultTriggers())
            foreach (var (name, trigger) in FindByName<TimeTrigger>()) timeTriggers[name] = trigger;
        SwitchSleepersOff();
        packs = Object.Add<PackLoaderBehaviour>();
        if (packsAsset != null) packs.SetPacks(PackLoaderBehaviour.ReadPacksFromTextAsset(packsAsset));
        else packs.LoadPacks(packsFileName, packsSpecialFileName);
        ExpectPictures();
        if (stageModeConfiguration == null) GenericLogic.EnableOnly(player, enabledActions);
        CreateNotices();
        AddDefeatConditions();
        UniqueGameObjects.GetPowersUI()?.Configure(Savegame.GetSavegamePowers().GetSelectedPowers(), Savegame.GetSavegamePowers());
    }

    /// <summary>The playlist starts in the next frame.</summary>
    private IEnumerator<Wait> StartSong()
    {
        yield return Wait.Frame;
        StartPlayStageSong();
    }

    /// <summary>Loads the pictures of units that the scene doesn't contain: the swarm's, and the hero's, who can come later.</summary>
    private void ExpectPictures()
    {
        if (UniqueGameObjects.GetCreepSpwaner() is { } spawner) packs.ExpectPictures(spawner);
        var hero = stageModeConfiguration is { hero: StageModeConfiguration.Hero.None } ? null : Utils.GetHeroConfiguration(GetSelectedHeroInStage());
        if (hero?.heroTemplate is { } template) SpriteCache.Instance.Expect(template);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (defeatConditionDamageAlert != null) defeatConditionDamageAlert.Object.DestroyNow();
    }

    /// <summary>Makes it possible to find spawners and control points by name.</summary>
    protected void RegisterPlaces()
    {
        foreach (var (name, checkpoint) in FindByName<ControlPoint>()) checkpoints[name] = checkpoint;
        var manager = world == null ? null : world.SpawnersManager;
        var spawners = FindByName<Spawner>();
        if (manager == null && spawners.Count > 0) Log.Error($"Nobody can be sent: the world has no {nameof(SpawnersManager)} below it", this);
        if (manager == null) return;
        foreach (var (name, spawner) in spawners) manager.RegisterSpawner(name, spawner);
    }

    /// <summary>If two objects have the same name, only the first can be found, which is a mistake in the stage.</summary>
    private static Dictionary<string, T> FindByName<T>() where T : Component
    {
        var (all, byName) = (new List<T>(), new Dictionary<string, T>());
        SceneObject.FindAll(all);
        foreach (var found in all)
            if (!byName.TryAdd(found.Object.Name, found)) Log.Error($"Another {typeof(T).Name} is called \"{found.Object.Name}\" too", found);
        return byName;
    }
}
