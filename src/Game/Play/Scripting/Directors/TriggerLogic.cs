using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Stages;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>
/// Directs a stage: it is told of every event, checks whether the stage is lost, and counts the time played. Stage scripts derive from
/// <see cref="TriggerLogicCampaign"/> and override the steps that they need.
/// </summary>
[Order(-90)] // prepares the stage before anything else in it begins
public partial class TriggerLogic : Component, TriggerProcessorHandler, IStageSettings
{
    public const string AudioConfigurationSuffix = "AudioConfiguration";

    private static TriggerLogic? current;

    /// <summary>The stage's key in the campaign.</summary>
    [NameOf("stage")] public string stageId = "";

    /// <summary>The stage's enemy formations.</summary>
    public TextAsset? formationsDefinitionsAsset;

    /// <summary>The stage's own sounds. If it isn't set, those named after the scene are used.</summary>
    [Authored] private AudioConfigurationDataAsset? audioConfiguration;

    protected readonly List<CustomDefeatCondition> customDefeatConditions = [];

    private readonly TriggerHandlersContainer handlers = new();
    private readonly AchievementLogics achievementLogics = new();
    private TriggerProcessor? triggerProcessor;
    private SquadDefinitionsProvider? squadDefinitionsProvider;

    /// <summary>The director of the running stage.</summary>
    [Living]
    public static TriggerLogic? Current
    {
        get
        {
            if (current == null) current = SceneObject.FindFirst<TriggerLogic>();
            return current;
        }
    }

    /// <summary>Null outside the campaign.</summary>
    public StageDefinition? Stage => GameManager.GetInstance().GetStagesManager().GetStageDefinitions().GetValueOrDefault(stageId);

    /// <summary>The time played, in seconds of game time.</summary>
    public float PlayedTime { get; private set; }

    /// <summary>True while a film is playing. What happens then isn't the player's doing.</summary>
    public bool InCinematicMode
    {
        get;
        set
        {
            if (value && !field) FilmBegan = Time.Now;
            field = value;
        }
    }

    /// <summary>When the last film began, in game time.</summary>
    public double FilmBegan { get; private set; }

    /// <summary>Null for a stage without formations.</summary>
    public SquadDefinitionsProvider? GetSquadDefinitionsProvider() => squadDefinitionsProvider;

    /// <summary>Watches for an award that the player doesn't have yet.</summary>
    public void AddAchievementLogic(string id, AchievementIngameLogic logic)
    {
        logic.TriggerLogic = this;
        achievementLogics.Add(id, logic);
    }

    public void Handle(TriggerEvent triggerEvent) => OnTriggerEvent(triggerEvent);

    /// <summary>Called for every event, after the event's own handler.</summary>
    protected virtual void OnTriggerEvent(TriggerEvent triggerEvent) { }

    protected virtual void LoadSounds() { }

    // These run once, in this order, when the stage begins.
    protected virtual void Init() => AllowUnits();

    protected virtual void CreateMissions() { }
    protected virtual void CreateCustomStageLogic() { }
    protected virtual void CreateExtraTriggerHandlers() { }
    protected virtual void CreateProgressionSystem() { }
    protected virtual void CreateAchievementLogics() => StageAchievements.Create(this);

    protected virtual void TriggerLogicUpdate()
    {
        foreach (var condition in customDefeatConditions) condition.Check(this);
    }

    protected override void OnCreate()
    {
        current = this;
        LoadSounds();
        LoadStageSounds();
        triggerProcessor = TriggerProcessorScript.GetTriggerProcessor();
        handlers.RegisterMethodTriggerHandlers(this);
    }

    protected override void OnEnable()
    {
        if (!Exists(triggerProcessor)) return;
        triggerProcessor.RegisterHandler(handlers);
        triggerProcessor.RegisterHandler(this);
    }

    protected override void OnDisable()
    {
        if (!Exists(triggerProcessor)) return;
        triggerProcessor.UnregisterHandler(handlers);
        triggerProcessor.UnregisterHandler(this);
    }

    protected override void OnStart()
    {
        GameSceneScript.GetInstance(); // its scene also ends a pause when the player leaves
        if (formationsDefinitionsAsset is { } formations)
            squadDefinitionsProvider = new SquadDefinitionsJsonProvider($"{formations.Name}.json", formations.Text, problem => Log.Error(problem.ToString()));
        Init();
        CreateMissions();
        CreateCustomStageLogic();
        CreateExtraTriggerHandlers();
        CreateProgressionSystem();
        CreateAchievementLogics();
        ConfigureDifficulty();
    }

    protected override void OnPhysicsStep()
    {
        TriggerLogicUpdate();
        PlayedTime += Time.Delta;
    }

    protected override void OnDestroy()
    {
        if (current == this) current = null;
    }

    private void LoadStageSounds()
    {
        if (AudioSystem.AudioDisabled) return;
        var sounds = audioConfiguration ?? Utils.LoadAssetFromIngameBundle<AudioConfigurationDataAsset>(Scenes.ActiveName + AudioConfigurationSuffix);
        if (sounds != null) AudioLoader.LoadAudioConfigurationData(sounds.audioConfiguration);
        if (Utils.GetHeroConfiguration(GetSelectedHeroInStage()) is { } hero) AudioLoader.LoadAudioConfigurationData(hero.audioConfiguration);
    }

    // Other stage modes allow all units except those that they block.
    private void AllowUnits()
    {
        if (stageModeConfiguration is not { } mode || UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return;
        GenericLogic.SetAllActionsEnabled(player, true);
        foreach (var blocked in mode.blockedUnits)
            foreach (var action in GenericLogic.GetPlayerActions(blocked)) GenericLogic.SetPlayerEnabledAction(player, action, false);
    }
}
