using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>
/// One player in a battle: possessions, units and marked targets. It raises the events that stages, achievements and the HUD listen
/// to. Computer players use this class directly.
/// </summary>
public partial class PlayerControllerBase : Component, PlayerActionProcessor, PlayerController, IConfigurationReceiver
{
    private const float GroundTolerance = 0.1f; // in mesh units

    [NameOf("player")] public string playerName = "";
    public PlayerRace race;

    /// <summary>Shown at the place to which a unit was sent.</summary>
    public Template? movementIndicatorViewTemplate;

    /// <summary>The limit for the total performance cost of the player's units.</summary>
    public float currentMaxPerformance = 50;

    /// <summary>Multiplies the vision range of all of the player's units.</summary>
    public float visionRangeGlobalMultiplier = 1;

    /// <summary>The brightness of explored ground out of sight: 1 is normal, 0 is as dark as unexplored ground.</summary>
    public float greyVisionValue = 1;

    private readonly List<TargetableBehaviour> priorityUnits = [];

    public Event<SquadBehaviour> EventSquadDeployed { get; } = new();
    public Event<SquadBehaviour> EventSquadRecalled { get; } = new();

    /// <summary>Passes the old squad and the one of a different type that replaces it.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapStarted { get; } = new();
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapCompleted { get; } = new();

    public PlayerRace Race => race;
    public int player { get; private set; }
    public PlayerFlags playerFlags { get; private set; }
    public World? world { get; private set; }
    public PlayerSpawnControl PlayerSpawnControl { get; private set; } = null!;
    public PlayerPowers PlayerPowers { get; } = new();

    /// <summary>The live list of the names of the player's enemies.</summary>
    public List<string> EnemyPlayers => PlayersManager.GetEnemies(player);

    /// <summary>Multiplies the damage of every hit on the player's units.</summary>
    public float DifficultyDamageReduction { get; set; } = 1;

    /// <summary>0 without a world.</summary>
    public int GetUnitsCount() => world == null ? 0 : world.GetPlayerUnits(playerName).Count;

    /// <summary>The total cost of the player's units; 0 without a world.</summary>
    public float GetPlayerPerformanceCost()
    {
        var cost = 0f;
        if (world == null) return cost;
        foreach (var unit in world.GetPlayerUnits(playerName)) cost += unit.PerformanceData;
        return cost;
    }

    public float GetArmyValue()
    {
        var value = 0f;
        foreach (var unit in world!.GetPlayerUnits(playerName)) value += unit.GetArmyValue();
        return value;
    }

    /// <summary>Fills the list with all units that have been idle for this many seconds.</summary>
    public void CollectIdleUnits(List<TargetableBehaviour> units, float idleTime)
    {
        units.Clear();
        foreach (var unit in world!.GetPlayerUnits(playerName))
            if (unit.Get<IdleBehaviour>() is { } idle && idle.IdleTime >= idleTime) units.Add(unit);
    }

    public void AddPriorityUnit(TargetableBehaviour unit) => priorityUnits.Add(unit);

    /// <summary>The live list of the units that the stage has marked as important.</summary>
    public List<TargetableBehaviour> GetPriorityUnits() => priorityUnits;

    /// <summary>The patrol zone of the first important unit; null if there is none.</summary>
    public PatrolZoneBehaviourBase? GetPriorityZone() => priorityUnits.Count > 0 ? priorityUnits[0].Get<PatrolZoneBehaviourBase>() : null;

    /// <summary>Whether the ground looks lit to the player, who can then use it.</summary>
    public bool IsVisible(Vector2 position) =>
        VisionSystemScript.Instance is var vision && (vision == null || vision.GetPlayerVision(player).IsLit(position));

    /// <summary>Also true at the edge of his sight, where the ground already looks dark and enemies can still be seen and shot at.</summary>
    public bool CanAimAt(Vector2 position) =>
        VisionSystemScript.Instance is var vision && (vision == null || vision.GetPlayerVision(player).Sees(position, default));

    public bool IsWalkableTerrain(Vector2 position) => NavMesh2dUtils.TryAdjustPositionToWorld(position, GroundTolerance, out _, NavMeshAreaMasks.Walkable);

    /// <summary>Called when one of the player's squads is ready for orders.</summary>
    public virtual void SquadDeployed(SquadBehaviour squad) { }

    public void OnSquadDeployed(SquadBehaviour squad) => EventSquadDeployed.Raise(squad);

    public void OnSquadRecalled(SquadBehaviour squad) => EventSquadRecalled.Raise(squad);

    public void OnSquadSwapStarted(SquadBehaviour source, SquadBehaviour target) => EventSquadSwapStarted.Raise(source, target);

    public void OnSquadSwap(SquadBehaviour source, SquadBehaviour target) => EventSquadSwapCompleted.Raise(source, target);

    /// <summary>Only the human player buys things.</summary>
    public virtual void PerformAction(PlayerAction action, PlayerActionParameters parameters) =>
        throw new NotSupportedException($"{playerName} can't {action}");

    public virtual bool IsLocked(PlayerAction action) => false;

    /// <summary>If both command points and energy are missing, the result is about the command points.</summary>
    public PlayerActionPerformResult CanPerformAction(PlayerAction action)
    {
        if (action.CommandPointCost >= 1 && currentCommandPoints < action.CommandPointCost) return PlayerActionPerformResult.ERROR_COMMAND_POINTS;
        return action.EnergyCost > 0 && !HasEnergy(action.EnergyCost) ? PlayerActionPerformResult.ERROR_ENERGY : PlayerActionPerformResult.OK;
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("energy", null) is { } block) FindEnergy()!.Configure(block);
    }

    protected override void OnCreate()
    {
        PlayerSpawnControl = new PlayerSpawnControlImpl(this, currentMaxPerformance);
        playerFlags = Players.GetPlayerFlags(playerName);
        player = Players.GetPlayerNumber(playerName);
        world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        world.EventEntityRemoved.Add(HandleTargetableRemoved);
        world.AddPlayerController(this);
    }

    protected override void OnPhysicsStep()
    {
        PlayerSpawnControl.MaxPerformanceCost = currentMaxPerformance;
        ForgetLostMarks();
    }
}
