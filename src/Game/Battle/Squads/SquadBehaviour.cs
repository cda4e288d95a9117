using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>
/// A group of units that the player deploys, moves and recalls as one. Its object follows the first member. It returns to its pool
/// together with the last one; <see cref="dismissed"/> then tells whether the members were sent home or died.
/// </summary>
public partial class SquadBehaviour : Component, RangeProvider, UnitsSelection, Poolable, PlayerChangedObserver, IConfigurationReceiver
{
    /// <summary>The name of its type: "ArmyMarine".</summary>
    public string squadType = "";
    public SquadFamily squadFamily = SquadFamily.NONE;
    public int maxUnits = 3;

    /// <summary>The template of the members. It can be replaced for a single deployment.</summary>
    [PerUse] public Template? unit;

    public Range attackRange = new();

    [NameOf("sound")] public string deathSoundName = "";

    /// <summary>While this isn't full, no member can search for a new target. Then <see cref="IsTurnOf"/> says who is first.</summary>
    public readonly Accumulator squadFireCooldown = new() { total = 0.5f };

    /// <summary>The time since a member was last damaged.</summary>
    public readonly Accumulator notUnderFireCooldown = new() { total = 3 };

    /// <summary>
    /// The squad doesn't take command points when it gets ready, or doesn't return them when it ends, whichever happens next. After
    /// that, this is reset.
    /// </summary>
    [NotAuthored] public bool disableCommandPoints;

    protected PlayerControllerBase? player;

    private PoolableStructReference<TargetableBehaviour> attacker;
    private RangeMultiplier? rangeMultiplier;
    private SquadSelectScript? squadSelectScript;
    private GameBackgroundTouchBehaviour? gameBackground;
    private IAudiable deathSound = null!;
    private bool init, isDestroyed; // in this life

    /// <summary>Raised when the last member has died or the squad was sent home.</summary>
    public Event<SquadBehaviour> EventSquadDestroyed { get; } = new();

    /// <summary>The listeners stay when the squad returns to its pool.</summary>
    public Event<SquadBehaviour, SquadMemberBehaviour> EventUnitRemoved { get; } = new();

    public TargetableBehaviour? targetable { get; private set; }
    public World? world { get; private set; }
    public SquadType internalSquadType { get; private set; }

    /// <summary>True if the player sent the squad home, false if it was killed.</summary>
    public bool dismissed { get; protected set; }

    public bool isSelected { get; private set; }

    /// <summary>The last enemy that hurt a member; null if that was a while ago.</summary>
    [Living]
    public TargetableBehaviour? Attacker => notUnderFireCooldown.IsFull() ? null : attacker.Reference;

    /// <summary>In real seconds since the start.</summary>
    public double lastTimeSelected { get; private set; }

    public static SquadFamily GetSquadFamily(SquadType squadType) => SquadKind.Find(squadType)?.Family ?? SquadFamily.NONE;

    /// <summary>Makes the squad ready for orders and informs its player. Runs once per life, and can be called before the first frame.</summary>
    public virtual void Init()
    {
        if (init) return;
        init = true;
        if (player == null && world != null && targetable != null) player = world.GetPlayerController(targetable.playerName);
        ConfigureUnits();
        if (player != null) player.SquadDeployed(this);
        TakeRallyFlag();
        ResetTauntSound();
    }

    public virtual float GetEffectiveRange() => attackRange.maxRange * (rangeMultiplier == null ? 1 : rangeMultiplier.rangeMultiplier);

    public void UnitReceivedDamage(TargetableBehaviour? attacker = null)
    {
        notUnderFireCooldown.Deplete();
        if (attacker != null) this.attacker.Reference = attacker;
    }

    /// <summary>Whether no member has been damaged for a while.</summary>
    public bool CanRespawnUnits() => notUnderFireCooldown.IsFull();

    /// <summary>The members change their owner too.</summary>
    public virtual void OnPlayerChanged(string player)
    {
        this.player = world == null ? null : world.GetPlayerController(player);
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.GetTargetable() is { } member) member.ChangePlayer(player);
    }

    public void DestroySquad()
    {
        if (isDestroyed) return;
        isDestroyed = true;
        EndSwap();
        if (!dismissed) deathSound.Play(Transform);
        EventSquadDestroyed.Raise(this);
        PoolManager.ReturnToPoolOrDestroy(Object);
        ReturnRallyFlag();
    }

    /// <summary>Removes all members from the battlefield.</summary>
    public virtual void DismissSquad(bool playSound)
    {
        if (playSound) tauntsDelegate.PlayDismiss();
        foreach (var slot in squadSlots)
        {
            if (slot.unit != null) PoolManager.ReturnToPoolOrDestroy(slot.unit);
            slot.SetUnit(null);
        }
        dismissed = true;
        DestroySquad();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        ReturnRallyFlag();
        ClearSlots();
        beams.Forget(); // effects that are still visible no longer matter
        shouldRecalculatePositions = true;
        init = isDestroyed = dismissed = isSelected = isTeleporting = isSwapping = disableCommandPoints = false;
        teleportedUnits = firstInTurn = stepsReady = 0;
        player = null;
        attacker.Reference = null;
        holdsPosition = false;
        squadFireCooldown.Reset();
        notUnderFireCooldown.Reset();
        EventSquadDestroyed.Clear();
        EventSquadSwapStarted.Clear();
        EventSquadSwapCompleted.Clear();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        internalSquadType = configuration.GetEnum("squadType", internalSquadType);
        maxUnits = configuration.GetInt("units", maxUnits);
        if (configuration.GetConfiguration("range", null) is not { } range) return;
        var multiplier = range.GetFloat("rangeMultiplier", 1);
        attackRange.minRange = range.GetFloat("minRange") * multiplier;
        attackRange.maxRange = range.GetFloat("maxRange") * multiplier;
    }

    protected override void OnCreate()
    {
        Object.AddComponentIfNotExist<ChasePriorityTargetSquadScript>();
        targetable = Get<TargetableBehaviour>();
        squadSelectScript = Get<SquadSelectScript>();
        rangeMultiplier = Get<RangeMultiplier>();
        gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        rallyPoint = Transform.Position.ToVector2();
        lastTimeSelected = Time.RealTime;
        deathSound = new AudioHandlerSoundGroup(deathSoundName);
    }

    protected override void OnEnable()
    {
        if (world == null) world = UniqueGameObjects.GetWorld();
        if (world != null) world.AddSquad(this);
    }

    protected override void OnStart() => Init();

    protected override void OnDisable()
    {
        if (world != null) world.RemoveSquad(this);
    }

    protected override void OnPhysicsStep()
    {
        FollowMembers();
        notUnderFireCooldown.Increase(Time.Delta);
        stepsReady = squadFireCooldown.IsFull() ? stepsReady + 1 : 0;
        squadFireCooldown.Increase(Time.Delta);
        if (RallyFlag != null && !IsMoving()) HideRallyFlag();
    }
}
