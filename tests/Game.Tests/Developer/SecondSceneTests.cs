using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Templates and data assets outlive a scene, together with the pictures and clips that they found in it.</summary>
public sealed class SecondSceneTests : SceneTest
{
    [Theory]
    [InlineData("war", 20)]
    [InlineData("skeletons", 1)]
    public void A_scene_shows_everything_when_it_comes_again(string scene, float seconds)
    {
        Play(scene);
        GameLoop.RunSeconds(seconds);
        Scenes.Load(scene);
        GameLoop.RunSeconds(seconds);
        List<Sprite> sprites = [];
        List<ExoSkeletonData> skeletons = [];
        SceneObject.FindAll(sprites);
        SceneObject.FindAll(skeletons);
        var drawn = sprites.Where(s => s.Collection != null).Select(s => (s.Object.Path, s.Collection!.Texture))
            .Concat(skeletons.Where(s => s.asset != null).Select(s => (s.Object.Path, s.asset!.PartSprites[0].Spritesheet!.Texture))).ToList();
        Assert.NotEmpty(drawn);
        Assert.Empty(drawn.Where(shown => shown.Texture.Unloaded).Select(shown => $"{shown.Path}: {shown.Texture}"));
        Assert.Empty(complaints);
    }
}
