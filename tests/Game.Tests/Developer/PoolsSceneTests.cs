using Quellmarch.Developer;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Developer;

public sealed class PoolsSceneTests
{
    [Fact]
    public void Sparks_are_used_again_and_loading_the_scene_again_upsets_nothing()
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

    [Fact]
    public void A_tester_changes_the_caps_of_reusable_pools()
    {
        GameLoop.Reset();
        var overlay = new SceneObject("overlay").Add<ReusablePoolsControllerBehaviour>();
        var template = Template.Build("smoke", o => o.Add<PoolableBehaviour>());
        var pool = new ReusablePool(template, 5);
        PoolManager.AddPool(template, pool);
        GameLoop.Run(2);

        void Click(string name) => SceneObject.Find("Button " + name)!.Get<Button>()!.Click();
        Click("-");
        Assert.Equal((0, false), (pool.GetMaxObjectsCount(), pool.IsEnabled()));
        Click("-");
        Click("+");
        Assert.Equal((5, true), (pool.GetMaxObjectsCount(), pool.IsEnabled()));
        Click("Close");
        GameLoop.Run(2);
        Assert.Equal((false, null), (overlay.Exists, SceneObject.Find("Reusable pools")));
    }
}
