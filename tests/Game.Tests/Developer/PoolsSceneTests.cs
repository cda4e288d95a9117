using Quellmarch.Developer;
using Quellmarch.Developer.Pools;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Game.Tests.Developer;

public sealed class PoolsSceneTests
{
    [Fact]
    public void Sparks_are_used_again_and_loading_the_scene_anew_upsets_nothing()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        TestScenes.Register();
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Load(PoolsScene.Name);
            GameLoop.RunSeconds(4);
            var made = Spark.Made;
            GameLoop.RunSeconds(6);
            Assert.InRange(made, 60, 180);
            Assert.InRange(Spark.Made, made, 180);
        }
        GameLoop.Reset();
        Assert.Equal((0, 0), (Spark.Made, PoolManager.GetAllPools().Count));
    }
}
