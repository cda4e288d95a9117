namespace Quellmarch.Engine.Ground;

/// <summary>Updates ground and colliders when objects have moved: before the first and after every physics step.</summary>
internal sealed class GroundSystem : EngineSystem
{
    public override void Reset()
    {
        SceneGround.Reset();
        Colliders.Reset();
    }

    public override void BeginFrame() => Follow();

    public override void AfterPhysicsStep()
    {
        Follow();
        Colliders.ReportOverlaps();
    }

    private static void Follow()
    {
        SceneGround.Settle();
        SceneGround.BeginStep();
        Colliders.Follow();
    }
}
