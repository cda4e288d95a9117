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
/// Two eggs boil from the first second on. The earlier the player breaks one, the softer its larva. The third egg opens by itself, a while
/// after both larvae have been killed, and its larva has grown all the time.
/// </summary>
public sealed class TriggerLogicMinigame14 : TriggerLogicMinigame
{
    [NameOf("clip")] private const string Rocking = "fellwright_great_egg_rock", Cracking = "fellwright_great_egg_crack", Hatching = "fellwright_great_egg_hatch";
    [NameOf("object")] private const string Home = "PatrolZoneHandle", HardClock = "They are hard", LastClock = "The last one bursts";
    [NameOf("text")] private const string LastOpensItself = "MINIGAME_14_LAST_EGG", LastIsHard = "MINIGAME_14_LAST_LARVA";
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

    /// <summary>The health with which larvae come out early. They can still reach that of larvae that burst their eggs themselves.</summary>
    public float softHealth = 6000, mediumHealth = 12000;

    /// <summary>The health of the third larva, however early the others came out.</summary>
    public float lastHealth = 11000;

    private readonly List<SceneObject> larvae = []; // created at the beginning, but inactive
    private readonly HashSet<string> sent = [];
    private float larvaHealth; // the health of a larva that comes out now; 0 if it is hard
    private int fallen;
    private Notification notice;

    /// <summary>True if an egg has burst because no one broke it in time.</summary>
    public bool AchievementLost { get; private set; }

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "HighCombat1");

    public void OnAutoDestroyEggs() => AchievementLost = true;

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        larvaHealth = softHealth;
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
        ShowClock(HardClock);
        ShowNextEgg();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_KILL_3_LARVAS, new AchievementLogicCompleteWithDeaths(eggList, this));
    }

    [TriggerEventHandler("Soft no longer")]
    public void OnMedium(TriggerEvent time)
    {
        larvaHealth = mediumHealth;
        PlayOnBoiling(Rocking);
    }

    [TriggerEventHandler("Nearly hard")]
    public void OnNearlyHard(TriggerEvent time) => PlayOnBoiling(Cracking);

    [TriggerEventHandler(HardClock)]
    public void OnHard(TriggerEvent time)
    {
        if (AreBoilingOpen) return;
        HideClock();
        OnAutoDestroyEggs();
        larvaHealth = 0;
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
        var isHard = number < Boiling && larvaHealth == 0;
        var health = number < Boiling ? larvaHealth : lastHealth;
        Work.Call(this, WakeDelay, () => Wake(number, health, isHard));
        if (AreBoilingOpen && number < Boiling)
        {
            if (!AchievementLost) HideClock();
            if (AchievementLost) primaryMission.SetCurrentObjective(Larvae);
            else primaryMission.MarkObjectiveDone(Eggs);
        }
        ShowNextEgg(); // comes last, because the marker belongs to the goal that is current by then
    }

    private void Wake(int number, float health, bool isHard)
    {
        var larva = larvae[number];
        larva.SetActive(true);
        var life = larva.Get<HealthBehaviour>()!;
        if (health > 0) life.SetFactor(health / life.GetTotalHealth());
        // A hard larva goes looking for the player, who hasn't come to it.
        larva.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(isHard ? Home : larvaZones[number].Object.Name);
        NotificationsManager!.ShowNotification("fellwright_miniboss");
    }

    private void OnLarvaHit(int number, HealthBehaviour larva)
    {
        if (number == 0 && SendOnce(FirstHit)) PlayHighCombatMusic();
        if (number != eggList.Count - 1) return;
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
        if (fallen == larvae.Count)
        {
            primaryMission.MarkObjectiveDone(Larvae);
            GenericLogic.KillAllLeftoverEnemies();
            GenericLogic.Victory();
        }
        else if (fallen == Boiling && IsWhole(eggList[^1]))
        {
            Play(eggList[^1], Cracking);
            ShowClock(LastClock);
            SendOnce(LastCracks);
            BattleNotices.Tell(NotificationType.None, LastOpensItself, LastIsHard, NoticeTime, ref notice, place: eggList[^1].Object, isUrgent: true);
        }
    }

    private void ShowNextEgg()
    {
        HideCurrentObjectiveIndicator();
        if (eggList.Find(IsWhole) is { Exists: true } next) ShowObjectiveIndicator(next.Object.Name);
    }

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

    private static void ShowClock(string name)
    {
        var clock = SceneObject.Find(name)!.Get<TimeTrigger>()!;
        clock.Enabled = true;
        UniqueGameObjects.GetTimerView()?.StartTimer(clock.cooldown);
    }

    private static void HideClock()
    {
        UniqueGameObjects.GetTimerView()?.StopTimer();
    }
}
