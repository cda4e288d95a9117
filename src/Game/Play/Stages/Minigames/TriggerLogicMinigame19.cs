using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Portals open around a Gyrodrome in rounds, like the numbers of a combination lock. In the last round, the Gyrodrome can be hit. This
/// round repeats until it is destroyed.
/// </summary>
public sealed class TriggerLogicMinigame19 : TriggerLogicMinigame
{
    [NameOf("object")] private const string CommandPoint = "CommandPoint";
    [NameOf("text")] private const string Unlocked = "TOOLTIP_GYRODROME";

    private const int ClosePortals = 0; // the goal's index

    private const float BeforeFirst = 4, BetweenRounds = 6, ToFetchPoint = 12, MarkedBefore = 1.5f, LookAgain = 0.2f; // seconds

    public List<PortalRound> rounds = [];

    /// <summary>The areas where the player's squads can be.</summary>
    public List<PatrolZoneBehaviourBase> zones = [];

    /// <summary>It can't be hit before the last round.</summary>
    public EnemyRaadGyrodromeStructure gyrodrome = null!;
    public Template commandPointTemplate = null!;

    private int closed;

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
            var (round, attack, passed) = (rounds[i], new SpawningEnemyGroup(), 0f);
            if (round == rounds[^1]) OpenGyrodrome();
            foreach (var opening in round.openings)
            {
                if (opening.at > passed) yield return Wait.Seconds(opening.at - passed);
                passed = opening.at;
                Work.Start(this, Open(opening.portal, round.pack, attack));
            }
            yield return Wait.Seconds(MarkedBefore + LookAgain);
            while (attack.IsAlive()) yield return Wait.Seconds(LookAgain);
            if (round.givesCommandPoint) new TeleportableObjectSpawner(commandPointTemplate, world!.EffectsController!).TeleportInLocation(CommandPoint);
            yield return Wait.Seconds(round.givesCommandPoint ? ToFetchPoint : BetweenRounds);
        }
    }

    /// <summary>The portal is marked shortly before it opens, until it is closed.</summary>
    private IEnumerator<Wait> Open(Spawner portal, string pack, SpawningEnemyGroup attack)
    {
        var mark = MissionsManager.ShowObjectiveIndicator(portal.Object, primaryMission.GetCurrentObjective());
        yield return Wait.Seconds(MarkedBefore);
        SendPatrol(portal.Object.Name, new SendPackParameter { pack = pack, patrolId = FindZone() }, spawningEnemyGroup: attack);
        var targetable = portal.Get<TargetableBehaviour>()!;
        while (targetable.Enabled) yield return Wait.Seconds(LookAgain);
        if (mark != null) mark.Hide();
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
        var targetable = gyrodrome.Get<TargetableBehaviour>()!;
        if (targetable.playerName == Players.PLAYER_1) return;
        targetable.ChangePlayer(Players.PLAYER_1);
        gyrodrome.EnableSpawn();
        gyrodrome.Get<HotkeyViewElementScript>()!.descriptionKey = Unlocked;
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1RaadsSound", "HighCombat1Raads");
        primaryMission.MarkObjectiveDone(ClosePortals);
        MissionsManager.ShowObjectiveIndicator(gyrodrome.Object, primaryMission.GetCurrentObjective());
    }
}
