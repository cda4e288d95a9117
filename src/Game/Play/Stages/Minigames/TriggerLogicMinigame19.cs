using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Command;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Portals open around a Gyrodrome in rounds, like the numbers of a combination lock. In the last rounds, the Gyrodrome can be hit while
/// none of them is open.
/// </summary>
public sealed class TriggerLogicMinigame19 : TriggerLogicMinigame
{
    [NameOf("object")] private const string CommandPoint = "CommandPoint";
    [NameOf("text")] private const string Unlocked = "TOOLTIP_GYRODROME", ShootAtPortal = "MINIGAME_19_SHOOT_AT_PORTAL";
    [NameOf("text")] private const string RoomForSquad = "MINIGAME_19_ROOM_FOR_SQUAD", Shielded = "MINIGAME_19_SHIELDED";
    [NameOf("text")] private const string BuildTower = "MINIGAME_19_BUILD_TOWER";
    [NameOf("notification")] private const string EmptyVehicle = "raads_idle_vehicle";
    private const string Lock = "GyrodromeLock";

    private const int ClosePortals = 0; // the goal's index
    private const int LastRounds = 2;   // they take turns until the Gyrodrome is destroyed
    private const float StrikePart = 0.26f; // of its health

    // Seconds
    private const float BeforeFirst = 4, BetweenRounds = 4, ToFetchPoint = 8, MarkedBefore = 1.5f, LookAgain = 0.2f;
    private const float LongestFight = 25, LongestStrike = 10, Forever = 3600;

    public List<PortalRound> rounds = [];

    /// <summary>The areas where the player's squads can be.</summary>
    public List<PatrolZoneBehaviourBase> zones = [];

    /// <summary>It can't be hit before the last rounds.</summary>
    public EnemyRaadGyrodromeStructure gyrodrome = null!;
    public TowerHolderScript towerSite = null!;
    public Template commandPointTemplate = null!;

    /// <summary>The look of the Gyrodrome's shield while a portal is open.</summary>
    public Template shieldTemplate = null!;

    private readonly List<SpawningEnemyGroup> attacks = [];
    private int opened, closed, settled; // since the beginning. The last: closed, and nobody who came out is left

    protected override void Init()
    {
        base.Init();
        gyrodrome.DisableSpawn();
        ShowAll();
    }

    /// <summary>A tower doesn't replace the last squad.</summary>
    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(buildingsCount: false));

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        ShowProgress(settled);
        Work.Start(this, PlayRounds());
    }

    private IEnumerator<Wait> PlayRounds()
    {
        yield return Wait.Seconds(BeforeFirst);
        var lastPoint = rounds.FindLastIndex(static round => round.givesCommandPoint);
        for (var i = 0; i < rounds.Count - LastRounds; i++)
        {
            if (i == lastPoint + 1) SuggestTower();
            yield return Do(OpenPortals(rounds[i]));
            yield return Do(WaitUntilClosed());
            if (rounds[i].givesCommandPoint) GiveCommandPoint();
            yield return Do(WaitForFight());
            yield return Wait.Seconds(rounds[i].givesCommandPoint ? ToFetchPoint : BetweenRounds);
        }
        OpenGyrodrome();
        for (var i = 0; ; i++) yield return Do(PlayLastRound(rounds[^(LastRounds - i % LastRounds)]));
    }

    private Wait Do(IEnumerator<Wait> steps) => Wait.For(Work.Start(this, steps));

    private IEnumerator<Wait> WaitUntilClosed()
    {
        while (closed < opened) yield return Wait.Seconds(LookAgain);
    }

    /// <summary>The next portals wait until the worst is over, but not for the last enemy, whose shield can take long.</summary>
    private IEnumerator<Wait> WaitForFight()
    {
        for (var waited = 0f; CountIntruders() > 1 && waited < LongestFight; waited += LookAgain) yield return Wait.Seconds(LookAgain);
    }

    private int CountIntruders() => attacks.Sum(static attack => attack.EnemiesAlive.Count);

    private void GiveCommandPoint()
    {
        new TeleportableObjectSpawner(commandPointTemplate, world!.EffectsController!).TeleportInLocation(CommandPoint);
        StageHint.Speak(SceneObject.Find(CommandPoint)!, RoomForSquad);
    }

    /// <summary>With no more squads to come, energy would be left over.</summary>
    private void SuggestTower()
    {
        if (towerSite.IsActiveAndEnabled && player!.CanFortifyTowerHolder(TowerType.MINIGUN)) StageHint.Speak(towerSite.Object, BuildTower);
    }

    private IEnumerator<Wait> OpenPortals(PortalRound round)
    {
        var passed = 0f;
        foreach (var opening in round.openings)
        {
            if (opening.at > passed) yield return Wait.Seconds(opening.at - passed);
            passed = opening.at;
            opened++;
            Work.Start(this, Open(opening.portal, round.pack));
        }
    }

    /// <summary>The portals protect the Gyrodrome while they are open. When it has lost a part of its health, or after a while, they open again.</summary>
    private IEnumerator<Wait> PlayLastRound(PortalRound round)
    {
        var (modifiers, health) = (gyrodrome.Get<ModifiersBehaviour>()!, gyrodrome.Get<HealthBehaviour>()!);
        ModifierUtils.AddModifier<UnitShieldModifier>(modifiers, Lock, Shield);
        yield return Do(OpenPortals(round));
        yield return Do(WaitUntilClosed());
        modifiers.RemoveModifier(Lock);
        var enough = health.GetFactor() - StrikePart;
        for (var waited = 0f; waited < LongestStrike && health.GetFactor() > enough; waited += LookAgain) yield return Wait.Seconds(LookAgain);
        yield return Do(WaitForFight());
    }

    private void Shield(UnitShieldModifier shield) => shield.Configure(new UnitShieldModifierConfiguration
    {
        effectTemplate = shieldTemplate, invulnerableTime = Forever, shieldHitpoints = 1, shieldDuration = Forever,
    });

    /// <summary>The portal is marked shortly before it opens, until it is closed.</summary>
    private IEnumerator<Wait> Open(Spawner portal, string pack)
    {
        var mark = MissionsManager.ShowObjectiveIndicator(portal.Object, primaryMission.GetCurrentObjective());
        if (opened == 1) StageHint.Speak(portal.Object, ShootAtPortal);
        yield return Wait.Seconds(MarkedBefore);
        while (!portal.IsAlive()) yield return Wait.Seconds(LookAgain); // it was shot shut a moment ago, and is being repaired
        var attack = new SpawningEnemyGroup();
        attacks.Add(attack);
        SendPatrol(portal.Object.Name, new SendPackParameter { pack = pack, patrolId = FindZone() }, spawningEnemyGroup: attack);
        var targetable = portal.Get<TargetableBehaviour>()!;
        while (!targetable.Enabled && attack.IsAlive()) yield return Wait.Seconds(LookAgain); // it may have closed a moment ago
        while (targetable.Enabled) yield return Wait.Seconds(LookAgain);
        if (mark != null) mark.Hide();
        closed++;
        while (attack.IsAlive()) yield return Wait.Seconds(LookAgain);
        ShowProgress(++settled);
    }

    private void ShowProgress(int portals) => primaryMission.UpdateObjectiveProgress(ClosePortals, portals, CountPortals(), notify: false);

    /// <summary>The last rounds don't count: they have a goal of their own.</summary>
    private int CountPortals() => rounds.SkipLast(LastRounds).Sum(static round => round.openings.Count);

    /// <summary>Enemies from the portals go where the player's squads are.</summary>
    private string FindZone()
    {
        var squad = world!.GetSquads().Find(static squad => squad.HasLivingUnits());
        return squad == null ? zones[0].Object.Name : zones.MinBy(zone => Vector2.Distance(PlaceOf(zone), PlaceOf(squad)))!.Object.Name;
    }

    private static Vector2 PlaceOf(Component there) => there.Transform.Position.ToVector2();

    private void OpenGyrodrome()
    {
        gyrodrome.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_1);
        gyrodrome.EnableSpawn();
        gyrodrome.BuildAtOnce();
        gyrodrome.Get<HotkeyViewElementScript>()!.descriptionKey = Unlocked;
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1RaadsSound", "HighCombat1Raads");
        ShowProgress(CountPortals()); // the last enemy may still be there
        primaryMission.MarkObjectiveDone(ClosePortals);
        MissionsManager.ShowObjectiveIndicator(gyrodrome.Object, primaryMission.GetCurrentObjective());
        StageHint.Speak(gyrodrome.Object, Shielded);
        NotificationsManager?.ShowNotification(EmptyVehicle); // the first one comes out now
    }
}
