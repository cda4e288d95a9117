using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class SpriteCacheTests
{
    public SpriteCacheTests() => GameLoop.Reset();

    [Fact]
    public void Names_that_share_a_place_in_the_sheet_answer_as_the_first()
    {
        SpriteCache.Instance.LoadSpriteSheet(Sheet("n a\ns 0 0 4 4\n~\nn b\ns 4 0 4 4\n~\nn c\ns 0 0 4 4\n~\n"));

        Assert.Equal([0, 1, 0], new[] { "a", "b", "c" }.Select(n => SpriteCache.Instance.GetSprite(n).SpriteIndex));
        Assert.Equal("Failed to get sprite d", Assert.Throws<InvalidOperationException>(() => SpriteCache.Instance.GetSprite("d")).Message);
    }

    [Fact]
    public void A_name_can_be_known_only_once()
    {
        SpriteCache.Instance.LoadSpriteSheet(Sheet("n a\n~\n"));
        var error = Assert.Throws<InvalidOperationException>(() => SpriteCache.Instance.LoadSpriteSheet(Sheet("n b\n~\nn a\n~\nn c\n~\n")));

        Assert.Equal("Failed to add twice the same sprite definition with name: a", error.Message);
        Assert.Equal(["a", "b"], SpriteCache.Instance.sprites.Keys);
    }

    [Theory]
    [InlineData("n a/b/c.png\ns 0 0 10 20\n~\n", "c.png", -5, -10, 10, 20)]
    [InlineData("n c\nr 1\ns 0 0 10 20\n~\n", "c", -10, -5, 20, 10)]
    [InlineData("n c\r\nx ?\ns 0 0 10 2\r\no 2 3 15 9\n~\n", "c", -5, -1, 10, 2)]
    public void A_sheet_text_gives_each_sprite_its_place_around_the_anchor(string text, string name, float x, float y, float width, float height)
    {
        var sprite = Assert.Single(Sheet(text).Definitions);
        Assert.Equal((name, new Rect(x, y, width, height)), (sprite.Name, sprite.Area));
    }

    [Fact]
    public void A_cached_clip_is_looked_up_until_it_is_found()
    {
        var cached = new Sprite2dCachedAnimationClip("walk");
        Assert.Equal("Failed to get animation walk", Assert.Throws<InvalidOperationException>(() => cached.AnimationClip).Message);

        var walk = SpriteCache.Instance.animations["walk"] = new Engine.Sprites.Clip();
        Assert.Same(walk, cached.AnimationClip);
        Assert.True(new[] { null, cached }.Contains(walk));
    }

    [Theory]
    [InlineData(-512, 384, 0, true, true)]
    [InlineData(-513, 384, 0, false, true)]
    [InlineData(0, -390, 10, true, true)]
    [InlineData(0, -400, 10, false, false)]
    public void The_screen_includes_its_edges(float x, float y, float offsetLowerY, bool inside, bool partly)
    {
        Screen.Resize(1024, 768);
        var camera = new SceneObject("camera").Add<Camera>();
        var box = new Bounds(Vector3.Zero, new Vector3(20, 20, 0));

        Assert.Equal(inside, camera.IsInsideScreen(new Vector2(x, y), offsetLowerY));
        Assert.Equal(partly, camera.IsInsideScreen(new Vector2(x, y), box));
        Assert.False(camera.IsCompletelyInsideScreen(new Vector2(x, y), box));
    }

    private static SpriteCollection Sheet(string records) =>
        new SpriteSheetLoaderTool().CreateFromSheetPacker("sheet", 1, "w 64\nh 64\n~\n" + records, Texture.White);
}
