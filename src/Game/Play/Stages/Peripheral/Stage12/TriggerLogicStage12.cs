using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The twelfth stage: Tinka guesses the password of a processor, and the player defends the base around her. The story says which enemies
/// come, in what order and over which bridges, and when she has succeeded.
/// </summary>
public sealed class TriggerLogicStage12 : TriggerLogicCampaign
{
    [NameOf("object")] private const string Base = "CheckpointAreaFinal";
    [NameOf("text")] private const string Bridge = "STAGE_12_BRIDGE", BridgeStays = "STAGE_12_BRIDGE_STAYS";
    [NameOf("text")] private const string FreePoint = "STAGE_12_FREE_POINT", FetchIt = "STAGE_12_FETCH_IT";
    [NameOf("text")] private const string FarPoint = "STAGE_12_FAR_POINT", FirstSwitch = "STAGE_12_FIRST_SWITCH";
    private const string Refinery = "MainRefinery"; // the structure on it

    // Seconds.
    private const float AnnouncedFor = 3.5f, ReadingTime = 7, HudFade = 0.5f, AfterTheWave = 1.5f;
    private const float ScrollSpeed = 700;

    /// <summary>The processor that Tinka works on.</summary>
    public SpecialProcessorControllerScript? processor;

    /// <summary>What is said about each kind of enemy, in the order in which they come.</summary>
    [NameOf("text")] public string[] remarks = [];

    private Notification announced, pointNotice;
    private int kinds; // announced so far

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat1Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    /// <summary>Announces the next enemies.</summary>
    public void Announce([NameOf("text")] string who) => Tell(who, remarks[kinds++ % remarks.Length]);

    /// <summary>Gives players with full energy a use for it.</summary>
    public void TellOfCommandPoint(SceneObject point)
    {
        Show(point, FreePoint, FetchIt);
        point.Get<PickupScript>()!.EventOnPickupCaptured.Add(fetched =>
        {
            if (pointNotice.place == fetched.Object) BattleNotices.Withdraw(pointNotice);
        });
    }

    /// <summary>Four bridges lead to the command point that everybody sees in the north.</summary>
    public void TellOfWayNorth(SceneObject firstSwitch) => Show(firstSwitch, FarPoint, FirstSwitch);

    public void AnnounceBridge() => Tell(Bridge, BridgeStays);

    /// <summary>From now on, the stage can't be lost. It is won when the film is over.</summary>
    public void FinishHack()
    {
        if (!SecureVictory()) return;
        CinematicHelperMethods.HideHud(HudFade);
        if (processor == null)
        {
            Log.Error("Nobody sits at the processor", this);
            GenericLogic.KillAllLeftoverEnemies();
            GenericLogic.Victory();
            return;
        }
        CinematicHelperMethods.BlockInput();
        processor.EventHacked.Add(() =>
        {
            GenericLogic.KillPlayerUnits(Players.PLAYER_1); // enemies that an oculus has woken behind the wave
            Work.Call(this, AfterTheWave, () =>
            {
                CinematicHelperMethods.UnblockInput();
                GenericLogic.Victory();
            });
        });
        GenericLogic.MoveCameraToPosition(processor.Transform.Position.ToVector2(), processor.PlayHacked, ScrollSpeed);
    }

    protected override void AddDefeatConditions() { } // players without units can deploy new ones as long as the refinery is standing

    protected override void CreateCustomStageLogic()
    {
        GenericLogic.RenameRefineryInCheckpoint(Base, Refinery);
        GenericLogic.BuildArmyTowerLaser(Refinery);
        GenericLogic.BuildArmyRadar(Refinery);
        base.CreateCustomStageLogic();
    }

    private void Show(SceneObject place, string title, string text) =>
        BattleNotices.Tell(NotificationType.None, title, text, ReadingTime, ref pointNotice, place: place);

    private void Tell(string title, string text) => BattleNotices.Tell(NotificationType.BaseLost, title, text, AnnouncedFor, ref announced);
}
