using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

public enum CheckpointSize { Small = 0, Normal = 1, Large = 2 }

/// <summary>
/// A field of crystals. A player who captures it gets a structure there that produces energy. While the structure exists, the others
/// can't capture the point.
/// </summary>
public sealed partial class CheckpointScript : ControlPoint, IConfigurationReceiver
{
    /// <summary>The positions of the tower holders for each player's structure.</summary>
    public List<CheckpointPlayerHoldersLocation> teamHoldersLocation = [];

    /// <summary>The gathering places of the army's new squads, relative to the control point.</summary>
    public List<Vector2> armyRallyPoints = [];

    /// <summary>
    /// The place where the army deploys squads, relative to the control point. Only the first one is used; without it, the structure
    /// decides.
    /// </summary>
    public List<Vector2> armyDeployStructurePosition = [];

    /// <summary>If none is set, the one on the same object is used.</summary>
    public EnergySourceScript? energySourceScript;

    /// <summary>The crystals.</summary>
    public Sprite? sprite;

    /// <summary>Sorted from small to large.</summary>
    [NameOf("sprite")] public List<string> spriteNames = ["ether_crystals_0001", "ether_crystals_0002", "ether_crystals_0003"];
    [NameOf("sprite")] public List<string> depletedSpriteNames =
        ["ether_crystals_depleted_0001", "ether_crystals_depleted_0002", "ether_crystals_depleted_0003"];

    /// <summary>Seconds between the destruction of a structure and the moment when the point can be captured again.</summary>
    public float delayToEnableCapturable = 2.5f;

    [NotAuthored] public CapturableScript? capturableScript;

    private readonly List<TowerHolderScript> towerHolders = [];
    private CheckpointsCache? checkpointsCache;

    public Event<CheckpointScript> RaiseControlPointCapturedEvent { get; } = new();
    public Event<CheckpointScript> RaiseControlPointStartCapturingEvent { get; } = new();
    public Event<CheckpointScript> RaiseControlPointStopCapturingEvent { get; } = new();
    public Event<CheckpointScript> RaiseControlPointStructureBuiltEvent { get; } = new();

    /// <summary>Raised when the structure was destroyed; passes the name of its owner.</summary>
    public Event<CheckpointScript, string> RaiseControlPointDeathEvent { get; } = new();

    /// <summary>Raised when the structure was hit; passes the name of its owner.</summary>
    public Event<CheckpointScript, string> RaiseControlPointDamageEvent { get; } = new();

    [Setting("checkpointSize")] public CheckpointSize CheckpointSize { get; private set; } = CheckpointSize.Normal;

    public bool NotControlled => string.IsNullOrEmpty(currentPlayer);

    public CapturableScript? GetCapturableScript() => capturableScript;

    /// <summary>The live list of the tower holders that belong to this point.</summary>
    public List<TowerHolderScript> GetTowerHolders() => towerHolders;
    public void AddTowerHolder(TowerHolderScript holder) => towerHolders.Add(holder);
    public void RemoveTowerHolder(TowerHolderScript holder) => towerHolders.Remove(holder);

    public CheckpointPlayerHoldersLocation? GetTeamHolderLocation(string player)
    {
        foreach (var location in teamHoldersLocation)
            if (location.player == player) return location;
        return null;
    }

    public List<Vector2> GetArmyRallyPoints() => armyRallyPoints.ConvertAll(offset => Transform.Position.ToVector2() + offset);

    /// <summary>Removes the point from the game without raising an event.</summary>
    public void Disable()
    {
        Enabled = false;
        if (sprite != null) sprite.Object.SetActive(false);
        if (capturableScript != null) capturableScript.Enabled = false;
        RemovePreStructure();
        if (energySourceScript != null) energySourceScript.Enabled = false;
    }

    public void UpdateSprite(ExtractionState state)
    {
        if (sprite == null) return;
        var names = state == ExtractionState.Low ? depletedSpriteNames : spriteNames;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(names[Math.Min((int)CheckpointSize, names.Count - 1)]));
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        ShowSource();
    }

    protected override void OnCreate()
    {
        if (energySourceScript == null) energySourceScript = Get<EnergySourceScript>();
        if (energySourceScript != null) energySourceScript.EventChangeState.Add(UpdateSprite);
        capturableScript = Get<CapturableScript>();
        if (capturableScript != null)
        {
            capturableScript.EventOnCaptured.Add(OnCaptured);
            capturableScript.EventOnStartCapturing.Add(OnStartCapturing);
            capturableScript.EventOnStopCapturing.Add(OnStopCapturing);
        }
        ShowSource();
        var world = UniqueGameObjects.GetWorld();
        if (world != null) checkpointsCache = world.GetInChildren<CheckpointsCache>();
    }

    protected override void OnEnable()
    {
        if (checkpointsCache != null) checkpointsCache.Add(this);
    }

    protected override void OnDisable()
    {
        if (checkpointsCache != null) checkpointsCache.Remove(this);
    }

    /// <summary>If the scene assigns the point to a player, the structure exists from the start.</summary>
    protected override void OnStart()
    {
        if (NotControlled || capturableScript == null) return;
        BuildCheckpointStructure(instantaneous: true, currentPlayer);
        capturableScript.GiveTo(currentPlayer);
    }

    private void ShowSource()
    {
        if (energySourceScript != null) UpdateSprite(energySourceScript.GetCurrentState());
    }
}

/// <summary>Offsets from the control point, in the order in which the holders are built.</summary>
public sealed class CheckpointPlayerHoldersLocation
{
    public string player = "";
    public List<Vector2> positions = [];

    /// <summary>Built here instead of the player's normal structure.</summary>
    public Template? structureTemplate;
}
