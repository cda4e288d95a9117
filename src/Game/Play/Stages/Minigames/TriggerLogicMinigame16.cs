using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Three switches that take longer than a shift. The last one stands still while machines turn one of the others back, and the mission is lost if
/// they succeed. No switch moves while the Overseer looks at it. In the end, the machines are switched off.
/// </summary>
public sealed class TriggerLogicMinigame16 : TriggerLogicMinigame
{
    [NameOf("text")] private const string OneIsEnough = "MINIGAME_16_ONE_IS_ENOUGH";
    [NameOf("text")] private const string TurnedBack = "MINIGAME_16_TURNED_BACK", ThrowAgain = "MINIGAME_16_THROW_AGAIN", StandsStill = "MINIGAME_16_STANDS_STILL",
        LittleIsLost = "MINIGAME_16_LITTLE_IS_LOST";
    [NameOf("text")] private const string Overseer = "MINIGAME_16_OVERSEER", OutOfSight = "MINIGAME_16_OUT_OF_SIGHT";

    private const float MostTurnedBack = 10; // seconds that machines can undo at a switch that isn't thrown yet
    private const float HintTime = 6, WarningTime = 4, LookAgain = 0.25f, DefeatDelay = 2.5f; // seconds

    [NameOf("object")] private const string Mecha = "MechaPosition", Guardians = "GuardianPosition", Rangers = "RangerPosition", Hero = "HeroPosition";

    private static readonly (SquadFamily Family, string Place)[] firstPlaces =
        [(SquadFamily.MECHA, Mecha), (SquadFamily.PSY, Guardians), (SquadFamily.ARMY, Rangers), (SquadFamily.HERO, Hero)];

    /// <summary>For stories that follow the health of an overseer. Each has an operation that finds him.</summary>
    public DamageTrigger? overseer1DamageTrigger, overseer2DamageTrigger;

    /// <summary>The machines can turn these back.</summary>
    public List<CapturableScript> sideSwitches = [];
    public CapturableScript lastSwitch = null!;

    /// <summary>Those of the Overseer to each switch.</summary>
    public List<OverseerVisit> visits = [];

    private readonly Dictionary<CapturableScript, float> mostDone = []; // seconds, at the side switches
    private Notification hint, warning, visit;
    private bool isLastOpen;

    public void MoveUnitsAtStart()
    {
        foreach (var (family, place) in firstPlaces)
            foreach (var squad in world!.GetSquads())
                if (squad.squadFamily == family) squad.ChangeSquadPosition(SceneObject.Find(place)!.Transform.Position.ToVector2(), showFeedback: false);
    }

    public void ConfigureOverseer1Trigger() => WatchOverseer(overseer1DamageTrigger);

    public void ConfigureOverseer2Trigger() => WatchOverseer(overseer2DamageTrigger);

    public void TeleportAll() => GenericLogic.TeleportEveryOne();

    public void ShowHint() => BattleNotices.Tell(NotificationType.None, OneIsEnough, "", HintTime, ref hint);

    public void AnnounceOverseer() => BattleNotices.Tell(NotificationType.None, Overseer, OutOfSight, WarningTime, ref visit, isUrgent: true);

    public void OpenLastSwitch() => isLastOpen = true;

    /// <summary>Whether there is a side switch at which nobody has done anything yet.</summary>
    public bool IsOtherSideForgotten() => sideSwitches.Exists(static side => side.currentPlayer != Players.PLAYER_0 && !side.PlayerHasCapture());

    /// <summary>From now on, nothing can be lost. The winners stay and hear what the eyes think of their work.</summary>
    public void CloseShift()
    {
        SecureVictory();
        GenericLogic.KillAllLeftoverEnemies();
    }

    protected override void Init()
    {
        base.Init();
        ShowAll();
    }

    /// <summary>The clock shows how much longer somebody has to stay there. It stands still while nobody does.</summary>
    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        lastSwitch.EventOnStartCapturing.Add(static console =>
        {
            if (console.capturePlayer == Players.PLAYER_0) UniqueGameObjects.GetTimerView()?.StartTimer(console.captureCooldown);
            else UniqueGameObjects.GetTimerView()?.StopTimer(); // it would count the machines' seconds
        });
        lastSwitch.EventOnCaptured.Add(static _ => UniqueGameObjects.GetTimerView()?.StopTimer());
        Work.Start(this, WatchSwitches());
    }

    private IEnumerator<Wait> WatchSwitches()
    {
        for (CapturableScript? last = null; !HasWon;)
        {
            if (isLastOpen && sideSwitches.Find(static side => side.currentPlayer == Players.PLAYER_1) is { Exists: true } lost)
            {
                GenericLogic.Defeat(lost.Transform.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
                yield break;
            }
            sideSwitches.ForEach(KeepMostOfIt);
            var threatened = sideSwitches.Find(static side => side.currentPlayer == Players.PLAYER_0 && side.IsHeldBy(Players.PLAYER_1));
            var undone = sideSwitches.Find(IsUndone); // asked first, because a switch that is no longer watched only knows who was there before
            sideSwitches.ForEach(side => side.SetCapturable(!IsWatched(side)));
            if (isLastOpen) lastSwitch.SetCapturable(threatened == null && !IsWatched(lastSwitch));
            sideSwitches.ForEach(side => Mark(side, isNeeded: !IsWatched(side)));
            Mark(lastSwitch, isNeeded: isLastOpen && threatened == null && !IsWatched(lastSwitch));
            if (threatened != null) threatened.Get<ConsoleMark>()!.Warn();
            else threatened = undone;
            if (threatened != null)
            {
                var cost = isLastOpen ? StandsStill : threatened == undone ? LittleIsLost : ThrowAgain;
                if (threatened != last)
                    BattleNotices.Tell(NotificationType.None, TurnedBack, cost, WarningTime, ref warning, place: threatened.Object, isUrgent: true);
            }
            else if (last != null) BattleNotices.Withdraw(warning);
            last = threatened;
            foreach (var squad in world!.GetSquads()) LeaveOneThere(squad);
            yield return Wait.Seconds(LookAgain);
        }
    }

    /// <summary>Whether machines are alone at a switch that we haven't thrown yet, and turn it back.</summary>
    internal static bool IsUndone(CapturableScript side) => side.currentPlayer != Players.PLAYER_0 && side.capturePlayer == Players.PLAYER_0 && side.IsUndone;

    private bool IsWatched(CapturableScript console) => visits.Exists(visit => visit.Watches(console.Transform.Position.ToVector2()));

    private void KeepMostOfIt(CapturableScript side)
    {
        var progress = side.captureCooldown;
        var isOurWork = side.currentPlayer != Players.PLAYER_0 && side.capturePlayer == Players.PLAYER_0;
        var most = mostDone[side] = isOurWork ? Math.Max(mostDone.GetValueOrDefault(side), progress.current) : 0;
        if (isOurWork) progress.current = Math.Max(progress.current, most - MostTurnedBack);
    }

    /// <summary>A flag means that nobody is there, so there is none over the heads of those who are.</summary>
    private static void Mark(CapturableScript console, bool isNeeded) => console.Get<ConsoleMark>()!.Enabled = isNeeded && !console.IsHeldBy(Players.PLAYER_0);

    /// <summary>One of those who fight hand to hand stays at the switch to which they were sent. The others go after whoever shoots at them.</summary>
    private void LeaveOneThere(SquadBehaviour squad)
    {
        var isPosted = IsAt(lastSwitch) || sideSwitches.Exists(IsAt);
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null || slot.unit.Get<ChaseTargetActionScriptMeleeUnits>() is not { } chase) continue;
            chase.chasesByItself = !isPosted;
            isPosted = false;
        }

        bool IsAt(CapturableScript console) => Utils.IsInRange(console.Transform.Position.ToVector2(), squad.rallyPoint, 0, console.range);
    }
}
