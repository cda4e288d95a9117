using Quellmarch.Effects;
using Quellmarch.Services;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>
/// The register of a battle. It knows all units and their owners, finds them quickly, and stores the players, squads and paths. It is
/// on the object "World"; targetables add and remove themselves.
/// </summary>
[Order(-100)]
public sealed partial class World : Component, IUndisturbed
{
    /// <summary>The stage's paths. Waves and spawners refer to them by their index.</summary>
    [NotAuthored] public readonly List<Path> gamePaths = [];

    /// <summary>The child whose picture determines the size of the world, if no component provides it.</summary>
    public string levelBackgroundName = "GameBackgroundSprite";

    /// <summary>Points to structures that are hit out of sight; has a <see cref="HealthWarning"/>.</summary>
    public Template? underAttackWarningTemplate;

    /// <summary>Shown below selected units. Empty if the player's controls do that.</summary>
    public Template? selectorTemplate;

    /// <summary>A node of a search tree is split when it contains this many targetables.</summary>
    public int quadTreeMinSplitSize = 6;

    private readonly Dictionary<string, List<TargetableBehaviour>> playerUnits = [];
    private readonly Dictionary<string, QuadTree<TargetableBehaviour>> quadTrees = [];
    private readonly Dictionary<string, PlayerControllerBase> players = [];
    private readonly List<SquadBehaviour> squads = [];
    private EffectsController? effectsController;

    public Event<TargetableBehaviour> EventEntityAdded { get; } = new();
    public Event<TargetableBehaviour> EventEntityRemoved { get; } = new();

    /// <summary>Raised when an enemy causes damage in a way that the player may not understand.</summary>
    public Event<TargetableBehaviour> EventEntityPuzzles { get; } = new();

    public SpawnersManager? SpawnersManager { get; private set; }
    public PlayerTemporaryVisionSystem? PlayerTemporaryVisionSystem { get; set; }

    /// <summary>Null if the scene has none.</summary>
    [Living]
    public EffectsController? EffectsController
    {
        get
        {
            if (effectsController == null) effectsController = GameObjectExtensions.Find<EffectsController>("EffectsController");
            return effectsController;
        }
    }

    public void AddEntity(TargetableBehaviour targetable)
    {
        GetPlayerUnits(targetable.playerName).Add(targetable);
        targetable.SetPlayer(GetPlayerController(targetable.playerName));
        if (targetable.underAttackWarningEnabled && underAttackWarningTemplate != null && targetable.health != null)
            targetable.Object.AddComponentIfNotExist<UnderAttackWarningOwnerScript>().CreateWarning(underAttackWarningTemplate);
        if (selectorTemplate != null) SelectorOwnerBaseScript.AddTo(targetable, selectorTemplate);
        EventEntityAdded.Raise(targetable);
    }

    public void RemoveEntity(TargetableBehaviour targetable)
    {
        if (playerUnits.TryGetValue(targetable.playerName, out var units)) units.Remove(targetable);
        if (targetable.underAttackWarningEnabled) targetable.Object.WithComponentDo<UnderAttackWarningOwnerScript>(static owner => owner.DestroyWarning());
        EventEntityRemoved.Raise(targetable);
    }

    /// <summary>Moves a targetable to a different player's list. No event is raised, because it neither enters nor leaves the world.</summary>
    public void OnTargetablePlayerChanged(TargetableBehaviour targetable, int previousPlayer, int player)
    {
        if (previousPlayer == player || targetable == null) return;
        if (GetPlayerUnits(previousPlayer).Remove(targetable)) GetPlayerUnits(player).Add(targetable);
    }

    /// <summary>The live list, in order of arrival. Hits remove targets from it immediately, so collect all targets before hitting them.</summary>
    public List<TargetableBehaviour> GetPlayerUnits(string playerName)
    {
        if (!playerUnits.TryGetValue(playerName, out var units)) playerUnits[playerName] = units = [];
        return units;
    }

    public List<TargetableBehaviour> GetPlayerUnits(int player) =>
        GetPlayerUnits(player == Players.NO_PLAYER ? Players.PLAYER_NONE : Players.GetPlayerName(player));

    public List<TargetableBehaviour> GetAllUnits()
    {
        var all = new List<TargetableBehaviour>();
        CollectAllUnits(all);
        return all;
    }

    public void CollectAllUnits(List<TargetableBehaviour> into)
    {
        foreach (var units in playerUnits.Values) into.AddRange(units);
    }

    public void CollectPlayerUnits(string playerName, List<TargetableBehaviour> into)
    {
        if (playerUnits.TryGetValue(playerName, out var units)) into.AddRange(units);
    }

    public void CollectGroupUnits(int group, List<TargetableBehaviour> into)
    {
        foreach (var units in playerUnits.Values)
            foreach (var unit in units)
                if (unit.group == group) into.Add(unit);
    }

    /// <summary>A second controller with the same name replaces the first.</summary>
    public void AddPlayerController(PlayerControllerBase controller) => players[controller.playerName] = controller;

    public void RemovePlayerController(PlayerControllerBase controller) => players.Remove(controller.playerName);

    public PlayerControllerBase? GetPlayerController(string playerName) => players.GetValueOrDefault(playerName);

    public PlayerControllerBase? GetPlayerController(int player) => GetPlayerController(Players.GetPlayerName(player));

    public void AddSquad(SquadBehaviour squad) => squads.Add(squad);

    public void RemoveSquad(SquadBehaviour squad) => squads.Remove(squad);

    /// <summary>The live list of those that can be led. A hero who has fallen is among them until he waits in orbit.</summary>
    public List<SquadBehaviour> GetSquads() => squads;

    public int GetPathsCount() => gamePaths.Count;

    public Path? GetPath(int pathIndex) => pathIndex >= 0 && pathIndex < gamePaths.Count ? gamePaths[pathIndex] : null;

    /// <summary>Has to be called when the scene is about to end. From then on, leaving units raise no events.</summary>
    public void RemoveCallbacks()
    {
        EventEntityAdded.Clear();
        EventEntityRemoved.Clear();
    }

    protected override void OnCreate()
    {
        PlayersManager.SetDefault();
        PoolManager.init();
        ParticleSystem.Instance.Init();
        SpawnersManager = GetInChildren<SpawnersManager>();
    }

    protected override void OnStart() => OpenSky();

    protected override void OnDestroy() => RemoveCallbacks();
}
