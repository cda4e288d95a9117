using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>How the stage ended once: soldiers catch the larva in a net. The story says what happens when. Developers can still play it.</summary>
public sealed class Stage7EndCinematicOLD : CinematicAnimatorScript, StageCinematic
{
    private const float CameraBlocked = 10; // seconds

    /// <summary>The stage's own events.</summary>
    public SceneObject triggers = null!;

    /// <summary>Where it plays. Off until then.</summary>
    public SceneObject sceneContainer = null!;
    public SceneObject? pickupsContainer;
    public Stage7EndCinematicControllerOLD stage7EndCinematicController = null!;

    private readonly HiddenArmy army = new();
    private TriggerLogicCampaign? director;

    public void Play()
    {
        if (director != null) return;
        director = TriggerLogic.Current as TriggerLogicCampaign;
        if (director == null) return;
        director.Enabled = false;
        director.Object.SetActive(false);
        triggers.SetActive(false);
    }

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        CinematicHelperMethods.SetCinematicMode(true);
        GenericLogic.DestroyAllObjectiveIndicators();
        GenericLogic.DisableAllTriggers();
        GenericLogic.DisableAllEnemies();
        GenericLogic.DisableAllSpawners(deactivate: true);
    }

    /// <summary>The stage is won.</summary>
    public override void EndCinematicMode()
    {
        army.Show();
        if (director != null) director.Object.SetActive(true);
        CinematicHelperMethods.SetCinematicMode(false);
        base.EndCinematicMode();
        GenericLogic.Victory(delay: 0, stopMovingUnits: true);
    }

    public void KillAllEnemies() => GenericLogic.KillAllLeftoverEnemies();

    public void DisableAllSpawners()
    {
        var spawners = new List<Spawner>();
        SceneObject.FindAll(spawners);
        foreach (var spawner in spawners) spawner.Enabled = false;
    }

    public void StartStage7EndAnimation()
    {
        if (pickupsContainer != null) pickupsContainer.SetActive(false);
        sceneContainer.SetActive(true);
        if (UniqueGameObjects.GetScrollManager() is var view && view != null)
        {
            view.SetZoomFactor(1);
            view.CenterOn(sceneContainer.Transform.Position.ToVector2(), 0, block: false);
            view.BlockCamera(CameraBlocked);
        }
        army.Hide();
        if (SceneObject.Find(TriggerLogicStage7.Larva) is var larva && larva != null) larva.SetActive(false);
        stage7EndCinematicController.PlayCinematic();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sceneContainer.SetActive(false);
    }
}
