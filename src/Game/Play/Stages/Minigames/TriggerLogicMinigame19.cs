using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Portals open around a Gyrodrome in rounds, like the numbers of a combination lock. In the last round, the Gyrodrome can be hit.
/// This round repeats until it is destroyed.
/// </summary>
public sealed class TriggerLogicMinigame19 : TriggerLogicMinigame
{
    [NameOf("object")] private const string CommandPoint = "CommandPoint";
    [NameOf("text")] private const string Unlocked = "TOOLTIP_GYRODROME", ShootAtPortal = "MINIGAME_19_SHOOT_AT_PORTAL";

    private const int ClosePortals = 0; // the goal's index

    // Seconds
    private const float BeforeFirst = 4, BetweenRounds = 6, ToFetchPoint = 12, MarkedBefore = 1.5f, LongestHunt = 45, LookAgain = 0.2f;

    public List<PortalRound> rounds = [];

    /// <summary>The areas where the player's squads can be.</summary>
    public List<PatrolZoneBehaviourBase> zones = [];

    /// <summary>It can't be hit before the last round.</summary>
    public EnemyRaadGyrodromeStructure gyrodrome = null!;
    public Template commandPointTemplate = null!;

    private int opened, closed;

    protected override void Init()
    {
        base.Init();
        gyrodrome.DisableSpawn();
        ShowAll();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        CountClosed();
        Work.Start(this, PlayRounds());
    }

    private IEnumerator<Wait> PlayRounds()
    {
        yield return Wait.Seconds(BeforeFirst);
        for (var i = 0; ; i = Math.Min(i + 1, rounds.Count - 1))
        {
            var (round, passed) = (rounds[i], 0f);
            foreach (var opening in round.openings)
            {
                if (opening.at > passed) yield return Wait.Seconds(opening.at - passed);
                passed = opening.at;
                opened++;
                Work.Start(this, Open(opening.portal, round.pack));
            }
            while (closed < opened) yield return Wait.Seconds(LookAgain);
            if (i == rounds.Count - 2) OpenGyrodrome();
            if (round.givesCommandPoint) new TeleportableObjectSpawner(commandPointTemplate, world!.EffectsController!).TeleportInLocation(CommandPoint);
            yield return Wait.Seconds(round.givesCommandPoint ? ToFetchPoint : BetweenRounds);
        }
    }

    /// <summary>
    /// The portal is marked shortly before it opens, until it is closed. It counts as soon as nobody who came out is left; the next ones don't wait
    /// forever for somebody who isn't found.
    /// </summary>
    private IEnumerator<Wait> Open(Spawner portal, string pack)
    {
        var mark = MissionsManager.ShowObjectiveIndicator(portal.Object, primaryMission.GetCurrentObjective());
        if (opened == 1) StageHint.Speak(this, portal.Object, ShootAtPortal);
        yield return Wait.Seconds(MarkedBefore);
        var attack = new SpawningEnemyGroup();
        SendPatrol(portal.Object.Name, new SendPackParameter { pack = pack, patrolId = FindZone() }, spawningEnemyGroup: attack);
        var targetable = portal.Get<TargetableBehaviour>()!;
        while (targetable.Enabled) yield return Wait.Seconds(LookAgain);
        if (mark != null) mark.Hide();
        for (var waited = 0f; attack.IsAlive() && waited < LongestHunt; waited += LookAgain) yield return Wait.Seconds(LookAgain);
        closed++;
        CountClosed();
    }

    /// <summary>The last round doesn't count: it has a goal of its own.</summary>
    private void CountClosed()
    {
        var all = rounds.SkipLast(1).Sum(static round => round.openings.Count);
        primaryMission.UpdateObjectiveProgress(ClosePortals, closed, all, notify: false);
    }

    /// <summary>Enemies from the portals go where the player's squads are.</summary>
    private string FindZone()
    {
        var squads = world!.GetSquads();
        return squads.Count == 0 ? zones[0].Object.Name : zones.MinBy(zone => Vector2.Distance(PlaceOf(zone), PlaceOf(squads[0])))!.Object.Name;
    }

    private static Vector2 PlaceOf(Component there) => there.Transform.Position.ToVector2();

    private void OpenGyrodrome()
    {
        gyrodrome.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_1);
        gyrodrome.EnableSpawn();
        gyrodrome.BuildAtOnce();
        gyrodrome.Get<HotkeyViewElementScript>()!.descriptionKey = Unlocked;
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1RaadsSound", "HighCombat1Raads");
        primaryMission.MarkObjectiveDone(ClosePortals);
        MissionsManager.ShowObjectiveIndicator(gyrodrome.Object, primaryMission.GetCurrentObjective());
    }
}
