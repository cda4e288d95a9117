using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Four survivors, of whom at least one must reach the ship and hold out there. The story has their path and what they meet on it.</summary>
public sealed class TriggerLogicMinigame6 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Destination = "ConvoyDestination";
    [NameOf("event")] private const string FinalWave = "TimeTriggerFinalWave";
    [NameOf("text")] private const string ShipWarmsUp = "MINIGAME_6_HOLD_OUT";

    private const float VictoryDelay = 2.5f; // seconds
    private const float NoticeTime = 6;

    public ConvoyScript convoy = null!;

    /// <summary>Events that can only happen on the way to the wreck.</summary>
    public List<TriggerEvent> eventsUntilCapture = [];

    private Notification notice;

    protected override void Init()
    {
        base.Init();
        convoy.convoySquad.SetSelectable(false);
        foreach (var health in convoy.Healths) CreateDefeatConditionAlert(health);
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

    private void SetInPlay(bool inPlay)
    {
        foreach (var health in convoy.Healths)
            if (health.IsAlive()) health.Get<TargetableBehaviour>()!.Enabled = inPlay;
    }
}
