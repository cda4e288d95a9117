using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

// The things that the stage must not lose before it is won.
public partial class TriggerLogicCampaign
{
    protected const float DefeatScrollSpeed = 600;

    [NameOf("text")] private const string HomeAttacked = "NOTICE_HOME_ATTACKED_TITLE", HomeMustStand = "NOTICE_HOME_ATTACKED";

    // Seconds.
    private const float AttackNoticeTime = 6, AttackNoticeAgain = 45, AttackLasts = 8;

    private Notification attackNotice;
    private double lastHitAtHome = double.MinValue, nextAttackNotice;

    /// <summary>Losses no longer count once the stage is won, even while a film still shows the victory.</summary>
    public bool HasWon
    {
        get;
        protected set
        {
            field = value;
            SaveVictory();
        }
    }

    /// <summary>Also true once the last goal is reached. Only the end of the last film is still to come.</summary>
    public bool IsDecided => HasWon || MissionsManager.IsMainMissionCompleted();

    /// <summary>True until some time after the last hit.</summary>
    public bool IsHomeAttacked => Time.Now - lastHitAtHome < AttackLasts;

    /// <summary>The alarm sounds when one of these is hit.</summary>
    public ReadOnlySpan<HealthBehaviour> AlarmedHealths => defeatConditionDamageAlert == null ? default : defeatConditionDamageAlert.Healths;

    /// <summary>
    /// Secures the victory before the last film begins. Nothing counts as lost anymore, no events fire and no enemies come, unless the film
    /// itself makes spawners send some. False if the stage has already ended.
    /// </summary>
    public bool SecureVictory(bool closeSpawners = true)
    {
        if (HasWon || GenericLogic.IsGameFinished) return false;
        HasWon = true;
        CinematicHelperMethods.SetCinematicMode(true);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        GenericLogic.DisableAllTriggers();
        GenericLogic.DisableAllSpawners(closeSpawners);
        GenericLogic.DestroyAllObjectiveIndicators();
        return true;
    }

    /// <summary>Sounds the alarm whenever the structure is hit.</summary>
    /// <param name="below">Only if it then has less than this part of its health.</param>
    public void CreateDefeatConditionAlert(HealthBehaviour health, AlertObserver? observer = null, float below = 1)
    {
        if (defeatConditionDamageAlert == null)
            defeatConditionDamageAlert = new SceneObject("DefeatConditionDamageAlertController").Add<DamageAlertController>();
        defeatConditionDamageAlert.below = below;
        defeatConditionDamageAlert.Configure(health);
        if (Exists(observer)) defeatConditionDamageAlert.AddObserver(observer);
    }

    /// <summary>Watches the structure on a control point.</summary>
    public void CreateDefeatConditionAlert(CheckpointScript checkpoint)
    {
        var structure = checkpoint.GetStructure();
        if (structure != null && structure.Get<HealthBehaviour>() is { } health) CreateDefeatAlertForCheckpoint(health);
        else Log.Error($"Nothing stands on \"{checkpoint.Object.Name}\" that could be watched", this);
    }

    /// <summary>Also makes the sign blink that belongs to the structure or to its control point.</summary>
    public void CreateDefeatAlertForCheckpoint(HealthBehaviour health)
    {
        var point = health.Get<CheckpointStructureScript>() is { } refinery ? refinery.GetVozovaduSource() : null;
        var place = point == null ? health.Object : point.Object;
        CreateDefeatConditionAlert(health, place.GetInChildren<AlertObserver>(includeInactive: true));
    }

    /// <summary>The stage is lost when this object is destroyed. The camera moves there, and the stage ends after the delay.</summary>
    public void CreateDefeatConditionForObject(HealthBehaviour health, float delay) =>
        AddTriggerHandler(CreateDamageTrigger(health, DamageTrigger.DamageTriggerType.Destroyed), lost =>
        {
            if (HasWon) return;
            var place = lost.GetCurrentTrigger()!.GetActivatorObject()!;
            if (place.Get<CheckpointStructureScript>() is { } refinery && refinery.GetVozovaduSource() is { Exists: true } point
                && point.capturableScript != null) point.capturableScript.SetCapturable(false);
            GenericLogic.Defeat(place.Transform.Position.ToVector2(), delay, DefeatScrollSpeed);
        });

    protected override void TriggerLogicUpdate()
    {
        if (!HasWon) base.TriggerLogicUpdate();
    }

    private void WatchHome(CheckpointScript home)
    {
        var structure = home.GetStructure();
        if (structure == null && home.currentPlayer == Players.PLAYER_0) home.RaiseControlPointStructureBuiltEvent.Add(WatchHome); // it is still landing
        else if (structure == null) Log.Error($"Nothing stands on \"{home.Object.Name}\", so the stage can't be lost there", this);
        if (structure == null || structure.Get<HealthBehaviour>() is not { } health) return;
        home.RaiseControlPointStructureBuiltEvent.Remove(WatchHome);
        CreateDefeatAlertForCheckpoint(health);
        CreateDefeatConditionForObject(health, homeLostDelay);
        health.EventDamageReceived.Add(TellOfAttackOnHome);
    }

    /// <summary>The player may be fighting elsewhere. A click on the banner shows the base.</summary>
    private void TellOfAttackOnHome(HealthBehaviour home, DamageData damage)
    {
        lastHitAtHome = Time.Now;
        if (HasWon || Time.Now < nextAttackNotice || !BattleNotices.IsTime) return;
        nextAttackNotice = Time.Now + AttackNoticeAgain;
        BattleNotices.Tell(NotificationType.BaseLost, HomeAttacked, HomeMustStand, AttackNoticeTime, ref attackNotice, place: home.Object,
            isUrgent: true);
    }
}
