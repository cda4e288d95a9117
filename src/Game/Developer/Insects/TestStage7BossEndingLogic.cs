using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// The larva's end as a film shows it. 1 has it crawl to the pointer and die there, 2 to the nearest of some places; the right button lets it
/// walk. 4 makes the camera follow it, 5 stand still.
/// </summary>
internal sealed class TestStage7BossEndingLogic : BaseTestSceneScript
{
    public LarvaDeathControllerScript larvaController = null!;

    /// <summary>Its children are places to die.</summary>
    public SceneObject larvaDeathPositionsReference = null!;
    public CinematicsCameraController cameraController = null!;
    public float dyingLoopTime = 2;

    /// <summary>For films that begin with this scene: they wait for its first frame.</summary>
    public static IEnumerator<Wait> StartBossTest()
    {
        yield return Wait.Frame;
    }

    protected override void OnFrame()
    {
        if (larvaController == null) return; // dead and gone
        var larva = larvaController.Transform.Position.ToVector2();
        if (Input.Released(Key.Alpha1)) Die(TrialField.Pointer);
        if (Input.Released(Key.Alpha2)) Die(NavMesh2dUtils.GetBestPathDestination(larva, larvaDeathPositionsReference, NavMeshAreaMasks.Walkable));
        if (Input.Released(Key.Mouse1)) Walk(TrialField.Pointer);
        if (Input.Released(Key.Alpha4)) cameraController.StartFollowingObject(larvaController.Object);
        if (Input.Released(Key.Alpha5)) cameraController.StopFollowingObject();
    }

    private void Die(Vector2 place) => larvaController.StartDeath(place, dyingLoopTime);

    private void Walk(Vector2 place)
    {
        var orders = larvaController.Get<ChangeRallyPointBehaviour>()!;
        orders.Stop();
        orders.ChangeRallyPoint(place, showFeedback: false);
    }
}
