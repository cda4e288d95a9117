using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class SkinTests : IDisposable
{
    public void Dispose() => Skin.Source = null;

    [Fact]
    public void Widgets_show_the_games_pictures_and_plain_ones_where_it_has_none()
    {
        var area = new Rect(-1, -1, 2, 2);
        var drawn = new SpriteCollection("Drawn", Texture.White, [new SpriteDefinition(SkinNames.Panel, area, area, [default, default, default, default])]);
        Skin.Source = () => drawn;

        Assert.Same(drawn, Skin.Panel.Spritesheet);
        Assert.True(Skin.Well.IsSet);
        Assert.NotSame(drawn, Skin.Well.Spritesheet);
        Assert.False(Skin.Get("kit_unheard_of").IsSet);
    }
}
