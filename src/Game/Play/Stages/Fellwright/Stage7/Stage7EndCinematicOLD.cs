using Quellmarch.Controls;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>The stage's old ending: soldiers catch the larva in a net. The story has the timeline. Developers can still play it.</summary>
public sealed class Stage7EndCinematicOLD : StageEndCinematic
{
    private const float CameraBlocked = 10; // seconds

    /// <summary>The stage's own events.</summary>
    public SceneObject triggers = null!;

    /// <summary>The set of the film. Switched off until it begins.</summary>
    public SceneObject sceneContainer = null!;
    public SceneObject? pickupsContainer;
    public Stage7EndCinematicControllerOLD stage7EndCinematicController = null!;

    public override void Play()
    {
        base.Play();
        triggers.SetActive(false);
    }

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        GenericLogic.DisableAllEnemies();
        GenericLogic.DisableAllSpawners(deactivate: true);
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
        if (UniqueGameObjects.GetScrollManager() is { } view)
        {
            view.SetZoomFactor(1);
            view.CenterOn(sceneContainer.Transform.Position.ToVector2(), 0, block: false);
            view.BlockCamera(CameraBlocked);
        }
        HideArmy();
        SceneObject.Find(TriggerLogicStage7.Larva)?.SetActive(false);
        stage7EndCinematicController.PlayCinematic();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sceneContainer.SetActive(false);
    }
}
