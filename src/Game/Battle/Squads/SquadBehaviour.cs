using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>
/// A group of units that the player deploys, moves and recalls as one. Its object follows the first member. It returns to its pool
/// together with the last one; <see cref="dismissed"/> then tells whether the members were sent home or died. What one can do with a squad
/// is in <see cref="SquadMembers"/>, <see cref="SquadFormation"/>, <see cref="SquadOrders"/> and their neighbors.
/// </summary>
public partial class SquadBehaviour : Component, RangeProvider, UnitsSelection, Poolable, PlayerChangedObserver
{
    /// <summary>The name of its type: "ArmyMarine".</summary>
    public string squadType = "";
    public SquadFamily squadFamily = SquadFamily.NONE;
    [Setting("units?")] public int maxUnits = 3;

    /// <summary>The template of the members. It can be replaced for a single deployment.</summary>
    [PerUse] public Template? unit;

    [Setting("range?")] public Range attackRange = new();

    /// <summary>The radius of the formation.</summary>
    public float separation = 24;

    /// <summary>The greatest distance at which a member still counts as being in its place. It is compared with a squared distance.</summary>
    public float recoverFormationDistance = 3;

    /// <summary>Rotates the formation with every order.</summary>
    public bool recalculatePositionsOnMove = true;

    /// <summary>The delay between two members when they set out, in seconds.</summary>
    public float movementDelayBetweenUnits = 0.1f;

    /// <summary>
    /// Whether it is selected together with all others. Those who guard a post stay there, and those whose loss loses the battle only go where the
    /// player sends them.
    /// </summary>
    public bool answersToAll = true;

    /// <summary>
    /// Whether somebody can send it anywhere. Otherwise it is no squad for the rest of the battle: the world's list doesn't have it, so nobody selects it,
    /// counts it or waits for it.
    /// </summary>
    public bool isLed = true;

    public Template? teleportEffectTemplate;

    /// <summary>Teleports each sprite of a member separately.</summary>
    public bool multipleSpritesTeleport;

    /// <summary>Members stop before they are teleported away.</summary>
    public bool stopSquadOnSpecialize = true;

    /// <summary>The beginning of the names of its answers.</summary>
    [NameOf("voice")] public string tauntSoundName = "";
    [NameOf("sound")] public string swapSoundName = "", deathSoundName = "";

    /// <summary>While this isn't full, no member can search for a new target. Then <see cref="Turns"/> says who is first.</summary>
    public readonly Accumulator squadFireCooldown = new() { total = 0.5f };

    /// <summary>The time since a member was last damaged.</summary>
    public readonly Accumulator notUnderFireCooldown = new() { total = 3 };

    /// <summary>The time since the squad was last changed into a different kind, or since a member last arrived.</summary>
    public readonly Accumulator swapPerSquadCooldown = new();

    [NotAuthored] public readonly List<SquadSlot> squadSlots = [];

    /// <summary>The destination. It can change on the way, although the order is still the same.</summary>
    [NotAuthored] public Vector2 rallyPoint;

    /// <summary>The hero's squad, if this is his pet.</summary>
    [NotAuthored] public SquadBehaviour? master;

    /// <summary>
    /// The squad doesn't take command points when it gets ready, or doesn't return them when it ends, whichever happens next. After
    /// that, this is reset.
    /// </summary>
    [NotAuthored] public bool disableCommandPoints;

    protected internal PlayerControllerBase? player;
    protected internal TauntsDelegate tauntsDelegate = new TauntsDelegateNullImpl();

    internal readonly List<SquadSlot> spareSlots = []; // from earlier lives
    internal bool keepsFormation;                      // after it was changed or copied
    internal SwapSquadControllerScript? swap;          // only during a swap

    private readonly SquadTeleport teleport;
    private PoolableStructReference<TargetableBehaviour> attacker;
    private RangeMultiplier? rangeMultiplier;
    private IAudiable deathSound = null!;
    private string? voice; // the prefix for which the answers were created
    private bool init;     // in this life

    public SquadBehaviour() => (teleport, Turns) = (new SquadTeleport(this, OnTeleportInAnimationCompleted), new SquadTurns(this));

    /// <summary>Raised when the last member has died or the squad was sent home.</summary>
    public Event<SquadBehaviour> EventSquadDestroyed { get; } = new();

    /// <summary>The listeners stay when the squad returns to its pool.</summary>
    public Event<SquadBehaviour, SquadMemberBehaviour> EventUnitRemoved { get; } = new();

    /// <summary>Passes this squad and its replacement.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapStarted { get; } = new();

    /// <summary>Raised when the squad has changed its armor; passes this squad and its replacement.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapCompleted { get; } = new();

    public SquadOrder Order { get; internal set; } = new();
    public TargetableBehaviour? targetable { get; private set; }
    public World? world { get; private set; }
    [Setting("squadType?")] public SquadType internalSquadType { get; private set; }
    public SquadTurns Turns { get; }
    public int Count => squadSlots.Count;

    /// <summary>Marks the squad's destination.</summary>
    public RallyFlagScript? RallyFlag { get; internal set; }

    /// <summary>True if the player sent the squad home, false if it was killed.</summary>
    public bool dismissed { get; protected set; }

    public SquadShade Shade { get; private set; } = SquadShade.AsPainted;

    public bool isSelected { get; private set; }

    /// <summary>In real seconds since the start.</summary>
    public double lastTimeSelected { get; private set; }

    /// <summary>The last enemy that hurt a member; null if that was a while ago.</summary>
    [Living]
    public TargetableBehaviour? Attacker => notUnderFireCooldown.IsFull() ? null : attacker.Reference;

    /// <inheritdoc cref="SquadTeleport.IsRunning"/>
    public bool IsTeleporting => teleport.IsRunning;

    /// <summary>Whether it takes part in a swap, either as the old or as the new squad.</summary>
    public bool isSwapping { get; internal set; }

    internal SquadSelectScript? SelectScript { get; private set; }
    internal bool IsDestroyed { get; private set; } // in this life

    /// <summary>Makes the squad ready for orders and informs its player. Runs once per life, and can be called before the first frame.</summary>
    public virtual void Init()
    {
        if (init) return;
        init = true;
        if (player == null && world != null && targetable != null) player = world.GetPlayerController(targetable.playerName);
        Shade = SquadShade.For(this);
        this.ConfigureUnits();
        if (player != null) player.SquadDeployed(this);
        this.TakeRallyFlag();
        ResetTauntSound();
    }

    /// <summary>True if it stands exactly where it was sent, even in the middle of others.</summary>
    public virtual bool KeepsToPlace => false;

    public virtual float GetEffectiveRange() => attackRange.maxRange * (rangeMultiplier == null ? 1 : rangeMultiplier.rangeMultiplier);

    /// <summary>Fills the empty slots from the pool. Without a template, they stay empty. Stories can call this by name.</summary>
    public void SpawnUnits() => this.FillSlots();

    public virtual int CollectUnits(List<UnitScript> units)
    {
        var before = units.Count;
        foreach (var slot in squadSlots)
            if (slot.unitScript != null && slot.unitScript.Selectable) units.Add(slot.unitScript);
        return units.Count - before;
    }

    public void UnitReceivedDamage(TargetableBehaviour? attacker = null)
    {
        notUnderFireCooldown.Deplete();
        if (attacker != null) this.attacker.Reference = attacker;
    }

    /// <summary>The members change their owner too.</summary>
    public virtual void OnPlayerChanged(string player)
    {
        this.player = world == null ? null : world.GetPlayerController(player);
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.GetTargetable() is { } member) member.ChangePlayer(player);
    }

    public virtual void SetSelected(bool selected)
    {
        isSelected = selected;
        if (selected) lastTimeSelected = Time.RealTime;
    }

    /// <summary>Sends all members to their places around a point, in the formation that they have. Members that are still arriving follow later.</summary>
    public virtual void MoveFormation(Vector2 point, bool showFeedback, bool forStop = false)
    {
        rallyPoint = point;
        if (IsTeleporting) return;
        this.MoveMembers(point, forStop);
        if (showFeedback) this.ShowChangeRallyPointFeedback();
    }

    /// <inheritdoc cref="SquadTeleport.BringIn(float, float, bool)"/>
    public virtual void TeleportSquadIn(float teleportCooldown, float unitDelay, bool withEffect) => teleport.BringIn(teleportCooldown, unitDelay, withEffect);

    public void TeleportMemberIn(int slot) => teleport.BringIn(squadSlots[slot]);
    public void TeleportSquadOut() => teleport.BringHome();
    public void StopSquadForTeleport() => teleport.StopMembers();

    /// <summary>False until all members have arrived, and after the squad has been sent home.</summary>
    public virtual bool CanRecall() => !this.IsLeaving && !this.IsArriving && this.HasUnits() && squadSlots.TrueForAll(static slot =>
        slot.unit == null || slot.unit.Get<RecallActionScript>() is var recall && (recall == null || recall.CanRecall()));

    public virtual void Recall()
    {
        StopSquadForTeleport();
        TeleportSquadOut();
    }

    public virtual void ResetTauntSound()
    {
        if (voice == tauntSoundName) return;
        voice = tauntSoundName;
        tauntsDelegate = CreateTauntsDelegate();
    }

    public virtual void PlayMoveTauntSound() => tauntsDelegate.PlayMoveTaunt();

    public void DestroySquad()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        this.EndSwap();
        if (!dismissed) deathSound.Play(Transform);
        EventSquadDestroyed.Raise(this);
        PoolManager.ReturnToPoolOrDestroy(Object);
        this.ReturnRallyFlag();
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
        this.ReturnRallyFlag();
        this.ClearSlots();
        teleport.Reset();
        Turns.Reset();
        init = IsDestroyed = dismissed = isSelected = isSwapping = keepsFormation = disableCommandPoints = false;
        player = null;
        Order = new SquadOrder();
        attacker.Reference = null;
        notUnderFireCooldown.Reset();
        swapPerSquadCooldown.Deplete();
        EventSquadDestroyed.Clear();
        EventSquadSwapStarted.Clear();
        EventSquadSwapCompleted.Clear();
    }

    protected virtual void OnTeleportInAnimationCompleted(SceneObject unit)
    {
        teleport.Finish(unit);
        swapPerSquadCooldown.Deplete();
        this.GoTo(rallyPoint);
    }

    protected internal void EndBeams() => teleport.End();

    protected virtual TauntsDelegate CreateTauntsDelegate() => new TauntsDelegateImpl(Transform).ConfigureNormalSquad(swapSoundName, tauntSoundName);

    protected override void OnCreate()
    {
        Object.AddComponentIfNotExist<ChasePriorityTargetSquadScript>();
        targetable = Get<TargetableBehaviour>();
        SelectScript = Get<SquadSelectScript>();
        rangeMultiplier = Get<RangeMultiplier>();
        rallyPoint = Transform.Position.ToVector2();
        lastTimeSelected = Time.RealTime;
        deathSound = new AudioHandlerSoundGroup(deathSoundName);
    }

    protected override void OnEnable()
    {
        if (world == null) world = UniqueGameObjects.GetWorld();
        if (world != null && isLed) world.AddSquad(this);
    }

    protected override void OnStart() => Init();

    protected override void OnDisable()
    {
        if (world != null) world.RemoveSquad(this);
    }

    protected override void OnPhysicsStep()
    {
        this.FollowMembers();
        notUnderFireCooldown.Increase(Time.Delta);
        swapPerSquadCooldown.Increase(Time.Delta);
        Turns.Step();
        if (Order.Delay != null && this.IsMoving()) Order.LastMoved = Time.Now;
        if (RallyFlag == null) return;
        if (!this.IsMoving()) this.HideRallyFlag();
        else if (isSelected && Order.Target == null && !RallyFlag.IsShown && Vector2.Distance(Transform.Position.ToVector2(), rallyPoint) > separation)
            this.ShowRallyFlag(looping: true); // it has just set out, or goes on
    }
}
