using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Four survivors, of whom at least one must reach the ship and hold out there. The story has their path and what they meet on it.</summary>
public sealed class TriggerLogicMinigame6 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Destination = "ConvoyDestination";
    [NameOf("event")] private const string FinalWave = "TimeTriggerFinalWave";
    [NameOf("text")] private const string ShipWarmsUp = "MINIGAME_6_HOLD_OUT", OneFell = "MINIGAME_6_SURVIVOR_FELL";

    private const float VictoryDelay = 2.5f; // seconds
    private const float NoticeTime = 6, LossNoticeTime = 4;

    public ConvoyScript convoy = null!;

    /// <summary>Events that can only happen on the way to the wreck.</summary>
    public List<TriggerEvent> eventsUntilCapture = [];

    private Notification notice;

    protected override void Init()
    {
        base.Init();
        convoy.convoySquad.SetSelectable(false);
        foreach (var health in convoy.Healths)
        {
            CreateDefeatConditionAlert(health);
            health.EventDeath.Add(OnSurvivorFell);
        }
        SetInPlay(false);
        convoy.EventSoldiersArrived.Add(StartFinalWave);
        convoy.EventSoldiersDeath.Add(GenericLogic.Defeat);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_6_NO_LOSSES, new AchievementLogicCompleteWithoutDeaths([.. convoy.Healths]));
    }

    /// <summary>From now on, the survivors can see and be seen.</summary>
    public void ShowConvoyUnits() => SetInPlay(true);

    /// <summary>The survivors are free, and set out.</summary>
    public void SendConvoy()
    {
        ShowConvoyUnits();
        foreach (var earlier in eventsUntilCapture) earlier.DisableTrigger();
        convoy.SendConvoy();
        CountSurvivors();
    }

    [TriggerEventHandler("AreaTriggerConvoyEndZone")]
    public void OnShipReached(TriggerEvent reached) => convoy.SetSoldierArrived(reached.GetCurrentTrigger()!.GetActivatorObject());

    [TriggerEventHandler(FinalWave)]
    public void OnFinalWaveSurvived(TriggerEvent survived)
    {
        if (!SecureVictory()) return;
        UniqueGameObjects.GetTimerView()?.StopTimer();
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.TeleportEveryOne();
        GenericLogic.Victory(SceneObject.Find(Destination)!.Transform.Position.ToVector2(), VictoryDelay, DefeatScrollSpeed, stopMovingUnits: true);
    }

    private void StartFinalWave()
    {
        GenericLogic.ActivateTriggerByName(FinalWave);
        UniqueGameObjects.GetTimerView()?.StartTimer(SceneObject.Find(FinalWave)!.Get<TimeTrigger>()!.cooldown);
        BattleNotices.Tell(NotificationType.None, ShipWarmsUp, "", NoticeTime, ref notice);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat1");
    }

    private void OnSurvivorFell(HealthBehaviour survivor)
    {
        CountSurvivors();
        BattleNotices.Tell(NotificationType.SquadLost, OneFell, "", LossNoticeTime, ref notice);
    }

    /// <summary>Counts for the goal to bring them to the ship.</summary>
    private void CountSurvivors() => primaryMission.UpdateObjectiveProgress(primaryMission.GetObjectiveCount() - 1,
        convoy.Healths.Count(static health => health.IsAlive()), convoy.convoySoldiers.Count, notify: false);

    private void SetInPlay(bool inPlay)
    {
        foreach (var health in convoy.Healths)
            if (health.IsAlive()) health.Get<TargetableBehaviour>()!.Enabled = inPlay;
    }
}
