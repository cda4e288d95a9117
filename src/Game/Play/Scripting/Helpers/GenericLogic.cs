using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>
/// What all stage scripts can do to a battle. This class ends the battle; <c>KillingLogic</c>, <c>SquadLogic</c> and the other classes of this
/// folder extend it. Only the first outcome counts, and later requests are ignored. Delays and camera movements use real time.
/// </summary>
public static class GenericLogic
{
    private const float VictoryDelay = 3, DefeatDelay = 2.5f, ShortestScroll = 0.75f, HudFadeTime = 0.5f;

    private static Action? awaited; // the outcome that is still to be paid, while the camera moves to its place

    static GenericLogic()
    {
        Scenes.Unloading.Add(static _ =>
        {
            (IsGameFinished, awaited) = (false, null);
            GameManager.SaveEarned(null); // whoever leaves before the payment doesn't get it
        });
        GameLoop.OnReset(static () => (IsGameFinished, awaited, InsteadOfOutcome) = (false, null, null));
    }

    /// <summary>The battle of the running scene is over. Some scenes have no director, so this is reset when the scene ends.</summary>
    public static bool IsGameFinished { get; private set; }

    /// <summary>Called instead of any outcome, for trials that examine the field afterward. The field then stays as it is.</summary>
    public static Action? InsteadOfOutcome { get; set; }

    internal static ArmyPlayerController? MainPlayer => UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;

    public static void Victory() => Victory(VictoryDelay, stopMovingUnits: true);

    public static void Victory(float delay, bool stopMovingUnits)
    {
        if (CanFinish()) VictoryInternal(delay, stopMovingUnits);
    }

    /// <summary>The camera first moves there, at this speed in units a second.</summary>
    public static void Victory(Vector2 cameraDestinationPosition, float delay, float scrollSpeed, bool stopMovingUnits) =>
        FinishAt(cameraDestinationPosition, scrollSpeed, () => VictoryInternal(delay, stopMovingUnits));

    public static void Defeat() => Defeat(DefeatDelay);

    public static void Defeat(float delay)
    {
        if (CanFinish()) DefeatInternal(delay);
    }

    /// <inheritdoc cref="Victory(Vector2, float, float, bool)"/>
    public static void Defeat(Vector2 cameraDestinationPosition, float delay, float scrollSpeed) =>
        FinishAt(cameraDestinationPosition, scrollSpeed, () => DefeatInternal(delay), isLost: true);

    /// <summary>Pays for a decided battle at once, unless that has already happened. Some players close the game before the last film is over.</summary>
    public static void PayNow()
    {
        if (TriggerLogic.Current is TriggerLogicCampaign { IsDecided: true }) Victory(delay: 0, stopMovingUnits: false);
        PayAwaited();
    }

    /// <summary>During the movement, the player can't scroll the camera.</summary>
    public static void MoveCameraToPosition(Vector2 cameraDestinationPosition, Action? callback, float scrollSpeed)
    {
        var scroll = UniqueGameObjects.GetScrollManager();
        if (scroll == null)
        {
            callback?.Invoke();
            return;
        }
        var duration = GetScrollTime(cameraDestinationPosition, scrollSpeed);
        scroll.CenterOn(cameraDestinationPosition, duration, block: true);
        if (callback != null) Work.Call(scroll, duration, callback, unscaled: true);
    }

    /// <summary>How many seconds the view takes to get there, at this speed in units a second.</summary>
    public static float GetScrollTime(Vector2 place, float scrollSpeed) => UniqueGameObjects.GetWorldCamera() is { } camera
        ? Math.Max(ShortestScroll, Vector2.Distance(camera.Transform.Position.ToVector2(), place) / scrollSpeed) : 0;

    public static void StopAllMovingUnits()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        foreach (var squad in world.GetSquads()) squad.EndOrder();
    }

    private static bool CanFinish()
    {
        if (IsGameFinished) return false;
        if (InsteadOfOutcome == null) return true;
        IsGameFinished = true;
        InsteadOfOutcome();
        return false;
    }

    private static void FinishAt(Vector2 place, float scrollSpeed, Action finish, bool isLost = false)
    {
        if (!CanFinish()) return;
        IsGameFinished = true;
        if (isLost) FailMission();
        CinematicHelperMethods.MakeAllCheckpointsUncapturable();
        CinematicHelperMethods.BlockInput();
        awaited = finish;
        MoveCameraToPosition(place, PayAwaited, scrollSpeed);
    }

    private static void PayAwaited()
    {
        if (awaited is not { } finish) return;
        awaited = null;
        CinematicHelperMethods.UnblockInput();
        finish();
    }

    private static void VictoryInternal(float delay, bool stopMovingUnits)
    {
        Freeze();
        CinematicHelperMethods.HideHud(HudFadeTime);
        if (stopMovingUnits) StopAllMovingUnits();
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return;
        director.MissionsManager.CheckAutocompleteOnVictory();
        director.MissionsManager.GetMainMission().Complete();
        GameSceneScript.GetInstance().ShowComicOnContinue(director.victoryComic, director.showCreditsAfterComic, director.afterCreditsComic);
        ShowOutcome(director, delay);
        director.OnVictory();
    }

    private static void DefeatInternal(float delay)
    {
        Freeze();
        CinematicHelperMethods.BlockInput(); // permanently: from now on, only the outcome screen reacts to the player
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        GameSceneScript.GetInstance().ShowComicOnContinue(comic: null, showCredits: false, afterCredits: null);
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return;
        FailMission();
        ShowOutcome(director, delay);
    }

    /// <summary>
    /// A defeat stays a defeat, even after the last goal. Goals that are reached while the view still moves don't count either, and nothing in the
    /// stage happens on its own anymore.
    /// </summary>
    private static void FailMission()
    {
        GenericLogic.DisableAllTriggers();
        var lists = new List<TriggerActionsExecutor>();
        SceneObject.FindAll(lists);
        foreach (var list in lists) list.Enabled = false; // directors and bosses raise some events themselves
        if (TriggerLogic.Current is TriggerLogicCampaign director) director.MissionsManager.GetMainMission().MarkMisionFailed();
    }

    private static void Freeze()
    {
        IsGameFinished = true;
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_1);
        CinematicHelperMethods.UnselectAllObjects();
    }

    private static void ShowOutcome(TriggerLogicCampaign director, float delay)
    {
        var status = director.Pay();
        TellOfOutcome(director, status);
        Work.Call(director, delay, () =>
        {
            director.InCinematicMode = false;
            GameSceneScript.GetInstance().ShowMissionOutcome(status);
        }, unscaled: true);
    }

    private static void TellOfOutcome(TriggerLogicCampaign director, MissionStatus status)
    {
        var (difficulty, stage, time, hero) = ($"{GameQuality.GameDifficulty}", director.stageId, director.PlayedTime, director.GetSelectedHeroInStage());
        if (status.Successful) AnalyticsHelper.Victory(difficulty, stage, time, hero);
        else AnalyticsHelper.Defeat(difficulty, stage, time, hero);
        AnalyticsHelper.StageCreditsBalance(status, difficulty, stage, time, hero);
    }
}
