/*
 * Fills the world with soldiers at random places and lets the user move or add obstacles while
 * they walk. OnStart reads the bounds of the world, makes the soldiers and binds the keys.
 * MoveObstacle, reached by mouse or by touch, moves the one current obstacle, while the key 2 adds
 * others that stay where they are put.
 */
using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Soldiers who are on their way look for a different path when an obstacle is put in front of them.</summary>
internal sealed class NavigationPathUpdateTestSceneScript : Component
{
    private const float Walk = 300, CameraSeconds = 0.3f;

    public Template obstacleTemplate = null!;
    public Template rangerTemplate = null!;
    public int randomMarinesCount;
    public SceneObject currentObstacle = null!;

    private Bounds worldBounds;

    protected override void OnStart()
    {
        // Has to come before the loop, because ChoosePlace draws from these bounds.
        worldBounds = UniqueGameObjects.GetWorld()!.GetInChildren<WorldBoundsProvider>()!.GetWorldBounds();
        for (var i = 0; i < randomMarinesCount; i++) Make(rangerTemplate, ChoosePlace());
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Mouse1, "the boulder lies elsewhere", MoveObstacle);
        keys.Released(Key.Alpha1, "a soldier who walks to and fro", BringWalker);
        keys.Released(Key.Alpha2, "another boulder", () => Make(obstacleTemplate, TrialField.Pointer));
    }

    protected override void OnFrame()
    {
        // Looks at the first touch only. The pattern doesn't match an empty list, so nothing
        // happens without a touch.
        if (Input.Touches is [{ Phase: TouchPhase.Ended }, ..]) MoveObstacle();
    }

    private static SceneObject Make(Template template, Vector2 place)
    {
        var o = template.Instantiate();
        o.Transform.Place(place.ToVector3());
        return o;
    }

    private Vector2 ChoosePlace() =>
        new(Rng.Range(worldBounds.Min.X, worldBounds.Max.X), Rng.Range(worldBounds.Min.Y, worldBounds.Max.Y));

    private void BringWalker()
    {
        // The pointer is read once, so the soldier appears exactly at the start of his walk. The
        // other end is 300 units further along x.
        var place = TrialField.Pointer;
        var walk = Make(rangerTemplate, place).Add<TestMoveBetweenPointsScriptChangeRallyPoint>();
        (walk.start, walk.end) = (place, place + new Vector2(Walk, 0));
    }

    private void MoveObstacle()
    {
        // Boulder and camera get the same random place, so the view follows the boulder. The
        // pointer plays no part in it.
        var place = ChoosePlace();
        currentObstacle.Transform.Place(place.ToVector3());
        UniqueGameObjects.GetScrollManager()!.TweenCameraPosition(place, round: true, CameraSeconds, Easing.QuadOut);
    }
}
