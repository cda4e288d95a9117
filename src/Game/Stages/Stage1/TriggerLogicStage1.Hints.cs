using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// Shows the player how to do what he is to do. Nothing of it decides how the stage goes on.
public partial class TriggerLogicStage1
{
    public DragTutorialScript? dragTutorialScript;

    /// <summary>Stands beside the first card: it can be clicked.</summary>
    public Template? tapHelperTemplate;

    protected Vector2 deployZonePosition;
    protected SceneObject? tapTutorial;
    protected TapTutorialScript? tapTutorialScript;
    protected UnitMovementControllerTouchBehaviour? dragController;
    protected SceneObject? timeTriggerDragRepeat;
    protected GameBackgroundTouchBehaviour? gameBackgroundTouch;
    protected QuickMenuNewDeployManagerBehaviour? quickMenuNewDeployManager;
    protected ContextPopupTextScript? heroPortraitTooltip;
    protected bool deployTutorialShown;
    protected SceneObject? _tapHelper;
    protected bool firstNotification = true;

    /// <summary>At every deployment, and when both squads set out for the barrier.</summary>
    partial void HideSquadDeployHint();

    /// <summary>"ranger", once the first squad is there.</summary>
    partial void ShowNotification(string key, float delay);

    /// <summary>At the moment in which the command point is taken.</summary>
    partial void ShowPickupNotification();

    /// <summary>Some seconds after the crystals were taken. The goal is done then.</summary>
    private void ShowEnergyNotification() => OnRefineryNotificationHide();

    private void OnRefineryNotificationHide() => primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoint);

    /// <summary>When the command point has come.</summary>
    partial void ShowSecondDragHint();

    /// <summary>At every new goal but the command point.</summary>
    partial void HideDragHint();

    /// <summary>When the hero was found.</summary>
    partial void HeroDeployTutorialLogic();
}
