using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Two eggs boil from the first second on. The earlier the player breaks one, the softer its larva. When one opens, the other hears it and
/// hatches soon after, so there are two places that need somebody. The third egg opens by itself when both larvae have nearly fallen, and
/// its larva is fully grown.
/// </summary>
public sealed class TriggerLogicMinigame14 : TriggerLogicMinigame
{
    [NameOf("clip")] private const string Rocking = "fellwright_great_egg_rock", Cracking = "fellwright_great_egg_crack", Hatching = "fellwright_great_egg_hatch";
    [NameOf("object")] private const string Home = "PatrolZoneHandle", HardClock = "They are hard", LastClock = "The last one bursts";
    [NameOf("text")] private const string OtherHears = "MINIGAME_14_OTHER_EGG", OtherIsSoft = "MINIGAME_14_OTHER_LARVA";
    [NameOf("text")] private const string TooLate = "MINIGAME_14_HARD_EGG", AllStrength = "MINIGAME_14_HARD_LARVA";
    [NameOf("text")] private const string LastOpensItself = "MINIGAME_14_LAST_EGG", LastIsHard = "MINIGAME_14_LAST_LARVA";
    [NameOf("text")] private const string UntilHard = "MINIGAME_14_CLOCK_HARD", UntilLast = "MINIGAME_14_CLOCK_LAST";
    [NameOf("wave")] private const string FirstHit = "DamageTriggerLarvaWake1", LastHit = "DamageTriggerLarvaWake3", LastBelowHalf = "Third larva below half";
    [NameOf("wave")] private const string LastCracks = "Last egg cracks";

    private const int Eggs = 0, Larvae = 1; // indexes of the goals
    private const int Boiling = 2; // the number of boiling eggs; the one behind them waits
    private const float Half = 0.5f;
    private const float HatchTime = 3, WakeDelay = 0.2f, NoticeTime = 6; // seconds

    public List<HealthBehaviour> eggList = [];

    public Template larvaTemplate = null!;

    /// <summary>The zone that each egg's larva guards once it is out.</summary>
    public List<PatrolZoneBehaviourBase> larvaZones = [];

    /// <summary>
    /// The health of a larva that hadn't boiled at all, and what each second adds to it. One that bursts its egg itself has all that larvae can
    /// have.
    /// </summary>
    public float softHealth = 9000, healthPerSecond = 90;

    /// <summary>How much of their shells is left in the beginning: heat makes them brittle.</summary>
    public float shell = 0.6f;

    /// <summary>The second egg opens at most so many seconds after the first.</summary>
    public float otherOpensAfter = 50;

    private readonly List<SceneObject> larvae = []; // created at the beginning, but inactive
    private readonly HashSet<string> sent = [];
    private readonly List<ObjectiveIndicatorScript?> marks = []; // one for each boiling egg
    private double beginning;
    private bool areHard;
    private int fallen;
    private Notification notice;

    /// <summary>True if an egg has burst because no one broke it in time.</summary>
    public bool AchievementLost { get; private set; }

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "HighCombat1");

    public void OnAutoDestroyEggs() => AchievementLost = true;

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        beginning = Time.Now;
        for (var i = 0; i < eggList.Count; i++)
        {
            var number = i;
            eggList[i].EventDeath.Add(_ => OnEggOpened(number));
            var larva = PoolManager.Spawn(larvaTemplate)!;
            larva.Transform.Place(eggList[i].Transform.Position);
            larva.Get<HealthBehaviour>()!.EventDeath.Add(OnLarvaFallen);
            larva.Get<HealthBehaviour>()!.EventDamageReceived.Add((health, _) => OnLarvaHit(number, health));
            larva.SetActive(false);
            larvae.Add(larva);
        }
        foreach (var egg in eggList.Take(Boiling))
        {
            egg.SetFactor(shell);
            marks.Add(MissionsManager.ShowObjectiveIndicator(egg.Transform.Position.ToVector2(), primaryMission.GetObjective(Eggs)));
        }
        ShowClock(HardClock, UntilHard);
        CountEggs();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_KILL_3_LARVAS, new AchievementLogicCompleteWithDeaths(eggList, this));
    }

    [TriggerEventHandler("They rock")]
    public void OnRocking(TriggerEvent time)
    {
        if (eggList.Take(Boiling).All(IsWhole)) PlayOnBoiling(Rocking); // otherwise, the other one has cracks already
    }

    [TriggerEventHandler(HardClock)]
    public void OnHard(TriggerEvent time)
    {
        if (AreBoilingOpen) return;
        HideClock();
        OnAutoDestroyEggs();
        areHard = true;
        BattleNotices.Tell(NotificationType.None, TooLate, AllStrength, NoticeTime, ref notice, place: eggList.Find(IsWhole)!.Object, isUrgent: true);
        for (var i = 0; i < Boiling; i++) Burst(eggList[i]);
    }

    [TriggerEventHandler(LastClock)]
    public void OnLastBursts(TriggerEvent time)
    {
        HideClock();
        Burst(eggList[^1]);
    }

    private bool AreBoilingOpen => !eggList.Take(Boiling).Any(IsWhole);

    private void OnEggOpened(int number)
    {
        if (UniqueGameObjects.GetWorld() == null) return; // the scene is ending
        var isHard = areHard || number >= Boiling;
        Work.Call(this, WakeDelay, () => Wake(number, isHard));
        if (number >= Boiling)
        {
            if (sent.Contains(LastCracks)) HideClock(); // before that, it is the clock of the others
            return;
        }
        if (marks[number] is { Exists: true } mark) mark.Hide();
        if (!areHard) CountEggs();
        if (AreBoilingOpen) LeaveEggs();
        else if (!areHard) HurryOther();
    }

    private void LeaveEggs()
    {
        if (!areHard) BattleNotices.Withdraw(notice); // it was about the second one
        HideClock();
        if (AchievementLost) primaryMission.SetCurrentObjective(Larvae);
        else primaryMission.MarkObjectiveDone(Eggs);
        CountLarvae();
    }

    private void HurryOther()
    {
        var other = eggList.Find(IsWhole)!;
        var clock = SceneObject.Find(HardClock)!.Get<TimeTrigger>()!.cooldown;
        clock.current = Math.Max(clock.current, clock.total - otherOpensAfter);
        Play(other, Cracking);
        BattleNotices.Tell(NotificationType.None, OtherHears, OtherIsSoft, NoticeTime, ref notice, place: other.Object, isUrgent: true);
    }

    /// <summary>Nobody has to fight the third larva and another one that is still strong.</summary>
    private void BeginLast()
    {
        if (!IsWhole(eggList[^1]) || !SendOnce(LastCracks)) return;
        Play(eggList[^1], Cracking);
        ShowClock(LastClock, UntilLast);
        ShowObjectiveIndicator(eggList[^1].Object.Name);
        BattleNotices.Tell(NotificationType.None, LastOpensItself, LastIsHard, NoticeTime, ref notice, place: eggList[^1].Object, isUrgent: true);
    }

    private void Wake(int number, bool isHard)
    {
        var larva = larvae[number];
        larva.SetActive(true);
        var life = larva.Get<HealthBehaviour>()!;
        if (!isHard) life.SetFactor(Math.Min(1, (softHealth + healthPerSecond * (float)(Time.Now - beginning)) / life.GetTotalHealth()));
        // One that burst its egg itself goes looking for the player, who hasn't come to it.
        larva.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(isHard && number < Boiling ? Home : larvaZones[number].Object.Name);
        NotificationsManager!.ShowNotification("fellwright_miniboss");
        if (number < Boiling) return;
        HideCurrentObjectiveIndicator(); // of the egg
        MissionsManager.ShowObjectiveIndicator(larva, primaryMission.GetObjective(Larvae));
    }

    private void OnLarvaHit(int number, HealthBehaviour larva)
    {
        if (number == 0 && SendOnce(FirstHit)) PlayHighCombatMusic();
        if (AreBoilingOpen && fallen == Boiling - 1 && larva.IsLessThan(Half)) BeginLast();
        if (number < Boiling) return;
        SendOnce(LastHit);
        if (larva.IsLessThan(Half)) SendOnce(LastBelowHalf);
    }

    private bool SendOnce(string wave)
    {
        if (!sent.Add(wave)) return false;
        Get<StageWaves>()!.Send(wave);
        return true;
    }

    private void OnLarvaFallen(HealthBehaviour larva)
    {
        if (UniqueGameObjects.GetWorld() == null) return;
        fallen++;
        CountLarvae();
        if (fallen == Boiling) BeginLast();
        if (fallen < larvae.Count) return;
        primaryMission.MarkObjectiveDone(Larvae);
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.Victory();
    }

    private void CountEggs() => primaryMission.UpdateObjectiveProgress(Eggs, eggList.Take(Boiling).Count(static egg => !IsWhole(egg)), Boiling, notify: false);

    private void CountLarvae() => primaryMission.UpdateObjectiveProgress(Larvae, fallen, larvae.Count, notify: false);

    private void PlayOnBoiling(string clip)
    {
        foreach (var egg in eggList.Take(Boiling).Where(IsWhole)) Play(egg, clip);
    }

    private void Burst(HealthBehaviour egg)
    {
        if (!IsWhole(egg)) return;
        Play(egg, Hatching);
        Work.Call(egg, HatchTime, egg.ForceKill);
    }

    private static bool IsWhole(HealthBehaviour egg) => egg != null && egg.IsAlive();

    private static void Play(HealthBehaviour egg, string clip) => egg.Object.GetInChildren<SpriteAnimator>()!.Play(SpriteCache.Instance.GetAnimation(clip));

    private static void ShowClock(string name, string caption)
    {
        var clock = SceneObject.Find(name)!.Get<TimeTrigger>()!;
        clock.Enabled = true;
        UniqueGameObjects.GetTimerView()?.StartTimer(clock.cooldown, caption);
    }

    private static void HideClock() => UniqueGameObjects.GetTimerView()?.StopTimer();
}
