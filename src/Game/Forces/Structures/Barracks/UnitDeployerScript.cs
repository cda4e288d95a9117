using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Lets the player deploy squads at a structure. It uses several places for their arrival and their destination in turn.</summary>
public sealed class UnitDeployerScript : Component, PlayerActionProcessor
{
    private const float Room = 70, Half = 30; // the space that a squad needs, and half of the squad itself

    // Both relative to the structure.
    public List<Vector2> spawnPoints = [];
    [PerUse] public List<Vector2> rallyPoints = [];

    /// <summary>The time between two squads.</summary>
    public Accumulator deploySquadCooldown = new();

    [NameOf("sound")] public string soundName = "";

    private IAudiable sound = null!;
    private World? world;
    private TargetableBehaviour? targetable;
    private PlayerActionsContainer? playerActions;
    private int lastSpawnPoint;
    [PerUse] private int currentRallyPoint;

    /// <summary>Relative to the structure. Can't be set if there are no rally points.</summary>
    public Vector2 CurrentRallyPoint
    {
        get => rallyPoints.Count == 0 ? default : rallyPoints[currentRallyPoint];
        set
        {
            if (rallyPoints.Count > 0) rallyPoints[currentRallyPoint] = value;
        }
    }

    /// <summary>True while its latest squad may still stand in front of it.</summary>
    public bool HasJustDeployed { get; private set; }

    private Vector2 Place => Transform.Position.ToVector2();

    private PlayerControllerBase? Owner => world == null || targetable == null ? null : world.GetPlayerController(targetable.playerName);

    public Vector2 GetRallyPoint() => Place + CurrentRallyPoint;

    /// <summary>The next spawn point, relative to the structure.</summary>
    public Vector2 GetSpawnPoint()
    {
        var point = spawnPoints[lastSpawnPoint];
        lastSpawnPoint = (lastSpawnPoint + 1) % spawnPoints.Count;
        return point;
    }

    /// <summary>The points are positions on the battlefield.</summary>
    public void SetRallyPoints(List<Vector2> points)
    {
        rallyPoints = points.ConvertAll(point => point - Place);
        currentRallyPoint = 0;
    }

    /// <summary>Whether the cooldown is over and the player can afford at least one of the squads.</summary>
    public bool IsDeployReady()
    {
        if (!Enabled || !deploySquadCooldown.IsFull() || !Exists(playerActions)) return false;
        foreach (var action in playerActions.GetAllActions())
            if (CanPerformAction(action) == PlayerActionPerformResult.OK) return true;
        return false;
    }

    public bool IsLocked(PlayerAction action) => !Enabled || Owner is { Exists: true } owner && owner.IsLocked(action);

    public PlayerActionPerformResult CanPerformAction(PlayerAction action) =>
        Owner is { Exists: true } owner ? owner.CanPerformAction(action) : PlayerActionPerformResult.OK;

    /// <summary>Adds the positions to the parameters. Does nothing if the structure doesn't belong to the human player.</summary>
    public void PerformAction(PlayerAction action, PlayerActionParameters? parameters)
    {
        if (Owner is not ArmyPlayerController player) return;
        parameters ??= new PlayerActionParametersImpl();
        var landing = FindLanding();
        parameters.SetParameter(PlayerActionParameters.SpawnPosition, landing);
        parameters.SetParameter(PlayerActionParameters.RallyPosition, FindRoom(GetRallyPoint(), landing));
        player.PerformAction(action, parameters);
        deploySquadCooldown.Deplete();
        HasJustDeployed = true;
        if (rallyPoints.Count > 0) currentRallyPoint = (currentRallyPoint + 1) % rallyPoints.Count;
        sound.Play(Transform);
    }

    /// <summary>The next spawn point. Beside a cliff, some are in the air: then it is another one, or behind the structure.</summary>
    private Vector2 FindLanding()
    {
        for (var i = 0; i < spawnPoints.Count; i++)
            if (Place + GetSpawnPoint() is var place && HasGround(place)) return place;
        return Place - spawnPoints[0];
    }

    /// <summary>
    /// Avoids places with other waiting squads, because the player couldn't distinguish them, and places where part of the squad would stand over
    /// an abyss. In that case another rally point is better than the edge: there, a large squad can cover the structure and take its clicks.
    /// </summary>
    private Vector2 FindRoom(Vector2 place, Vector2 landing)
    {
        if (!HasGround(place)) place = FindRallyPointOnGround() ?? FindEdge(place, landing);
        for (var i = 0; i <= 12; i++) // the place itself, and two rings of six around it
        {
            var way = new Vector2(Room * ((i + 5) / 6), 0).Rotate(float.DegreesToRadians(60 * i)).ApplyGamePerspective();
            var (from, to) = (new Vector3(place, 0), new Vector3(place + way, 0));
            if (!IsTaken(place + way) && (i == 0 || NavMesh2dUtils.CheckStraightNavPath(from, to, out _, NavMeshAreaMasks.Walkable))) return place + way;
        }
        return place;
    }

    private Vector2? FindRallyPointOnGround()
    {
        foreach (var point in rallyPoints)
            if (HasGround(Place + point)) return Place + point;
        return null;
    }

    private static bool HasGround(Vector2 place) => IsGround(place - new Vector2(Half, 0)) && IsGround(place + new Vector2(Half, 0));

    private static bool IsGround(Vector2 place) => SceneGround.Current.Contains(place, NavMeshAreaMasks.Walkable);

    /// <summary>The last place with ground for the whole squad on the way there.</summary>
    private static Vector2 FindEdge(Vector2 place, Vector2 landing)
    {
        for (var way = 0.9f; way > 0; way -= 0.1f)
            if (Vector2.Lerp(landing, place, way) is var nearer && HasGround(nearer)) return nearer;
        return landing;
    }

    private bool IsTaken(Vector2 place)
    {
        if (world == null) return false;
        foreach (var squad in world.GetSquads())
            if (Vector2.Distance(squad.rallyPoint, place) < Room / 2) return true;
        return false;
    }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        world = UniqueGameObjects.GetWorld();
        targetable = Get<TargetableBehaviour>();
        playerActions = Get<PlayerActionsContainer>();
    }

    protected override void OnPhysicsStep()
    {
        deploySquadCooldown.Increase(Time.Delta);
        if (deploySquadCooldown.IsFull()) HasJustDeployed = false;
    }
}
