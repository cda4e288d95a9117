using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Each click throws a burst of sparks from a pool. A panel shows the content of the pool.</summary>
internal static class PoolsScene
{
    public const string Name = "pools";

    public static void Build()
    {
        var camera = new SceneObject(UniqueGameObjects.WORLD_CAMERA_ID).Add<Camera>();
        camera.ClearColor = Color.FromHex(0x1b2233);
        camera.Object.Add<SparkThrower>();
        PoolsPanel.Build();
    }
}
