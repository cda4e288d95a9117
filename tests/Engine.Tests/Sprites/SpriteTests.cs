using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Tests.Sprites;

public sealed class SpriteTests
{
    // 20 x 10 pixels at two pixels per unit, cut from a picture of 40 x 40 whose center is the ground point.
    private readonly SpriteCollection sheet = SpriteCollection.FromSheet("sheet", Texture.FromPixels("t", 100, 50, new byte[100 * 50 * 4]), 100, 50, 2,
        [new SheetEntry("box", new PixelRect(10, 20, 20, 10), new PixelRect(20, 0, 40, 40), new Vector2(20, 20), false)]);

    public SpriteTests() => GameLoop.Reset();

    [Theory]
    [InlineData(false, false, 1, 0, "100 205 110 210")]
    [InlineData(true, false, 1, 0, "90 205 100 210")]
    [InlineData(false, true, 1, 0, "100 190 110 195")]
    [InlineData(false, false, -2, 0, "80 205 100 210")]
    [InlineData(false, false, 1, 90, "90 200 95 210")]
    public void A_sprite_lies_around_its_anchor(bool flipX, bool flipY, float scaleX, float angle, string corners)
    {
        var sprite = new SceneObject("box").Add<Sprite>();
        sprite.SetSprite(sheet, 0);
        sprite.Transform.Position = new Vector3(100, 200, 5);
        sprite.Transform.Angle = angle;
        (sprite.FlipX, sprite.FlipY, sprite.Scale) = (flipX, flipY, new Vector3(scaleX, 1, 1));

        var bounds = sprite.WorldBounds;
        Assert.Equal(corners, FormattableString.Invariant($"{bounds.X:0} {bounds.Y:0} {bounds.Right:0} {bounds.Top:0}"));

        var list = new DrawList();
        sprite.Draw(list);
        var places = list.Vertices.ToArray().Select(v => v.Place).ToArray();
        var drawn = Rect.Between(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        Assert.True(Vector2.Distance(drawn.Center, bounds.Center) < 0.01f && Vector2.Distance(drawn.Size, bounds.Size) < 0.01f);
        Assert.Equal(new Vector2(0.1f, 0.6f), list.Vertices[0].Uv); // the picture's lower left corner
    }

    [Fact]
    public void A_copied_template_shows_the_same_picture()
    {
        var template = Template.Build("box", o =>
        {
            var sprite = o.Add<Sprite>();
            sprite.SetSprite(sheet, 0);
            sprite.Color = new Color(1, 0, 0, 0.5f);
        });

        var copy = template.Instantiate().Get<Sprite>()!;

        Assert.Same(sheet.Definitions[0], copy.Definition);
        Assert.Equal(0.5f, copy.Alpha);
        Assert.Equal(new Vector3(10, 5, 0), copy.LocalBounds.Size);
        Assert.Equal(new Vector3(20, 20, 0), copy.UntrimmedBounds.Size);
    }

    [Fact]
    public void A_sprite_that_a_pool_takes_back_looks_new_again()
    {
        var o = Template.Build("effect", t =>
        {
            t.Add<Sprite>();
            t.Add<Pooled>();
        }).Instantiate();
        var sprite = o.Get<Sprite>()!;
        (sprite.Visible, sprite.Alpha, sprite.FlipX, sprite.Scale) = (false, 0, true, Vector3.Zero);

        Recycling.RestoreMarked(o);

        Assert.Equal((true, 1f, false, Vector3.One), (sprite.Visible, sprite.Alpha, sprite.FlipX, sprite.Scale));
    }

    internal sealed class Pooled : Component
    {
        protected override void OnCreate() => Recycling.Remember(Object);
    }
}
