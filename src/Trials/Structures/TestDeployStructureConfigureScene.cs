using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>The soldiers get two control points, one after the other.</summary>
internal sealed class TestDeployStructureConfigureScene : Component
{
    [NameOf("object")] private const string First = "CheckpointTest1", Second = "CheckpointTest2";

    protected override void OnStart()
    {
        Work.Call(this, 2, Capture, First);
        Work.Call(this, 4, Capture, Second);
    }

    private static void Capture(string point) => SceneObject.Find(point)!.Get<CapturableScript>()!.Capture(Players.PLAYER_0);
}
