using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Keeps a pet beside him. At first it is one that bites, and each use changes it into the other kind. If it dies, it is replaced after a
/// while. It leaves with him.
/// </summary>
public sealed partial class HeroSparasSwapMinionPowerBehaviour : AnimatedHeroPowerBehaviour, HeroEvents
{
    private const float minionSpawnRadius = 40;
    private const int SpawnPoints = 10;
    private const float SideOfView = 2.0354f; // radians, clockwise from straight up: beside him

    /// <summary>A <see cref="HeroSparasSpawnMinionEffectScript"/> that brings or removes a pet.</summary>
    public Template minionSpawnEffectTemplate = null!;

    // Squads with a single member.
    public Template acidRatSquadTemplate = null!;
    public Template notADogSquadTemplate = null!;

    [Carries(typeof(HeroSparasMinionSwapController))] public Template minionSpawnerControllerTemplate = null!;

    [NameOf("sound")] public string swapToDogTauntName = "";
    [NameOf("sound")] public string swapToRatTauntName = "";

    private readonly Accumulator spawnMinionCooldown = new() { total = 4 };
    [Setting("swapCooldown")] private readonly Accumulator swapMinionCooldown = new() { total = 4 };
    private readonly List<Vector2> pointListTemp = [];
    private readonly Action<HealthBehaviour> onMinionDeath;
    private readonly PoolableGameObjectReference change = new(); // the effect during which a pet appears or changes
    private PoolableStructReference<SquadBehaviour> minionSquad;
    private IAudiable swapToDogTaunt = null!, swapToRatTaunt = null!;
    private World? world;
    private SquadMemberBehaviour? squadMember;
    private Vector2 lastRallyPoint; // his own destination when the pet last followed him
    private SquadOrder? lastOrder, petOrder; // his own latest one, and the pet's at that time
    private bool minionOnCooldown = true, justSwapped, isAcidRat;
    [Setting("extraDamageToStunnedSpecialEnabled", false)] private bool extraDmgToStunnedSpecialEnabled;
    [Setting("extraDamageToStunnedMultiplier")] private float extraDmgToStunnedMultiplier;
    [Setting("minionSpawnTimeAfterDeath")] private float deathMinionSpawnCooldown;
    [Setting("minionSpawnTimeAfterDeploy")] private float deployMinionSpawnCooldown;

    public HeroSparasSwapMinionPowerBehaviour() => onMinionDeath = EventMinionDeath;

    /// <summary>His current pet.</summary>
    public SceneObject? Minion => minionSquad.Reference is { } squad && squad.HasUnits() ? squad.GetSquadUnit(0) : null;

    public override bool CanInvoke() => !minionOnCooldown && !justSwapped && Minion != null && base.CanInvoke();

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);
        SetMinionCooldown(deployMinionSpawnCooldown);
    }

    public void OnHeroDeploy() => SetMinionCooldown(deployMinionSpawnCooldown);

    public void OnHeroDeployCompleted() { }

    public void OnHeroRecall() => DeSpawnMinion();

    /// <summary>Called when he dies or is called home. A pet that is still on its way doesn't come.</summary>
    public override void EndPower()
    {
        base.EndPower();
        justSwapped = false;
        DeSpawnMinion();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        squadMember = Get<SquadMemberBehaviour>();
        swapToDogTaunt = new AudioHandlerSoundGroup(swapToDogTauntName);
        swapToRatTaunt = new AudioHandlerSoundGroup(swapToRatTauntName);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!CanAct) return;
        if (!minionOnCooldown && minionSquad.Reference == null) LoseMinion(); // the player has sent it home
        if (minionOnCooldown)
        {
            spawnMinionCooldown.Increase(Time.Delta);
            if (spawnMinionCooldown.IsFull()) SpawnMinion();
        }
        LeadMinion();
        if (!justSwapped) return;
        swapMinionCooldown.Increase(Time.Delta);
        justSwapped = !swapMinionCooldown.IsFull();
    }

    protected override void StartPower()
    {
        (isAcidRat ? swapToDogTaunt : swapToRatTaunt).Play(Transform);
        var minion = Minion;
        if (minion != null && minion.GetHealthComponent()!.IsAlive()) SwapMinion(minionSquad.Reference!);
    }

    /// <summary>
    /// The pet follows each of his orders. Afterward, it can be sent somewhere else, and stays there although he takes new places for the same order.
    /// </summary>
    private void LeadMinion()
    {
        var own = squadMember == null ? null : squadMember.squad;
        if (own == null || minionSquad.Reference is not { } pet) return;
        if (own.Order != lastOrder) (lastOrder, petOrder) = (own.Order, pet.Order); // also while it changes, because it can be sent somewhere else meanwhile
        if (own.rallyPoint == lastRallyPoint || Minion is not { ActiveInScene: true }) return;
        lastRallyPoint = own.rallyPoint;
        if (pet.Order == petOrder) pet.GoTo(FindSafePlaceBeside(lastRallyPoint)); // an enemy against whom it was sent is still its target
    }

    private Vector2 FindPlaceBeside(Vector2 place)
    {
        if (world != null) world.FindValidPositionInCircle(place, minionSpawnRadius, SpawnPoints, pointListTemp, out place, SideOfView);
        return place;
    }

    /// <summary>Not on a trap, unless that is where he stands.</summary>
    private Vector2 FindSafePlaceBeside(Vector2 place)
    {
        var first = FindPlaceBeside(place);
        if (world == null || !world.IsDangerous(first) || world.IsDangerous(place)) return first;
        foreach (var side in pointListTemp)
            if (world.IsValidPosition(place + side) && !world.IsDangerous(place + side)) return place + side;
        return place;
    }

    /// <summary>A new pet is always the one that bites.</summary>
    private void SpawnMinion()
    {
        minionOnCooldown = isAcidRat = false;
        var place = FindPlaceBeside(Transform.Position.ToVector2());
        if (!BringSquad(place, notADogSquadTemplate)) return;
        lastOrder = null; // it knows none yet
        if (squadMember is { squad: { Exists: true } own } && (own.IsMoving() || world != null && world.IsDangerous(place)))
            lastRallyPoint = new Vector2(float.NaN); // it comes along, or off the trap
        var effect = ShowEffect(place);
        if (effect != null) effect.Get<AnimationActivateObjectOnEnd>()!.AddObjectToActivate(Minion!);
        change.Reference = effect;
        PlaySound();
    }

    private void SwapMinion(SquadBehaviour old)
    {
        EndChange(); // it may only just be coming
        old.GetSquadUnit(0)!.GetHealthComponent()!.EventDeath.Remove(onMinionDeath);
        isAcidRat = !isAcidRat;
        if (!BringSquad(old.GetSquadUnit(0)!.Transform.Position.ToVector2(), isAcidRat ? acidRatSquadTemplate : notADogSquadTemplate)) return;
        HandOver(old, minionSquad.Reference!);
        var controller = PoolManager.Spawn(minionSpawnerControllerTemplate);
        if (controller != null) controller.Get<HeroSparasMinionSwapController>()!.StartSwap(old, minionSquad.Reference!, isAcidRat);
        change.Reference = controller;
        justSwapped = true;
        swapMinionCooldown.Deplete();
    }

    /// <summary>For the player it is still the same pet: selected, and in the same groups.</summary>
    private static void HandOver(SquadBehaviour old, SquadBehaviour successor)
    {
        if (UniqueGameObjects.GetGameBackgroundTouch() is { } selection && selection.IsSelectedObject(old.Object))
            successor.Get<SquadSelectScript>()!.Select();
        (successor.Order, successor.rallyPoint) = (old.Order, old.rallyPoint);
        old.EventSquadSwapCompleted.Raise(old, successor);
    }

    /// <summary>The pet's unit is switched off until the effect has announced it.</summary>
    private bool BringSquad(Vector2 place, Template template)
    {
        place = place.RoundCoordinates();
        var spawned = PoolManager.Spawn(template);
        if (spawned == null) return false;
        spawned.Transform.Place(place.ToVector3());
        spawned.Transform.Angle = 0;
        var squad = spawned.Get<SquadBehaviour>()!;
        squad.maxUnits = 1;
        squad.master = squadMember == null ? null : squadMember.squad;
        squad.SpawnUnits();
        squad.ForceRelocate(place);
        squad.Init();
        minionSquad.Reference = squad;

        var minion = squad.GetSquadUnit(0)!;
        minion.GetHealthComponent()!.EventDeath.Add(onMinionDeath);
        var attack = minion.Get<ISparasMionionAttack>()!;
        (attack.SpecialExtraDmgEnabled, attack.ExtraDmgMultiplier) = (extraDmgToStunnedSpecialEnabled, extraDmgToStunnedMultiplier);
        minion.SetActive(false);
        return true;
    }

    private SceneObject? ShowEffect(Vector2 place)
    {
        var effect = PoolManager.Spawn(minionSpawnEffectTemplate);
        if (effect == null) return null;
        effect.Transform.Place(place.ToVector3());
        effect.Get<HeroSparasSpawnMinionEffectScript>()!.StartEffect(isAcidRat
            ? HeroSparasSpawnMinionEffectScript.MinionEffectType.acidRat : HeroSparasSpawnMinionEffectScript.MinionEffectType.notaDog);
        return effect;
    }

    private void EventMinionDeath(HealthBehaviour minion)
    {
        minion.EventDeath.Remove(onMinionDeath);
        LoseMinion();
    }

    private void LoseMinion()
    {
        SetMinionCooldown(deathMinionSpawnCooldown);
        ForgetMinion();
    }

    private void DeSpawnMinion()
    {
        EndChange();
        var squad = minionSquad.Reference;
        if (squad == null) return;
        if (Minion is { Exists: true } minion)
        {
            minion.GetHealthComponent()!.EventDeath.Remove(onMinionDeath);
            ShowEffect(minion.Transform.Position.ToVector2());
        }
        squad.DismissSquad(playSound: false);
        ForgetMinion();
    }

    /// <summary>Removes the effect, because it would otherwise switch on a pet that is already back in its pool.</summary>
    private void EndChange()
    {
        if (change.Reference is { } coming) PoolManager.ReturnToPoolOrDestroy(coming);
        change.Reference = null;
    }

    private void ForgetMinion()
    {
        EndChange();
        minionSquad.Reference = null;
        minionOnCooldown = true;
        isAcidRat = false;
        GetPowerState().IsActive = false;
    }

    private void SetMinionCooldown(float seconds)
    {
        spawnMinionCooldown.total = seconds;
        spawnMinionCooldown.Deplete();
    }
}
