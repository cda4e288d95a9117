using System.IO;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Stages;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// Directs a battle against the boss of the Fellwright. The player holds up to three bases. The boss comes up beside one after the other
/// and wrecks them, the player's home base last. Stages add everything else.
/// </summary>
public abstract partial class TriggerLogicFellwrightBoss : TriggerLogicCampaign, FellwrightBossObserver
{
    [NameOf("object")] protected const string Home = "Checkpoint0";
    [NameOf("object")] private const string FirstEnergy = "EnergyPickup1";

    private const string MainRefinery = "MainRefinery";
    private const float FirstEnergyDelay = 5; // seconds

    private static readonly float[] bossResistances = [1.2f, 1, 0.9f, 0.8f]; // indexed by difficulty

    /// <summary>Switched off until the boss is there.</summary>
    public SceneObject bossControllerObject = null!;

    /// <summary>The boss's panel on the HUD.</summary>
    public Template bossViewTemplate = null!;

    /// <summary>The places where the boss comes up, in order.</summary>
    public List<FellwrightBossLocation> bossLocations = [];

    // The objects that are beamed in for the player.
    public Template commandPointTemplate = null!;
    public Template vozovaduPickupTemplate = null!;

    protected FellwrightBossController bossController = null!;
    protected CameraScrollBehaviour scrollManager = null!;
    protected TeleportableObjectSpawner commandPointSpawner = null!, vozovaduPickupSpawner = null!;

    /// <summary>Null if its document is damaged. The boss doesn't come then.</summary>
    protected FellwrightBossConfiguration? fellwrightBossConfiguration;
    protected FellwrightBossFightView? bossFightView;

    /// <summary>The boss's current or next place. Beyond the last one, the stage is lost.</summary>
    public int CurrentLocation { get; private set; }

    public bool IsInitialLocation => CurrentLocation == 0;

    public bool BossIsHidden => bossController.CurrentState == FellwrightBossStates.Hidden;
    public bool BossIsAttacking => bossController.CurrentState == FellwrightBossStates.Attacking;
    public bool BossIsCharging => bossController.CurrentState == FellwrightBossStates.Charging;

    /// <summary>Whether the player's goal is still to capture the bases.</summary>
    public bool CapturingCheckpoints => heldBases.IsWanted;

    protected FellwrightBossLocation Location => bossLocations[Math.Min(CurrentLocation, bossLocations.Count - 1)];

    public bool IsBossCycle(int cycle) => bossController.CurrentCycle == cycle;

    public abstract void OnBossHidden(FellwrightBossController controller);
    public abstract void OnBossShown(FellwrightBossController controller);

    public virtual void OnBlastAnnounced(FellwrightBossController controller) { }

    public virtual void OnBlastOver(FellwrightBossController controller) { }

    /// <summary>Called when the boss is dead.</summary>
    protected abstract void StartEndCinematic();

    protected override void Init()
    {
        base.Init();
        scrollManager = UniqueGameObjects.GetScrollManager()!;
        commandPointSpawner = new TeleportableObjectSpawner(commandPointTemplate, world!.EffectsController!);
        vozovaduPickupSpawner = new TeleportableObjectSpawner(vozovaduPickupTemplate, world.EffectsController!);
        foreach (var location in bossLocations)
            if (location.blastDamageZone != null) location.blastDamageZone.Object.SetActive(false);
        InitBoss();
        Work.Call(this, FirstEnergyDelay, vozovaduPickupSpawner.TeleportInLocation, FirstEnergy);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        GenericLogic.RenameRefineryInCheckpoint(Home, MainRefinery);
        GenericLogic.BuildArmyRadar(MainRefinery);
        PatrolZonesManager.GetInstance().EnableReorder = false;
    }

    private void InitBoss()
    {
        bossController = bossControllerObject.Get<FellwrightBossController>()!;
        try { fellwrightBossConfiguration = FellwrightBossDocument.Load(); }
        catch (InvalidDataException e)
        {
            Log.Error($"The boss doesn't come: {e.Message}", this);
            return;
        }
        var places = fellwrightBossConfiguration.locationConfigurations;
        if (places.Length != bossLocations.Count)
        {
            Log.Error($"The boss doesn't come: his document has {places.Length} places, the stage {bossLocations.Count}", this);
            fellwrightBossConfiguration = null;
            return;
        }
        for (var i = 0; i < places.Length; i++)
        {
            places[i].stompConfiguration = bossLocations[i].GetStomps();
            places[i].blastCenterPosition = bossLocations[i].blastCenterReferenceObject.Transform.Position;
            if (fellwrightBossConfiguration.regenerationTime <= 0) continue;
            foreach (var rest in places[i].hiddenStateConfigurations) rest.regenerationTime = fellwrightBossConfiguration.regenerationTime;
        }
        bossFightView = CreateBossView();
        bossController.Configure(ConfigurationFactory.createConfigurationFromJSON(FellwrightBossDocument.Settings), bossFightView);
        bossController.Health.EventDeath.Add(_ =>
        {
            if (bossFightView != null) bossFightView.SetHudAnimationEnabled(true); // from now on, it is hidden with the rest of the HUD
            bossController.DisableForEndCinematic();
            Location.cinematicVision.Enabled = true; // so that his death is visible
            StartEndCinematic();
        });
        bossController.Health.SetDifficultyDamageResistanceMultipliers(bossResistances);
        bossController.Register(this);
    }

    private FellwrightBossFightView? CreateBossView()
    {
        if (UniqueGameObjects.GetGameHud() is not { } hud) return null;
        var view = bossViewTemplate.Instantiate();
        hud.AddElement(view);
        view.Get<HideableView>()?.Hide(animate: false);
        view.SetActive(false);
        return view.Get<FellwrightBossFightView>();
    }
}
