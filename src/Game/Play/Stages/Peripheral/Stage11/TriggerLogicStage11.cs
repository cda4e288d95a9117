using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The eleventh stage: a core behind three consoles that are far from each other. The player wins by capturing the last console, in the
/// middle.
/// </summary>
public sealed class TriggerLogicStage11 : TriggerLogicCampaign
{
    [NameOf("event")] private const string CoreTaken = "Core taken";
    [NameOf("text")] private const string ThroughBeams = "NOTICE_THROUGH_BEAMS_TITLE", TheyHurt = "NOTICE_THROUGH_BEAMS_DESCRIPTION";

    // Seconds.
    private const float Landing = 3, HudFade = 0.5f, KillFrom = 2.5f, KillUntil = 4, Greeting = 4.5f, ReadingTime = 7;

    private const float ScrollSpeed = 300;

    private PeripheralProcessorController? processorController;
    private IAchievement? processorAchievement;
    private bool lightDeactivated;
    private Notification beamsNotice;

    /// <summary>The way to the third console looks closed. In the first room, the player had to switch a barrier off.</summary>
    public void TellOfBeams() => BattleNotices.Tell(NotificationType.None, ThroughBeams, TheyHurt, ReadingTime, ref beamsNotice);

    protected override void Init()
    {
        base.Init();
        processorController = SceneObject.FindFirst<PeripheralProcessorController>();
        if (processorController == null) return;
        processorController.EventLightDeactivated.Add(HandleProcessorLightDeactivated);
        processorController.EventActivated.Add(HandleProcessorActivated);
    }

    protected override void AddDefeatConditions() { } // not before everyone has landed

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        Work.Call(this, Landing, () => customDefeatConditions.Add(new AllUnitLostDefeatCondition()));
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        processorAchievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_11_CORE_PROCESSOR);
        lightDeactivated = false;
    }

    /// <summary>The processor starts, and the units that worked for it stop. Nothing that happens after this counts.</summary>
    [TriggerEventHandler(CoreTaken)]
    public void OnCoreTaken(TriggerEvent taken)
    {
        if (!SecureVictory()) return;
        CinematicHelperMethods.HideHud(HudFade);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, KillFrom, KillUntil);
        if (processorController == null)
        {
            GenericLogic.Victory();
            return;
        }
        CinematicHelperMethods.BlockInput();
        processorController.ActivateProcessor();
        GenericLogic.MoveCameraToPosition(processorController.Transform.Position.ToVector2(), callback: null, ScrollSpeed);
        Work.Call(this, Greeting, () =>
        {
            CinematicHelperMethods.UnblockInput();
            GenericLogic.Victory();
        });
    }

    private void HandleProcessorLightDeactivated() => lightDeactivated = true;

    private void HandleProcessorActivated()
    {
        if (!lightDeactivated && processorAchievement is { } medal && !medal.IsCompleted()) medal.IncrementProgress(1);
    }
}
