using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The larva's death as a film shows it.</summary>
internal sealed class TestStage7BossEndingLogic : BaseTestSceneScript
{
    public LarvaDeathControllerScript larvaController = null!;

    /// <summary>The children are the places where it can die.</summary>
    public SceneObject larvaDeathPositionsReference = null!;
    public CinematicsCameraController cameraController = null!;
    public float dyingLoopTime = 2;

    /// <summary>For films that begin together with this scene: they wait for its first frame.</summary>
    public static IEnumerator<Wait> StartBossTest()
    {
        yield return Wait.Frame;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Add(Key.Alpha1, "it crawls to the pointer and dies there", () => Die(TrialField.Pointer));
        Add(Key.Alpha2, "it dies at the nearest of some places", () => Die(NavMesh2dUtils.GetBestPathDestination(
            larvaController.Transform.Position.ToVector2(), larvaDeathPositionsReference, NavMeshAreaMasks.Walkable)));
        Add(Key.Mouse1, "it walks there", () => Walk(TrialField.Pointer));
        Add(Key.Alpha4, "the view follows it", () => cameraController.StartFollowingObject(larvaController.Object));
        Add(Key.Alpha5, "the view stands still", () => cameraController.StopFollowingObject());

        void Add(Key key, string words, Action act) => Keys.Released(key, words, () =>
        {
            if (larvaController != null) act(); // not if it is already gone
        });
    }

    private void Die(Vector2 place) => larvaController.StartDeath(place, dyingLoopTime);

    private void Walk(Vector2 place)
    {
        var orders = larvaController.Get<ChangeRallyPointBehaviour>()!;
        orders.Stop();
        orders.ChangeRallyPoint(place, showFeedback: false);
    }
}
