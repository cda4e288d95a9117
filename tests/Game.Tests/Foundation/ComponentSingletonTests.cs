namespace Quellmarch.Game.Tests.Foundation;

public sealed class ComponentSingletonTests
{
    internal sealed class Service : ComponentSingleton<Service>
    {
        public int Awoken;

        protected override void OnAwake() => Awoken++;
    }

    public ComponentSingletonTests() => GameLoop.Reset();

    [Fact]
    public void The_first_one_lives_on_through_scene_changes_and_is_set_up_once()
    {
        var first = new SceneObject("first").Add<Service>();
        var second = new SceneObject("second").Add<Service>();
        first.Object.KeepAcrossScenes();
        Scenes.Register("next", () => new SceneObject("third").Add<Service>());
        Scenes.Load("next");
        GameLoop.Run(1);

        Assert.Equal(first, Service.Instance);
        Assert.Equal((1, 0), (first.Awoken, second.Awoken));

        first.Object.DestroyNow();
        Assert.False(Service.IsInstanceValid);
        Assert.Equal("third", Service.Instance!.Object.Name);
    }
}
