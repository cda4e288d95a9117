using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

// Where the player's squads are when the fight comes here. Some wait out of sight and walk in.
public sealed partial class RaadBossPositionScript
{
    private const string PilotSquad = "MechaPilot"; // the pilot of a destroyed mecha doesn't come along
    private const float FastHero = 2.8f, HeroDelay = 0.5f;

    private static readonly Vector2 holdingPoint = new(0, -1036), lastStep = new(0, 10);

    public RaadBossPositionConfiguration[] squadsConfiguration = [];

    private bool spawningHero, followsPortal;

    private static HeroSquadBehaviour? MainHeroSquad =>
        UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player && player != null ? player.GetMainHeroSquad() : null;

    private static SceneObject? MainHeroUnit => MainHeroSquad is { Exists: true } squad ? squad.GetHeroUnit() : null;

    /// <summary>Every squad gets its place here, at full strength. Missing squads are replaced.</summary>
    public void SetSquadsPositions()
    {
        if (GetRarozira() is { Exists: true } rarozira) rarozira.Get<RaadBossRaroziraScript>()!.SetVisible();
        foreach (var entry in squadsConfiguration) (entry.instance, entry.changeRallyPoint) = (null, true);
        foreach (var squad in SoldiersSquads()) Assign(squad);
        spawningHero = false;
        foreach (var entry in squadsConfiguration)
            if (entry.instance == null) Fill(entry);
        SetActive(temporaryVision, true);
        foreach (var entry in squadsConfiguration)
            if (entry.instance != null) Place(entry.instance, entry);
    }

    /// <summary>
    /// The player doesn't have to continue without soldiers: squads that this place expects by type are replaced and beamed in. Those who have
    /// changed their armor haven't fallen, and a pilot calls his next mecha himself.
    /// </summary>
    public void ReplaceFallenSquads()
    {
        var present = SoldiersSquads();
        var others = present.FindAll(squad => !Array.Exists(squadsConfiguration, entry => entry.instance == squad));
        foreach (var entry in squadsConfiguration)
        {
            if (entry.IsWithoutKind || entry.instance != null && present.Contains(entry.instance)) continue;
            entry.instance = others.Find(squad => entry.IsFor(squad) || entry.IsForMecha && squad.squadType == PilotSquad);
            if (entry.instance != null) others.Remove(entry.instance);
            else entry.instance = Send(entry.squadType, entry.endPosition, beamed: true);
        }
    }

    /// <summary>Squads that wait out of sight walk to their places, and so does the Rarozira.</summary>
    public void MoveRaroziraToStartPosition() => Work.Start(this, WalkIn());

    public void SetSquadHidden(SquadBehaviour squad) => squad.ForceRelocate(holdingPoint);

    public void ResetSquads(SquadBehaviour squad) => ForEachUnit(squad, static unit =>
    {
        if (unit.modifiers != null) unit.modifiers.RemoveAllModifiers();
        unit.CanAttack = true;
    });

    // Returns a copy, because some squads are removed while the caller goes through the list.
    private static List<SquadBehaviour> SoldiersSquads() => UniqueGameObjects.GetWorld()!.GetSquads().FindAll(
        static squad => squad.targetable != null && squad.targetable.playerName == Players.PLAYER_0);

    private static void ForEachUnit(SquadBehaviour squad, Action<TargetableBehaviour> action)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && slot.unit.GetTargetable() is { } unit) action(unit);
    }

    private void Assign(SquadBehaviour squad)
    {
        if (squad.squadType == PilotSquad)
        {
            squad.DismissSquad(playSound: false);
            return;
        }
        ResetSquads(squad);
        if (IsFallenHero(squad)) return;
        var entry = Array.Find(squadsConfiguration, entry => entry.instance == null && entry.IsFor(squad));
        if (entry == null) return;
        (entry.instance, entry.changeRallyPoint) = (squad, entry.isRarozira || portalNumber == 1);
    }

    private static bool IsFallenHero(SquadBehaviour squad) => squad is HeroSquadBehaviour hero && hero.GetHeroUnit() is { Exists: true } unit
        && unit.GetHealthComponent() is { } health && !health.IsAlive();

    private void Fill(RaadBossPositionConfiguration entry)
    {
        if (!entry.IsWithoutKind)
        {
            entry.instance = Send(entry.squadType, entry.startPosition, beamed: false);
        }
        else if (entry.isHero && MainHeroSquad != null)
        {
            spawningHero = true;
            Work.Start(this, BringHero(entry.endPosition.Transform.Position.ToVector2()));
        }
    }

    /// <summary>If the player doesn't have enough command points, the squad is free.</summary>
    private static SquadBehaviour? Send(SquadType type, SceneObject place, bool beamed)
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        var points = player.currentCommandPoints;
        var squad = GenericLogic.SpawnSquad(place.Transform.Position.ToVector2(), type, beamed);
        if (squad == null || player.currentCommandPoints >= 0) return squad;
        player.RestoreSlots(points - player.currentCommandPoints);
        squad.Get<CommandPointsScript>()?.commandPoints = 0; // it doesn't return any points when it falls
        return squad;
    }

    private void Place(SquadBehaviour squad, RaadBossPositionConfiguration entry)
    {
        CinematicHelperMethods.ForceRespawnUnits(squad.Object);
        ForEachUnit(squad, static unit =>
        {
            if (unit.health != null) unit.health.SetToMax();
        });
        if (entry.changeRallyPoint)
        {
            SetSquadHidden(squad);
            squad.StopSquad();
            return;
        }
        var place = entry.endPosition.Transform.Position.ToVector2();
        squad.ForceRelocate(place - lastStep);
        squad.ChangeSquadPosition(place, showFeedback: false); // otherwise some heroes go on to where they were sent at the place before
    }

    private IEnumerator<Wait> BringHero(Vector2 place)
    {
        var hero = MainHeroUnit;
        if (hero != null && hero.Get<DeathActionScript>() is { } death) yield return Wait.While(() => death.isActive); // or the end of its fade hides him here
        if (hero != null && hero.Get<RespawnActionScript>() is { } respawn && respawn.isActive)
        {
            respawn.FillRespawn();
            respawn.Run();
        }
        yield return Wait.Seconds(HeroDelay);
        if (hero != null) hero.Get<HealthBehaviour>()!.SetToMax(); // also if he was called home with his wounds
        UniqueGameObjects.GetMainHeroPortrait()?.DeployHero(place);
        spawningHero = false;
    }

    private IEnumerator<Wait> WalkIn()
    {
        yield return Wait.While(() => spawningHero);
        ReceiveRarozira();
        foreach (var entry in squadsConfiguration)
        {
            if (entry.instance == null || !entry.changeRallyPoint) continue;
            entry.changeRallyPoint = false; // only once
            entry.instance.ForceRelocate(GetEntryPoint(entry));
            foreach (var pet in SoldiersSquads())
                if (pet.master == entry.instance) pet.ForceRelocate(GetEntryPoint(entry)); // no way leads here from where it has come to him
            entry.instance.StopSquad();
            entry.instance.ChangeSquadPosition(entry.endPosition.Transform.Position.ToVector2(), showFeedback: false);
        }
    }

    /// <summary>She can be given orders and hurt again, and knows the portal at this place.</summary>
    private void ReceiveRarozira()
    {
        var (rarozira, squad) = (GetRarozira(), GetRaroziraSquad());
        if (rarozira == null || squad == null) return;
        var tower = rarozira.Get<RaadBossRaroziraScript>()!;
        tower.SetVisible();
        tower.SetUntouchable(false);
        squad.SetSelectable(true);
        squad.ConfigurePortal(portal.GetPositionData());
        if (followsPortal) return;
        followsPortal = true;
        portal.EventPortalOpened.Add(squad.ActivatePortal);
        portal.EventPortalClosed.Add(squad.DeactivatePortal);
    }

    /// <summary>Slow heroes start closer to their place.</summary>
    private static Vector2 GetEntryPoint(RaadBossPositionConfiguration entry)
    {
        var start = entry.startPosition.Transform.Position.ToVector2();
        if (!entry.isHero || entry.instance!.squadSlots is not [var slot, ..] || slot.unit == null
            || slot.unit.GetInChildren<MovementBehaviour>() is not { } movement) return start;
        var speed = movement.GetSpeed();
        return speed is > 0 and < FastHero ? Vector2.Lerp(start, entry.endPosition.Transform.Position.ToVector2(), 1 - speed / FastHero) : start;
    }
}
