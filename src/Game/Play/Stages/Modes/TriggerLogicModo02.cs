using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The bones of the eighteenth stage, there and back, with a hero who can't be recalled. If he dies, the stage is lost.</summary>
public sealed class TriggerLogicModo02 : TriggerLogicCampaign
{
    [NameOf("object")] internal const string Chest = "Chest", Tail = "Tail";
    [NameOf("object")] private const string OnHisHeels = "On his heels";
    [NameOf("text")] private const string CameOnFoot = "MODE_02_ON_FOOT", BreakLegs = "MODE_02_LEGS", DensShut = "MODE_02_DENS_SHUT";
    [NameOf("text")] private const string OldAlphaWoke = "MODE_02_OLD_ALPHA", IceFell = "MODE_02_ICE", Dazed = "MODE_02_DAZED", RoomForSquad = "STAGE_5_CHEST";
    [NameOf("text")] private const string OnlyHero = "MODE_02_ONLY_HERO";

    private const int SkullNext = 3; // the bones' state
    private const float DefeatDelay = 2; // seconds
    private const float BelowIce = 60;
    private const float FarFromChest = 400;
    private const float ShipHeight = 900, ShipSeconds = 3.5f;
    private const float AtShip = 100; // it is too large for the ring, and lands beside it

    /// <summary>The walls of ice that fall across the spine, and the thinner ones across the ways around them, which lead through the dens.</summary>
    public List<SceneObject> ice = [];

    /// <summary>Stands beside the ring. Switched off until it lands there.</summary>
    public SceneObject ship = null!;

    public Stage18BonesSpecialController bones = null!;
    public OldAlphaHunt hunt = null!;

    /// <summary>They notice the hero on his way home, and nobody else.</summary>
    public List<RegionTrigger> wayHome = [];

    private readonly List<ObjectiveIndicatorScript> flagsAtIce = [];
    private int[] blocksOfIce = []; // in each wall, before anybody breaks one
    private int markedHalf;
    private bool isAlphaKnown;

    /// <summary>True if the hero is back where he started and has what he came for.</summary>
    public bool IsBack() => primaryMission.GetObjective(0).IsDone && player!.GetMainHeroSquad() is { Exists: true } hero
        && SceneObject.Find(Tail) is { } tail
        && Vector2.Distance(hero.Transform.Position.ToVector2(), tail.Transform.Position.ToVector2()) < tail.Get<Region>()!.range;

    /// <summary>True if he is in the ring, or beside the ship.</summary>
    public bool IsAboard() => IsBack() || player!.GetMainHeroSquad() is { Exists: true } hero
        && Utils.IsInRange(ship.Transform.Position.ToVector2(), hero.Transform.Position.ToVector2(), AtShip);

    [TriggerEventHandler("On foot")]
    public void OnFoot(TriggerEvent time) => StageHint.Show(this, CameOnFoot);

    [TriggerEventHandler("Legs")]
    public void OnLegs(TriggerEvent time) => StageHint.Show(this, BreakLegs);

    [TriggerEventHandler("Ice falls")]
    public void OnIceFalls(TriggerEvent fall)
    {
        foreach (var wall in ice) DropIce(wall);
        StageHint.Show(this, OldAlphaWoke);
        StageHint.Show(this, IceFell);
    }

    /// <summary>True if soldiers who reach the chest now would wait there for nothing.</summary>
    public bool IsHeroMissing() => !primaryMission.GetObjective(0).IsDone && player!.GetMainHeroSquad() is { Exists: true } hero
        && !Utils.IsInRange(SceneObject.Find(Chest)!.Transform.Position.ToVector2(), hero.Transform.Position.ToVector2(), FarFromChest);

    public void AskForHero() => StageHint.Show(this, OnlyHero);

    /// <summary>What he came for.</summary>
    public void OpenChest()
    {
        player!.AddCommandPoints();
        StageHint.Show(this, RoomForSquad);
    }

    /// <summary>
    /// Flags at both walls that are in the way now: 0 for the first half of the way home, 1 for the second. They leave as soon as one of the walls
    /// has a gap.
    /// </summary>
    public void MarkIce(int half)
    {
        HideFlagsAtIce();
        markedHalf = half;
        var goal = primaryMission.GetObjective(1);
        List<HealthBehaviour> blocks = [];
        foreach (var wall in (int[])[half, half + 2])
        {
            blocks.Clear();
            ice[wall].GetAllInChildren(blocks);
            if (blocks.Count == 0 || blocks.Count < blocksOfIce[wall]) // somebody has been faster
            {
                HideFlagsAtIce();
                return;
            }
            foreach (var block in blocks)
                block.EventDeath.Add(_ =>
                {
                    if (markedHalf == half) HideFlagsAtIce();
                });
            var flag = MissionsManager.ShowObjectiveIndicator(blocks[blocks.Count / 2].Object, goal, MissionsManager.IndicatorType.Small);
            if (flag != null) flagsAtIce.Add(flag);
        }
    }

    /// <summary>It stands beside the ring when the clock runs out.</summary>
    public void LandShip()
    {
        var place = ship.Transform.Position;
        ship.Transform.Place(place + new Vector3(0, ShipHeight, 0));
        ship.SetActive(true);
        Tween.Move(ship, place, ShipSeconds);
    }

    protected override void Init()
    {
        base.Init();
        UniqueGameObjects.GetMainHeroPortrait()?.DisableRecallPermanently();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        blocksOfIce = [.. ice.Select(static wall => wall.Transform.ChildCount)];
        bones.EventStateChanged.Add(OnBoneFallen);
        CountDens();
        hunt.EventBeaten.Add(OnAlphaBeaten);
        if (player!.GetMainHeroSquad() is { Exists: true } hero && hero.GetHeroUnit() is { Exists: true } unit)
        {
            CreateDefeatConditionForObject(unit.GetInChildren<HealthBehaviour>()!, DefeatDelay);
            var heels = SceneObject.Find(OnHisHeels)!.Transform;
            heels.Place(unit.Transform.Position);
            heels.SetParent(unit.Transform); // whoever hunts him finds him everywhere
            var body = unit.Get<TargetableBehaviour>()!;
            SceneObject.Find(Chest)!.Get<CapturableScript>()!.fixedTargets.Add(body); // soldiers can't make the trip for him
            foreach (var place in wayHome) place.fixedTargets.Add(body);
        }
    }

    /// <summary>The goal shows what a broken leg is good for.</summary>
    private void OnBoneFallen(int state)
    {
        CountDens();
        if (state > 1 && !primaryMission.GetObjective(0).IsDone) StageHint.Show(this, DensShut);
        if (state != SkullNext) return;
        bones.targetableBoneState3.CanBeTarget = false; // it only falls when the chest is taken
        bones.targetableBoneState3.health!.SetInvulnerable(true);
    }

    private void CountDens()
    {
        List<SceneObject> dens = [.. bones.spawners1, .. bones.spawners2];
        primaryMission.GetObjective(0).UpdateProgress(dens.Count(static den => !den.ActiveSelf), dens.Count);
    }

    private void HideFlagsAtIce()
    {
        foreach (var flag in flagsAtIce)
            if (flag != null && flag.IsFor(primaryMission.GetObjective(1))) flag.Hide();
        flagsAtIce.Clear();
    }

    private void OnAlphaBeaten()
    {
        if (!isAlphaKnown) StageHint.Show(this, Dazed);
        isAlphaKnown = true;
    }

    /// <summary>It buries enemies, but leaves a gap where soldiers are.</summary>
    private static void DropIce(SceneObject wall)
    {
        List<BorealisIceBlockController> blocks = [];
        wall.GetAllInChildren(blocks, includeInactive: true);
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0);
        foreach (var block in blocks)
        {
            var place = block.Transform.Position.ToVector2();
            var isFree = !soldiers.Exists(unit => Utils.IsInRange(place, unit.GetPosition(), BelowIce));
            block.Object.SetActive(isFree);
            if (isFree) GenericLogic.KillNearbyUnits(Players.PLAYER_1, place, BelowIce);
        }
        wall.SetActive(true);
    }
}
