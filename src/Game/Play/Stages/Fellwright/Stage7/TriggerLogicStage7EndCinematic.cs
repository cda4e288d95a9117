using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The larva crawls to the nearest place to die and collapses there, while everyone makes room.</summary>
public sealed class TriggerLogicStage7EndCinematic : TriggerLogicCinematic
{
    private const float Zoom = 1.2f;
    private const float LookAgain = 0.5f; // seconds

    [NameOf("text")] private const string Leaves = "STAGE_7_LARVA_LEAVES", Falls = "STAGE_7_LARVA_FALLS";

    private static readonly Vector2 aboveLarva = new(0, 130);

    /// <summary>The parent object of the places where it can die.</summary>
    public SceneObject larvaDeathLocationsParent = null!;

    /// <summary>Seconds until the camera follows the larva, seconds after its death, and how long it writhes.</summary>
    public float timeCenterOnLarva = 1, timeAfterLarvaDeath, dyingLoopTime = 1;

    /// <summary>How far squads step back from the larva. The scene adds half its length, so that nobody stands on it while it speaks.</summary>
    public float unitsDistanceToDeathLocation = 50;

    public CinematicsCameraController? cinematicsCamera;

    private TriggerLogicStage7 stage7 = null!;
    private LarvaDeathControllerScript larvaController = null!; // only set while the film plays
    private ContextPopupTextScript? words;
    private double read; // when the player has read them

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        Work.Start(this, StartCinematic());
    }

    public void MovePlayerUnitsAwayFromPoint(Vector2 point) => CinematicHelperMethods.MovePlayerUnitsAwayFromPoint(point, unitsDistanceToDeathLocation);

    protected override void OnCreate()
    {
        base.OnCreate();
        stage7 = (TriggerLogicStage7)triggerLogic!;
        if (cinematicsCamera != null) cinematicsCamera.Object.SetActive(false);
    }

    private IEnumerator<Wait> StartCinematic()
    {
        CinematicHelperMethods.HideHud(Utils.HUD_HIDE_DURATION);
        CinematicHelperMethods.BlockInput();
        GenericLogic.KillAllLeftoverEnemies();
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        larvaController = stage7.enemyFellwrightLarva.Get<LarvaDeathControllerScript>()!;
        UniqueGameObjects.GetScrollManager()?.TweenCameraPositionAndZoom(larvaController.Transform.Position.ToVector2(), Zoom, timeCenterOnLarva);
        Work.Start(this, EnableFollowCamera(timeCenterOnLarva));
        GenericLogic.UnselectObject();
        GenericLogic.DisableAllSpawners(deactivate: true);

        var place = NavMesh2dUtils.GetBestPathDestination(larvaController.Transform.Position.ToVector2(), larvaDeathLocationsParent, NavMeshAreaMasks.Walkable);
        larvaController.StartDeath(place, dyingLoopTime);
        yield return Wait.Seconds(timeCenterOnLarva);
        Say(Leaves);
        var making = Work.Start(this, MakeWay());
        yield return CinematicPatience.Until(() => larvaController.IsInDeathLocation);
        Work.Cancel(making);
        MovePlayerUnitsAwayFromPoint(place);
        yield return Wait.Until(() => Time.Now >= read); // it may have been there already
        Say(Falls);
        yield return CinematicPatience.Until(() => larvaController.IsDeathComplete);
        yield return Wait.Seconds(timeAfterLarvaDeath);
        yield return Wait.Until(() => Time.Now >= read);
        if (words != null) words.Hide();
        CinematicHelperMethods.UnblockInput();
        OnCinematicCompleted();
    }

    /// <summary>Above the larva, because the view follows it.</summary>
    private void Say([NameOf("text")] string text)
    {
        if (words != null) words.Hide();
        var said = Localization.GetLocalizedString(text);
        read = Time.Now + ReadingTime.Of(said);
        words = ContextPopupManager.Instance.ShowContextPopup(
            said, inWorld: true, larvaController.Object, aboveLarva, ignoreTimeScale: false, fadeIn: true);
    }

    /// <summary>Nobody stands still while it crawls past.</summary>
    private IEnumerator<Wait> MakeWay()
    {
        while (true)
        {
            MovePlayerUnitsAwayFromPoint(larvaController.Transform.Position.ToVector2());
            yield return Wait.Seconds(LookAgain);
        }
    }

    private IEnumerator<Wait> EnableFollowCamera(float time)
    {
        if (cinematicsCamera is not { Exists: true } view) yield break;
        yield return Wait.Seconds(time);
        if (larvaController.IsDeathComplete) yield break;
        view.StartFollowingObject(larvaController.Object);
        yield return CinematicPatience.Until(() => larvaController.IsDeathComplete);
        view.StopFollowingObject();
    }
}
