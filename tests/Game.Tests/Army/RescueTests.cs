using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

public sealed class RescueTests : SceneTest
{
    [Fact]
    public void Whoever_is_rescued_goes_home_and_can_be_rescued_again()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var template = Assets.LoadTemplate("army/rescued")!;
        for (var i = 0; i < 3; i++)
        {
            var rescued = PoolManager.Spawn(template)!;
            rescued.Get<RescueGameObjectScript>()!.Init();
            GameLoop.RunSeconds(1);
            Assert.Equal((1, 1), (rescued.Child("Marine")!.Get<Sprite>()!.Alpha, rescued.Child("Puddle")!.Get<Sprite>()!.Alpha));
            GameLoop.RunSeconds(7);
            Assert.Equal(0, ((GameObjectPool)PoolManager.GetPool(template)).ObjectsInUse);
        }
        Assert.Empty(complaints);
    }
}
