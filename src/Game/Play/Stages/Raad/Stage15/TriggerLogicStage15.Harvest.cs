using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// Which harvesters are fetched when, and who attacks them. The packs depend on the player's order, not on the place.
public sealed partial class TriggerLogicStage15
{
    [NameOf("object")] private const string House = "HarvesterHouse", Village = "Village";
    [NameOf("wave")] private const string Thumb = "Thumb";
    [NameOf("text")] private const string OneFell = "STAGE_15_HARVESTER_FELL", LastMayFall = "STAGE_15_NO_OTHER_MAY_FALL";
    [NameOf("text")] private const string Thanks = "STAGE_15_THANKS", ThanksPlace = "STAGE_15_THANKS_PLACE";
    [NameOf("text")] private const string Shut = "STAGE_15_PORTAL_SHUT", OtherPortal = "STAGE_15_OTHER_PORTAL";

    // Seconds.
    private const float BeforePortal = 8, BetweenAttacks = 30, BeforeThumb = 12, NoticeShown = 4, DefeatDelay = 3, VictoryDelay = 3;

    private const float Beside = 330; // distance from a portal
    private const int ThumbPath = 5;

    public List<GuardedHarvest> harvests = [];

    /// <summary>The packs for the first group that is fetched, the second, and so on. The first pack is also used for all repeated attacks.</summary>
    [NameOf("pack")] public List<string> portalPacks = [];

    private readonly Dictionary<HarvestersScript, ObjectiveIndicatorScript?> marks = [];
    private readonly HashSet<Spawner> shut = []; // the portals that the player has closed before anybody came out
    private int goal, fetched;
    private Notification notice;

    private int All => harvests.Sum(static harvest => harvest.harvesters.harvesters.Count);

    private int MayFall => All - Read(maxHarvesterCount);

    private int Fallen => harvests.Sum(static harvest => harvest.harvesters.Fallen);

    private bool AreAllHome => harvests.TrueForAll(static harvest => harvest.harvesters.AreAllHome);

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        goal = primaryMission.GetObjectiveCount() - 1;
        primaryMission.EventObjectiveChanged.Add((_, _) => MarkWaiting());
        foreach (var harvest in harvests)
        {
            harvest.harvesters.EventSetOut.Add(_ => OnFetched(harvest));
            harvest.harvesters.EventFallen.Add((_, harvester) => OnFallen(harvester));
            harvest.harvesters.EventAllHome.Add(_ => OnHome(harvest));
            foreach (var harvester in harvest.harvesters.harvesters) CreateDefeatConditionAlert(harvester.Get<HealthBehaviour>()!);
        }
    }

    private void MarkWaiting()
    {
        if (primaryMission.GetCurrentObjectiveIndex() != goal) return;
        foreach (var harvesters in harvests.Select(static harvest => harvest.harvesters))
            if (!harvesters.HaveSetOut) marks[harvesters] = MissionsManager.ShowObjectiveIndicator(harvesters.Object, primaryMission.GetObjective(goal));
    }

    private void OnFetched(GuardedHarvest harvest)
    {
        CreateHud();
        if (marks.GetValueOrDefault(harvest.harvesters) is { Exists: true } mark) mark.TemporaryHide();
        Work.Start(this, MarkOnTheirWay(harvest.harvesters));
        Work.Start(this, Attack(harvest, PackFor(fetched), PackFor(fetched - 2)));
        if (++fetched < harvests.Count) return;
        MissionsManager.ShowObjectiveIndicator(SceneObject.Find(House)!, primaryMission.GetObjective(goal));
        Work.Call(this, BeforeThumb, SendThumb);
    }

    /// <summary>The flag walks with the last of them, whom attackers reach first.</summary>
    private IEnumerator<Wait> MarkOnTheirWay(HarvestersScript harvesters)
    {
        while (!harvesters.AreAllHome)
        {
            var last = harvesters.Outside[^1];
            MissionsManager.ShowObjectiveIndicator(last.Object, primaryMission.GetObjective(goal), MissionsManager.IndicatorType.Small);
            yield return Wait.Until(() => !harvesters.Outside.Contains(last));
        }
    }

    /// <summary>The largest attack meets the last harvesters in the palm.</summary>
    private void SendThumb()
    {
        Get<StageWaves>()!.Send(Thumb);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1RaadsSound", "HighCombat1Raads");
    }

    private string PackFor(int group) => portalPacks[Math.Clamp(group, 0, portalPacks.Count - 1)];

    /// <summary>
    /// The portal can be closed by a squad standing at it while it charges, and then stays closed. The attacks repeat as long as there are
    /// harvesters near it.
    /// </summary>
    private IEnumerator<Wait> Attack(GuardedHarvest harvest, string pack, string packOfThumb)
    {
        yield return Wait.Seconds(BeforePortal);
        Work.Start(this, TakeOtherPortal(harvest.portal, packOfThumb));
        do
        {
            if (shut.Contains(harvest.portal)) SendThroughThumb(pack);
            else SendPatrol(harvest.portal.Object.Name, new SendPackParameter { pack = pack, pathId = harvest.harvesters.path, patrolId = Village });
            pack = portalPacks[0];
            yield return Wait.Seconds(BetweenAttacks);
        }
        while (harvest.harvesters.IsSomebodyNear(harvest.portal.Transform, Beside));
    }

    /// <summary>If the portal is closed while it charges, the attackers come down the thumb instead, and meet the harvesters in the palm.</summary>
    private IEnumerator<Wait> TakeOtherPortal(Spawner spawner, string pack)
    {
        var portal = spawner.Get<EnemyRaadSpawnerStructure>()!;
        yield return Wait.Until(portal.IsSpawning);
        yield return Wait.Until(() => portal.SpawnedUnit || !portal.IsSpawning());
        if (portal.SpawnedUnit || GenericLogic.IsGameFinished) yield break;
        shut.Add(spawner);
        SendThroughThumb(pack);
        BattleNotices.Tell(NotificationType.None, Shut, OtherPortal, NoticeShown, ref notice);
    }

    private void SendThroughThumb(string pack) =>
        SendPatrol(raadSpawner2.Object.Name, new SendPackParameter { pack = pack, pathId = ThumbPath, patrolId = Village });

    private void OnHome(GuardedHarvest harvest)
    {
        if (harvest.harvesters.Fallen == 0 && harvest.thanks is { Exists: true } thanks)
        {
            thanks.SetActive(true);
            if (!AreAllHome) BattleNotices.Tell(NotificationType.None, Thanks, ThanksPlace, NoticeShown, ref notice);
        }
        if (!AreAllHome || !SecureVictory()) return;
        primaryMission.MarkObjectiveDone(goal);
        GenericLogic.KillAllLeftoverEnemies();
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
        GenericLogic.Victory(SceneObject.Find(House)!.Transform.Position.ToVector2(), VictoryDelay, DefeatScrollSpeed, stopMovingUnits: true);
    }

    private void OnFallen(HealthBehaviour harvester)
    {
        var others = MayFall - Fallen;
        if (others < 0) GenericLogic.Defeat(harvester.Transform.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
        else BattleNotices.Tell(NotificationType.None, others == 0 ? LastMayFall : OneFell, "", NoticeShown, ref notice);
    }
}
