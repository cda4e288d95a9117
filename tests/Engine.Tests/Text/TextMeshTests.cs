using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Tests.Text;

public sealed class TextMeshTests : EngineTest
{
    public TextMeshTests() => Screen.Resize(1024, 768);

    [Fact]
    public void Letters_are_made_for_the_size_at_which_they_rest()
    {
        var mesh = new SceneObject("Text").Add<TextMesh>();
        (mesh.Text, mesh.Style.Size) = ("H", 20);
        var camera = new SceneObject("Camera").Add<Camera>();

        Assert.Equal(1, TexelsPerPixel(), 0.1f);
        camera.Zoom = 3;
        Assert.Equal(1, TexelsPerPixel(), 0.1f); // too coarse even for a moment
        camera.Zoom = 3.3f;
        Assert.Equal(1 / 1.1f, TexelsPerPixel(), 0.05f); // still moving
        Assert.Equal(1, TexelsPerPixel(), 0.02f);

        float TexelsPerPixel()
        {
            Picture.Build();
            var list = Picture.Passes[0].List;
            var corners = list.Vertices;
            var texels = (corners[1].Uv.X - corners[0].Uv.X) * GlyphAtlas.PageSize;
            return texels / ((corners[1].Place.X - corners[0].Place.X) * list.PixelsPerUnit);
        }
    }

    [Fact]
    public void Letters_meet_the_pixels_at_rest_and_go_with_the_pictures_while_they_move()
    {
        var mesh = new SceneObject("Text").Add<TextMesh>();
        mesh.Text = "H";
        new SceneObject("Camera").Add<Camera>();
        var before = Step(0);
        for (var i = 0; i < 10; i++)
        {
            var now = Step(0.23f);
            Assert.Equal(0.23f, now - before, 0.001f);
            before = now;
        }
        Assert.Equal(MathF.Round(before), Step(0), 0.001f);

        float Step(float pixels)
        {
            mesh.Transform.Place(mesh.Transform.Position + new Vector3(pixels, 0, 0));
            Picture.Build();
            return Picture.Passes[0].List.Vertices[0].Place.X;
        }
    }

    [Fact]
    public void A_text_survives_the_clearing_of_all_letters()
    {
        var mesh = new SceneObject("Text").Add<TextMesh>();
        mesh.Text = "Hold";
        new SceneObject("Camera").Add<Camera>();
        Picture.Build();
        var page = Picture.Passes[0].List.Batch(0).Texture(0);
        GlyphAtlas.Clear();
        Picture.Build();
        Assert.True(page.Unloaded);
        Assert.False(Picture.Passes[0].List.Batch(0).Texture(0).Unloaded);
    }

    [Fact]
    public void Drawing_a_steady_text_allocates_nothing()
    {
        var mesh = new SceneObject("Text").Add<TextMesh>();
        (mesh.Text, mesh.Style.Outline) = ("Wave 3", 2);
        mesh.Box = new Vector2(200, 100);
        new SceneObject("Camera").Add<Camera>();
        Assert.Equal(0, Allocated.By(Picture.Build));
    }
}
