using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The twentieth stage: the yard where the Raad park their vehicles. The story and its <see cref="DriversTimetable"/> say who comes, and
/// when the sun disappears. This class has the march at the end.
/// </summary>
public sealed class TriggerLogicStage20 : TriggerLogicCampaign
{
    [NameOf("event")] private const string Marching = "March";
    [NameOf("object")] private const string GreatPortal = "GreatPortal", BeforePortal = "Before the portal";
    [NameOf("text")] private const string SunGoes = "STAGE_20_SUN_GOES", SunReturns = "STAGE_20_SUN_RETURNS";

    private const float AnnouncedFor = 5; // seconds
    private const float InPortal = 50;
    private const float AtPortal = 260, BetweenSquads = 90;

    /// <summary>The film at the beginning of the stage. It is only shown once.</summary>
    public SceneObject? overview;

    // Where each squad starts marching, and where it goes.
    public SceneObject heroCinematicStartPosition = null!, heroCinematicEndPosition = null!;
    public SceneObject rangerSquadStartPosition = null!, rangerSquadEndPosition = null!;
    public SceneObject diplomatSquadStartPosition = null!, diplomatSquadEndPosition = null!;
    public SceneObject gunerSquadStartPosition = null!, gunerSquadEndPosition = null!;

    /// <summary>The speed of the hero and the rangers, in units a frame.</summary>
    public float cinematicUnitMovementSpeed = 1.6f;

    private Notification announced;
    private int cheering;

    /// <summary>Explains why it is dark.</summary>
    public void AnnounceEclipse() => BattleNotices.Tell(NotificationType.None, SunGoes, SunReturns, AnnouncedFor, ref announced);

    /// <summary>True if at least half of the player's squads are in front of the portal.</summary>
    public bool IsArmyThere()
    {
        var place = SceneObject.Find(BeforePortal)!.Transform.Position.ToVector2();
        var squads = world!.GetSquads().FindAll(static squad => squad.HasLivingUnits());
        return 2 * squads.Count(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < AtPortal) >= squads.Count;
    }

    /// <summary>No one can be lost anymore, so they cheer.</summary>
    [TriggerEventHandler(Marching)]
    public void OnMarch(TriggerEvent march)
    {
        SecureVictory();
        CinematicTruce.DestroyAllPlayerEnemiesUnits(Players.PLAYER_0); // those who are lost somewhere in the dark
        cheering = Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    /// <summary>
    /// Brings the hero to the head of the march, whatever has happened to him, and three fresh squads behind him. The player's own join them.
    /// </summary>
    public void MoveOrActivateHeroForEndCinematic()
    {
        if (player == null) return;
        Work.Cancel(cheering);
        CloseSmallPortals();
        if (player.GetMainHeroSquad() is { Exists: true } hero) BringHero(hero, PlaceOf(heroCinematicStartPosition));

        var points = player.currentCommandPoints;
        var own = new Queue<SquadBehaviour>(world!.GetSquads().Where(static squad => squad is not HeroSquadBehaviour && !squad.IsTeleporting
            && squad.squadSlots.Exists(static slot => slot.unit != null && slot.unit.Get<HealthBehaviour>()!.IsAlive())));
        March(SquadType.ARMY_GUNNER, gunerSquadStartPosition, gunerSquadEndPosition);
        March(SquadType.MASTER_DIPLOMAT, diplomatSquadStartPosition, diplomatSquadEndPosition);
        var rangers = March(SquadType.ARMY_RANGER, rangerSquadStartPosition, rangerSquadEndPosition);
        player.RestoreSlots(points - player.currentCommandPoints); // these squads don't use the player's command points
        for (var place = PlaceOf(heroCinematicStartPosition); own.TryDequeue(out var left);)
        {
            Halt(left, place - new Vector2(2 * BetweenSquads, 0));
            if (own.TryDequeue(out var right)) Halt(right, place + new Vector2(2 * BetweenSquads, 0));
            place.Y -= BetweenSquads;
        }
        if (rangers == null) return;
        foreach (var slot in rangers.squadSlots) SetPace(slot.unit);
    }

    /// <summary>Waits until the hero is on the field.</summary>
    public void MoveHero()
    {
        if (player != null && player.GetMainHeroSquad() is { Exists: true } hero) Work.Start(this, MoveHero(hero));
    }

    /// <summary>One after the other, they leave through the portal.</summary>
    public void EnterPortal() => Work.Start(this, WalkThrough());

    protected override void InitialCinematic()
    {
        if (overview == null || GameSceneScript.GetInstance().IsRestart) base.InitialCinematic();
        else
        {
            new StageCinematicStartDefault(this) { AnimateHud = false }.Play();
            overview.Get<CinematicAnimatorScript>()!.EventCinematicEnd.Add(_ => InCinematicMode = false);
            overview.SetActive(true);
        }
    }

    private IEnumerator<Wait> MoveHero(HeroSquadBehaviour hero)
    {
        yield return CinematicPatience.Until(() => !hero.IsArriving);
        SetPace(hero.GetHeroUnit());
        hero.ChangeSquadPosition(PlaceOf(heroCinematicEndPosition), showFeedback: false);
    }

    private IEnumerator<Wait> WalkThrough()
    {
        var portal = SceneObject.Find(GreatPortal)!.Get<EnemyRaadSpawnerStructure>()!;
        var threshold = portal.Transform.Position.ToVector2();
        CloseSmallPortals(); // the last elite may have fallen a moment ago
        while (true)
        {
            foreach (var soldier in world!.GetPlayerUnits(Players.PLAYER_0).ToList())
            {
                if (soldier.targetType != TargetType.Unit || Vector2.Distance(soldier.GetPosition(), threshold) > InPortal) continue;
                ParticleSystem.Instance.Spawn(portal.Object, soldier.GetTargetPoint3d(), Vector3.UnitX, portal.spawnParticleConfiguration!);
                soldier.Object.SetActive(false);
            }
            foreach (var squad in world.GetSquads())
                if (!squad.IsMoving() && squad is not HeroSquadBehaviour) squad.ChangeSquadPosition(PlaceOf(heroCinematicEndPosition), showFeedback: false);
            yield return Wait.Seconds(0.1f);
        }
    }

    /// <summary>Those that fallen elites leave behind would be in the way, and the soldiers would stop to shoot at them.</summary>
    private static void CloseSmallPortals()
    {
        var portals = new List<EnemyRaadSpawnerStructure>();
        SceneObject.FindAll(portals);
        foreach (var portal in portals)
            if (portal.Object.Name != GreatPortal) PoolManager.ReturnToPoolOrDestroy(portal.Object);
    }

    private void BringHero(HeroSquadBehaviour squad, Vector2 place)
    {
        var hero = squad.GetHeroUnit();
        if (hero == null || squad.IsArriving) return;
        var targetable = hero.Get<TargetableBehaviour>()!;
        if (hero.GetInChildren<HealthBehaviour>()!.IsAlive() && targetable.IsActiveAndEnabled)
        {
            hero.SetActive(true);
            hero.Transform.Place(place.ToVector3());
            squad.Transform.Place(place.ToVector3());
            squad.ChangeSquadPosition(place, showFeedback: false);
            SetPace(hero);
            return;
        }
        if (hero.Get<RespawnActionScript>() is { } respawn)
        {
            respawn.FillRespawn();
            respawn.Run();
        }
        UniqueGameObjects.GetMainHeroPortrait()?.DeployHero(place);
    }

    private static SquadBehaviour? March(SquadType type, SceneObject from, SceneObject to)
    {
        var squad = GenericLogic.SpawnSquad(PlaceOf(from), type, doTeleportAnim: false);
        if (squad != null) squad.ChangeSquadPosition(PlaceOf(to), showFeedback: false);
        return squad;
    }

    /// <summary>Stands there until the others are on their way, whatever its last order was.</summary>
    private static void Halt(SquadBehaviour squad, Vector2 place)
    {
        squad.ForceRelocate(place);
        squad.HaltSquad();
    }

    private void SetPace(SceneObject? unit)
    {
        if (unit != null && unit.Get<MovementBehaviour>() is { } movement) movement.speed = cinematicUnitMovementSpeed;
    }

    private static Vector2 PlaceOf(SceneObject place) => place.Transform.Position.ToVector2();
}
