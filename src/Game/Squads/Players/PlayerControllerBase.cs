using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Squads;

/// <summary>One player of a battle. The computer's players use this class as it is.</summary>
public class PlayerControllerBase : Component, FactionMember
{
    public string playerName = "";
    public PlayerRace race;

    /// <summary>Shown where a unit was sent.</summary>
    public Template? movementIndicatorViewTemplate;

    private readonly List<TargetableBehaviour> _manualTargets = [];
    private readonly List<ManualTargetMove> _manualTargetsMove = [];

    public PlayerRace Race => race;
    public int player { get; private set; }
    public PlayerFlags playerFlags { get; private set; }
    public World? world { get; private set; }

    /// <summary>Factor on every blow that this player's units receive.</summary>
    public float DifficultyDamageReduction { get; set; } = 1;

    /// <summary>The live list of targets that the player picked by hand, in that order.</summary>
    public List<TargetableBehaviour> GetManualTargets() => _manualTargets;

    public bool IsManualTarget(TargetableBehaviour target) => target.IsManualTarget(playerFlags);

    /// <summary>The live list of orders to attack while moving.</summary>
    public List<ManualTargetMove> GetManualTargetsMove() => _manualTargetsMove;

    public virtual bool HasEnergy(float cost) => throw new NotImplementedException();

    /// <summary>Buys a tower and puts it on a free place.</summary>
    public virtual SceneObject? FortifyTowerHolder(Template towerTemplate, BuildingSite site, float cost) => throw new NotImplementedException();

    protected override void OnCreate()
    {
        playerFlags = Players.GetPlayerFlags(playerName);
        player = Players.GetPlayerNumber(playerName);
        world = UniqueGameObjects.GetWorld();
        if (world != null) world.AddPlayerController(this);
    }
}
