using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>
/// Makes an object something that can be searched for, aimed at and hit. It contains the owner, type and size, who can attack it, and
/// who did. The world knows it while it is enabled.
/// </summary>
public partial class TargetableBehaviour : Component, VisibleBoundsProvider, Poolable, PlayerUnit
{
    [NameOf("player")] public string playerName = "";
    /// <summary>A group number for scripts; 0 for none.</summary>
    public int group;
    public HealthBehaviour? health;
    public ArmorBehaviour? armor;
    public ModifiersBehaviour? modifiers;

    [Setting("targetableType?")] public TargetType targetType = TargetType.All;
    [Setting("movementSpaceType", MovementSpaceType.Ground)] public MovementSpaceType movementSpaceType = MovementSpaceType.Ground;
    [Setting("targetRangeType", TargetRangeType.Ranged)] public TargetRangeType rangeType = TargetRangeType.Ranged;
    [Setting("unitSize?")] public UnitSize unitSize = UnitSize.Medium;

    [Setting("vision?.range")] public float visionRange = 250;
    [Setting("captureWeight?")] public float captureWeight;
    [Setting("armyValue?")] public float armyValue;
    public bool underAttackWarningEnabled;
    [Setting("canBeInstakilled", true)] public bool canBeInstakilled = true;
    /// <summary>Searches can choose it even if no player has marked it.</summary>
    [Setting("autotargetable?")] public bool isAutotargetable = true;
    [PerUse] public bool canBeTarget = true;
    public bool canAttack = true;
    /// <summary>The id of the notification shown when it leaves the world.</summary>
    [Setting("notificationId", null)] public string? notificationId;
    /// <summary>Its weight when the game checks whether a stage is lost because no units are left.</summary>
    [Setting("unitWeight?")] public int unitWeight = 1;
    [Authored, Setting("_performanceCost?")] private float performanceData = 1;
    [Authored] private float temporaryVisionTime = 3;

    [NotAuthored] public PlayerFlags playerFlags;
    [NotAuthored] public int player;
    [NotAuthored] public PlayerFlags manualTargetedPlayers;
    [NotAuthored] public World? world;

    private static readonly List<PlayerChangedObserver> playerChangedObservers = [];

    internal readonly StatFactors visionFactors = new();

    private readonly AttackingUnits attackingUnits = new();
    private readonly BoolCounter isFreezed = new(false);
    private QuadTreeBehaviour? quadTreeScript;
    private PlayerControllerBase? playerController;
    private PoolableStructReference<TargetableBehaviour> ownTarget; // without a squad
    private int selectableCounter;

    public int Player
    {
        get => player;
        set => ChangePlayer(value);
    }

    /// <summary>The live list of the names of its owner's enemies.</summary>
    public List<string> EnemyPlayers => PlayersManager.GetEnemies(player);

    public PlayerFlags targetPlayersFlags => PlayersManager.GetEnemiesFlags(player);

    /// <summary>Setting this to false also removes the players' marks.</summary>
    public bool CanBeTarget
    {
        get => canBeTarget;
        set
        {
            canBeTarget = value;
            if (!value) manualTargetedPlayers = PlayerFlags.None;
        }
    }

    public bool CanAttack { get => canAttack; set => canAttack = value; }
    public bool CanBeInstakilled => canBeInstakilled;
    public int UnitWeight => unitWeight;
    /// <summary>Its contribution to the unit limit of the battlefield.</summary>
    public float PerformanceData => performanceData;
    /// <summary>How long the place of its death stays visible, in seconds.</summary>
    public float TemporaryVisionTime { get => temporaryVisionTime; set => temporaryVisionTime = value; }
    public float CaptureMultiplier { get; set; } = 1;
    public ArmorBehaviour? Armor => armor;
    public AttackingUnits AttackingUnits => attackingUnits;

    /// <summary>Counted: each freeze has to be ended.</summary>
    public bool IsFreezed { get => isFreezed.Value; set => isFreezed.Value = value; }

    /// <summary>Counted; always false if it accepts no modifiers at all.</summary>
    public bool CanReceiveModifier
    {
        get => modifiers != null && modifiers.CanReceiveModifier;
        set
        {
            if (modifiers != null) modifiers.CanReceiveModifier = value;
        }
    }

    /// <summary>The target that it was ordered to attack, which doesn't have to be marked. Setting it sends the whole squad.</summary>
    public TargetableBehaviour? ManualTargetMove
    {
        get => (Order is { } order ? order.Enemy : ownTarget.Reference) is { IsActiveAndEnabled: true } enemy ? enemy : null;
        set
        {
            if (Order is { } order) order.Target = value;
            else ownTarget.Reference = value;
        }
    }

    /// <summary>Its own wall or shield, which doesn't protect it from being targeted.</summary>
    public Barrier? Barrier { get; private set; }

    /// <summary>Its own touch area, for the pointer, which asks for it in every frame. Null if only its children have one.</summary>
    public TouchEvaluator? TouchArea { get; private set; }

    /// <summary>Set by that component of the unit. Each search for a target asks it for the squad's order.</summary>
    public SquadMemberBehaviour? SquadMember { get; set; }

    /// <summary>Set by the unit's movement, for attackers that aim at it.</summary>
    public NavMovementBehaviour? NavMovementBehaviour { get; set; }

    /// <summary>Set by that component of the unit, for units that overlap with it.</summary>
    public RelocateOverlappingScript? RelocateOverlapping { get; set; }

    /// <summary>Set by the unit's chase action, for the units that it chases.</summary>
    public ChaseTargetActionScript? ChaseTargetAction { get; set; }

    /// <summary>Set by the unit's own script, for code that needs the unit as a whole.</summary>
    public UnitScript? CachedUnitScript { get; set; }

    private SquadOrder? Order => SquadMember is { Exists: true, squad: { Exists: true } squad } ? squad.Order : null;

    public int GetPlayer() => player;
    public UnitSize GetSize() => unitSize;
    public float GetArmyValue() => armyValue;
    public float GetCaptureWeight() => captureWeight * CaptureMultiplier;
    public void SetCaptureWeight(float weight) => captureWeight = weight;
    public void SetPlayer(PlayerControllerBase? controller) => playerController = controller;
    public PlayerControllerBase? GetPlayerController() => playerController;

    /// <summary>Always true if it has no health.</summary>
    public bool IsAlive() => health == null || health.IsAlive();

    public bool IsTargetable() => canBeTarget && IsLiving;

    /// <summary>Whether it has a health that is alive, and both components are enabled.</summary>
    internal bool IsLiving => health != null && health.IsAlive() && IsActiveAndEnabled && health.IsActiveAndEnabled;

    /// <summary>
    /// Whether no closed barrier is between the unit and a place. Whoever moves a unit in any other way than by walking has to ask this: a dash, a
    /// leap, a push. Doesn't check the ground.
    /// </summary>
    public bool CanLeapTo(Vector2 place)
    {
        if (world == null) return true;
        foreach (var barrier in world.leapBarriers)
            if (barrier.Stops(this, place)) return false;
        return true;
    }

    /// <summary>False on a trap, for example.</summary>
    public bool CanStayHere() => world == null || !world.IsDangerous(GetPosition());

    public void SetSelectable(bool selectable) => selectableCounter += selectable ? 1 : -1;
    public void SetSelectable() => SetSelectable(true);
    public void SetNotSelectable() => SetSelectable(false);

    /// <summary>Makes it selectable again at the start of a new life, whatever had prevented it.</summary>
    public void ForgetNotSelectable() => selectableCounter = 0;

    public bool IsSelectable() => selectableCounter >= 0 && Enabled;

    public void SetManualTargetedBy(bool targeted, PlayerFlags players) =>
        manualTargetedPlayers = targeted ? manualTargetedPlayers | players : manualTargetedPlayers & ~players;

    public void SetManualTargetedBy(bool targeted, int player) => SetManualTargetedBy(targeted, Players.GetPlayerFlags(player));

    /// <summary>Whether all of these players have marked it.</summary>
    public bool IsManualTarget(PlayerFlags players) => (manualTargetedPlayers & players) == players;

    public void ChangePlayer(int player) => ChangePlayer(Players.GetPlayerName(player));

    public void ChangePlayer(string newPlayer)
    {
        var previousPlayer = playerName == Players.PLAYER_NONE ? Players.NO_PLAYER : player;
        EnableVision(false);
        playerName = newPlayer;
        player = Players.GetPlayerNumber(newPlayer);
        playerFlags = Players.GetPlayerFlags(newPlayer);
        if (world != null)
        {
            SetPlayer(world.GetPlayerController(newPlayer));
            if (quadTreeScript != null && IsActiveAndEnabled) quadTreeScript.AddToQuadtree(this, world.GetQuadTree(newPlayer));
        }
        SetUpVision();
        if (world != null) world.OnTargetablePlayerChanged(this, previousPlayer, player);
        TellPlayerChanged();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        selectableCounter = 0;
        canAttack = true;
        attackingUnits.Clear();
        manualTargetedPlayers = PlayerFlags.None;
        ownTarget.Reference = null;
        group = 0;
    }

    protected override void OnCreate()
    {
        quadTreeScript = Get<QuadTreeBehaviour>();
        world = UniqueGameObjects.GetWorld();
        playerFlags = Players.GetPlayerFlags(playerName);
        if (playerName.Length > 0)
        {
            player = Players.GetPlayerNumber(playerName);
            SetUpVision();
        }
        Barrier = GetInChildren<Barrier>();
        TouchArea = Get<TouchEvaluator>();
        if (health == null) health = Get<HealthBehaviour>();
        if (health == null) return;
        health.EventDamageReceived.Add(OnDamageReceived);
        health.Targetable = this;
    }

    protected override void OnEnable()
    {
        if (armor == null) armor = Get<ArmorBehaviour>();
        if (modifiers == null) modifiers = Get<ModifiersBehaviour>();
        if (world != null)
        {
            world.AddEntity(this);
            if (quadTreeScript != null) quadTreeScript.AddToQuadtree(this, world.GetQuadTree(playerName));
        }
        EnableVision(true);
    }

    protected override void OnDisable()
    {
        if (world != null) world.RemoveEntity(this);
        EnableVision(false);
        if (quadTreeScript != null) quadTreeScript.RemoveFromCurrentQuadtree();
    }

    protected override void OnLateFrame()
    {
        if (quadTreeScript != null) quadTreeScript.UpdatePosition();
        attackingUnits.Update(Time.Delta);
    }

    protected override void OnDestroy() => world = null;

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        var attacker = damage.Source is { } source ? source.Get<TargetableBehaviour>() : null;
        if (attacker == null) return;
        attackingUnits.Add(attacker);
        if (world != null && world.PlayerTemporaryVisionSystem is { Exists: true } vision) vision.ShowAttacker(this, attacker);
    }

    private void TellPlayerChanged()
    {
        // An observer can change the owner of a different target, so each call works on its own part of the list.
        var first = playerChangedObservers.Count;
        Object.GetAllInChildren(playerChangedObservers);
        var end = playerChangedObservers.Count;
        try
        {
            for (var i = first; i < end; i++) playerChangedObservers[i].OnPlayerChanged(playerName);
        }
        finally { playerChangedObservers.RemoveRange(first, end - first); }
    }
}
