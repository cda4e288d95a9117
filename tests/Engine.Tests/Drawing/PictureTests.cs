using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Tests.Drawing;

public sealed class PictureTests
{
    private static readonly Texture sheet = Texture.FromPixels("Sheet", 1, 1, new byte[4]);
    private readonly List<string> drawn = [];

    public PictureTests()
    {
        GameLoop.Reset();
        Screen.Resize(1024, 768);
    }

    [Fact]
    public void Draws_the_farthest_first_and_ties_in_order_of_appearance()
    {
        AddCamera();
        foreach (var (name, z) in new[] { ("near", -0.5f), ("first", 0f), ("far", 4900f),
            ("second", -0f), ("behind", 0.25f), ("nearest", -700f), ("third", 0f) })
            AddBlot(name, new Vector3(0, 0, z));
        AddBlot("child", new Vector3(0, 0, 4901), SceneObject.Find("nearest"));

        Picture.Build();

        Assert.Equal(["far", "child", "behind", "first", "second", "third", "near", "nearest"], drawn);
    }

    [Fact]
    public void Shows_only_what_is_on_visible_layers_and_inside_the_view()
    {
        AddCamera().LayerMask = ~(1 << 3);
        AddBlot("seen", default);
        AddBlot("corner", new Vector3(515, 387, 0));
        AddBlot("outside", new Vector3(530, 0, 0));
        AddBlot("invisible", default).Visible = false;
        AddBlot("disabled", default).Enabled = false;
        AddBlot("switched off", default).Object.SetActive(false);
        AddBlot("hidden layer", default).Object.Layer = 3;
        AddBlot("destroyed", default).Object.DestroyNow();

        Picture.Build();

        Assert.Equal(["seen", "corner"], drawn);
    }

    [Fact]
    public void Cameras_draw_in_order_and_those_with_a_target_first()
    {
        var world = AddCamera();
        var (front, fog) = (AddCamera(), AddCamera());
        (world.Order, front.Order, fog.Order) = (1, 2, 9);
        fog.Target = new RenderTexture("Fog", 64, 32);

        Picture.Build();

        Assert.Equal([fog.Target, null, null], Picture.Passes.Select(p => p.Target));
        Assert.Same(world.List, Picture.Passes[1].List);
        Assert.Equal(world, Picture.MainCamera);
    }

    [Fact]
    public void A_steady_picture_allocates_nothing()
    {
        AddCamera();
        var random = new Random(1);
        for (var i = 0; i < 1000; i++) AddBlot("", new Vector3(0, 0, random.Next(-300, 300)));
        drawn.Capacity = 100_000;

        Assert.Equal(0, Allocated.By(Picture.Build));
        Assert.Equal(1, Picture.Passes[0].List.BatchCount);
    }

    [Theory]
    [InlineData(1024, 768, 1, 0, 0, -512, -384)]
    [InlineData(1920, 1080, 1, 0, 0, -682.6667f, -384)]
    [InlineData(1920, 1080, 2, 1365.3334f, 768, 341.33334f, 192)]
    public void Screen_points_count_from_the_lower_left_at_any_window_size(int width, int height, float zoom, float x, float y, float worldX, float worldY)
    {
        Screen.Resize(width, height);
        var camera = AddCamera();
        camera.Zoom = zoom;
        camera.Transform.Position = new Vector3(100, 50, -10);

        var world = camera.ScreenToWorld(new Vector2(x, y));

        Assert.Equal(worldX + 100, world.X, 0.01f);
        Assert.Equal(worldY + 50, world.Y, 0.01f);
        Assert.Equal(x, camera.WorldToScreen(world).X, 0.01f);
        Assert.Equal(y, camera.WorldToScreen(world).Y, 0.01f);
    }

    private static Camera AddCamera() => new SceneObject("Camera").Add<Camera>();

    private Blot AddBlot(string name, Vector3 place, SceneObject? parent = null)
    {
        var o = new SceneObject(name, parent);
        o.Transform.LocalPosition = place;
        var blot = o.Add<Blot>();
        blot.Drawn = drawn;
        return blot;
    }

    /// <summary>A square of ten units that says when it is drawn.</summary>
    internal sealed class Blot : Renderer
    {
        [NotAuthored] public List<string> Drawn = null!;

        public override Rect WorldBounds => Rect.Around(new Vector2(Transform.Shown.X, Transform.Shown.Y), new Vector2(10));

        protected internal override void Draw(DrawList list)
        {
            Drawn.Add(Object.Name);
            list.Quad(sheet, default, default, default, default, default, default);
        }
    }
}
