using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The button decides the stage. If the player presses it, the pass is blown up. If the swarm takes it, the button is blown up.
public sealed partial class TriggerLogicStage5
{
    [NameOf("wave")] private const string Quarter = "Button taken by a quarter", Nearly = "Button nearly taken", Left = "Nobody is left";

    [NameOf("event")] private const string ForTheButton = "Time for the button";

    private const float QuarterTaken = 0.25f, NearlyTaken = 0.75f; // progress from 0 to 1, whoever is capturing it

    // Seconds.
    private const float FilmTime = 20, LostFilmTime = 10, CameraTime = 2, Zoom = 1.2f;
    private const float SwarmTime = 3, LostDelay = 4, DefeatDelay = 3, SparksDelay = 3, PassDelay = 0.3f, PassTime = 3, EnemiesDelay = 2.3f, BombsDelay = 3.3f;
    private const float AlarmTime = 3, BannerTime = 6;
    private const float BetweenVolleys = 0.5f, RubbleDelay = 0.9f, VictoryDelay = 7;
    private const int Volleys = 3;

    private static readonly float[] sparksHeard = [0, 0.6f, 0.9f, 1.3f, 2];

    public ArmyFinalSwitch button = null!;

    /// <summary>The cables from the button to the bombs.</summary>
    public CableSparks cables = null!;

    /// <summary>The bombs, in the order in which they explode.</summary>
    public List<SceneObject> bombs = [];

    /// <summary>The best point of view for the explosion.</summary>
    public SceneObject passView = null!;

    /// <summary>The rubble that is in the pass afterward.</summary>
    public List<SceneObject> rubble = [];

    private CapturableScript capturableSwitchFinal = null!;
    private PoolableStructReference<ObjectiveIndicatorScript> buttonMark;
    private bool alreadySent1, alreadySent2;
    private readonly Accumulator alarm = new() { total = AlarmTime };
    private Notification alarmNotice;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        alarm.Increase(Time.Delta);
        if (capturableSwitchFinal.IsHeldBy(Players.PLAYER_1) && alarm.IsFull()) SoundAlarm();
        var taken = capturableSwitchFinal.GetCurrentCapture();
        if (!alreadySent1 && taken > NearlyTaken)
        {
            alreadySent1 = alreadySent2 = true;
            Get<StageWaves>()!.Send(Nearly);
        }
        else if (!alreadySent2 && taken > QuarterTaken)
        {
            alreadySent2 = true;
            Get<StageWaves>()!.Send(Quarter);
        }
    }

    private void PrepareButton()
    {
        capturableSwitchFinal = button.Get<CapturableScript>()!;
        capturableSwitchFinal.EventOnStartCapturing.Add(OnButtonTouched);
        capturableSwitchFinal.EventOnStopCapturing.Add(_ =>
        {
            Warn(false);
            BattleNotices.Withdraw(alarmNotice);
        });
        capturableSwitchFinal.EventOnCaptured.Add(OnArmySwitchFinalCaptured);
        foreach (var rock in rubble) rock.SetActive(false);
    }

    private void ArmButton()
    {
        button.InitSwitch();
        buttonMark.Reference = Mark(button.Object, objectiveDetonateBomb, MissionsManager.IndicatorType.Small);
        GenericLogic.ActivateTriggerByName(ForTheButton);
    }

    /// <summary>The player can be anywhere when the swarm touches the button.</summary>
    private void OnButtonTouched(CapturableScript capturable)
    {
        if (capturable.GetCapturePlayer() != Players.PLAYER_1) return;
        Warn(true);
        BattleNotices.Tell(NotificationType.BaseLost, "STAGE_5_ALARM_TITLE", "STAGE_5_ALARM", BannerTime, ref alarmNotice, place: button.Object,
            isUrgent: true);
    }

    private void Warn(bool on)
    {
        if (button.smallWarning != null) button.smallWarning.SetActive(on);
    }

    private void SoundAlarm()
    {
        alarm.Deplete();
        UniqueGameObjects.GetHudAlertView()?.PlayAlertAnimation();
    }

    private static string GetText([NameOf("text")] string key) => Localization.GetLocalizedString(key);

    /// <summary>The player has no units left. The swarm comes down the pass and soon captures the button.</summary>
    private void LeaveButton()
    {
        if (!capturableSwitchFinal.Enabled) button.InitSwitch();
        if (capturableSwitchFinal.GetCapturePlayer() == Players.PLAYER_0) capturableSwitchFinal.captureCooldown.Deplete(); // the dead can't capture it
        capturableSwitchFinal.maxCaptureCooldown = SwarmTime; // applies when the button is activated
        capturableSwitchFinal.SetCaptureCooldown(SwarmTime);
        Get<StageWaves>()!.Send(Left);
        Block(CinematicPatience.Longest); // a hero in orbit could land at the button
        Film(CinematicPatience.Longest);
        Work.Call(this, CinematicPatience.Longest, () =>
        {
            if (capturableSwitchFinal.IsCapturable()) capturableSwitchFinal.Capture(Players.PLAYER_1); // too many insects were elsewhere
        });
    }

    private void OnArmySwitchFinalCaptured(CapturableScript capturable)
    {
        capturable.EventOnCaptured.Remove(OnArmySwitchFinalCaptured); // the first to capture it keeps it
        capturable.SetCapturable(false);
        InCinematicMode = true;
        if (capturable.GetCurrentPlayer() == Players.PLAYER_0) Win();
        else Lose();
    }

    private void Lose()
    {
        buttonMark.Reference?.Hide();
        Film(LostFilmTime);
        Work.Call(this, LostDelay, () =>
        {
            ExplodeRocks(button.Transform.Position);
            button.Object.SetActive(false);
            GenericLogic.Defeat(DefeatDelay);
        });
    }

    private void Win()
    {
        GenericLogic.DisableAllSpawners(deactivate: true);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        primaryMission.MarkObjectiveDone(objectiveDetonateBomb);
        CinematicHelperMethods.HideHud(Utils.HUD_HIDE_DURATION);
        Block(FilmTime);
        Film(FilmTime);
        Work.Call(this, SparksDelay, Detonate);
    }

    private void Film(float seconds)
    {
        foreach (var sight in secondDoor.sights) sight.Enabled = true; // the player may have lost before this door was opened
        if (UniqueGameObjects.GetScrollManager() is not { } view) return;
        view.BlockCamera(seconds);
        view.TweenCameraPositionAndZoom(button.Transform.Position.ToVector2(), Zoom, CameraTime);
    }

    private void Detonate()
    {
        cables.Play();
        foreach (var delay in sparksHeard) Work.Call(this, delay, () => electricitySound.Play());
        Work.Call(this, PassDelay, () =>
        {
            UniqueGameObjects.GetScrollManager()?.TweenCameraPositionAndZoom(passView.Transform.Position.ToVector2(), Zoom, PassTime);
        });
        Work.Call(this, EnemiesDelay, GenericLogic.KillAllLeftoverEnemies);
        Work.Call(this, BombsDelay, BlowUpPass);
    }

    private void BlowUpPass()
    {
        for (var volley = 0; volley < Volleys; volley++)
            for (var i = 0; i < bombs.Count; i++)
            {
                var place = bombs[i].Transform.Position;
                Work.Call(this, volley * BetweenVolleys + i * 0.1f, () => ExplodeRocks(place));
            }
        foreach (var bomb in bombs) bomb.SetActive(false);
        Work.Call(this, RubbleDelay, () =>
        {
            foreach (var rock in rubble)
            {
                ExplodeRocks(rock.Transform.Position);
                rock.SetActive(true);
            }
        });
        GenericLogic.Victory(VictoryDelay, stopMovingUnits: true);
    }

    private void ExplodeRocks(Vector3 place)
    {
        RockBlast.Explode(this, rockExplosionTemplate, smokeExplosionTemplate, place);
        reactorExplosionSound.Play();
    }
}
