using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Everything that the engine can draw, side by side: effects, drawing order, lines, a trail and a second camera.</summary>
internal static class PicturesScene
{
    private static readonly Color[] colors = [Color.FromHex(0xE0663A), Color.FromHex(0x4FA65B), Color.FromHex(0x4C78D0)];

    public static void Build()
    {
        var camera = new SceneObject("WorldCamera").Add<Camera>();
        camera.ClearColor = Color.FromHex(0x2B3038);
        camera.Object.Add<FreeCamera>();

        AddGround();
        AddWalkers();
        AddEffects();
        AddLines();
        AddOverview();
    }

    private static void AddGround()
    {
        var ground = Add<MeshRenderer>("Ground", 0, 0, 1000);
        var (far, near) = (Color.FromHex(0x4A5A3C).Premultiplied(), Color.FromHex(0x6B7A4A).Premultiplied());
        AddQuad(ground.Mesh, new Rect(-600, -330, 1200, 480), near, far);
    }

    /// <summary>They pass in front of and behind each other, depending on the position of their feet.</summary>
    private static void AddWalkers()
    {
        var sheets = colors.Select((color, i) => Ball($"Sheet {i}", color)).ToArray();
        for (var i = 0; i < 60; i++)
        {
            var walker = Add<MeshRenderer>("Walker", 0, 0, 0);
            walker.Texture = sheets[i % sheets.Length];
            AddQuad(walker.Mesh, new Rect(-24, 0, 48, 48), Color.White.Premultiplied(), Color.White.Premultiplied());
            walker.Object.Add<Circling>().Begin(i);
        }
    }

    private static void AddEffects()
    {
        var ball = Ball("Effects", colors[0]);
        var at = -500f;
        foreach (var effect in Enum.GetValues<Effect>())
        {
            var shown = Add<MeshRenderer>($"{effect}", at, 210, 0);
            shown.Texture = ball;
            shown.Material = new Material($"{effect}", effect);
            shown.Material.SetFloat("_Hue", 0.4f);
            if (effect == Effect.Fog) shown.Material.Color = Color.Black;
            AddQuad(shown.Mesh, new Rect(-50, -50, 100, 100), Color.White.Premultiplied(), Color.White.Premultiplied());
            at += 120;
        }

        var glow = Add<MeshRenderer>("Added light", at, 210, 0);
        glow.Texture = ball;
        AddQuad(glow.Mesh, new Rect(-50, -50, 100, 100), new Color32(255, 255, 255, 0), new Color32(255, 255, 255, 0));
    }

    private static void AddLines()
    {
        var line = Add<LineRenderer>("Line", 0, 0, -10);
        (line.StartWidth, line.EndWidth, line.EndColor) = (14, 4, colors[2]);
        Vector2[] corners = [new(-560, 330), new(-420, 290), new(-380, 350), new(-240, 290), new(-60, 340), new(120, 300)];
        line.Count = corners.Length;
        for (var i = 0; i < corners.Length; i++) line.SetPoint(i, corners[i]);

        var trail = Add<TrailRenderer>("Trail", 0, 0, -20);
        (trail.StartWidth, trail.Lifetime, trail.StartColor, trail.EndColor) = (16, 0.8f, Color.FromHex(0xFFE08A), Color.FromHex(0xE0663A, 0));
        trail.Object.Add<Circling>().Begin(7, speed: 3);
    }

    /// <summary>A second camera that draws into a texture, and the board that shows it.</summary>
    private static void AddOverview()
    {
        var picture = new RenderTexture("Overview", 300, 225);
        var camera = new SceneObject("Overview camera").Add<Camera>();
        (camera.Size, camera.ClearColor, camera.Target) = (900, Color.FromHex(0x15181D), picture);

        var board = Add<MeshRenderer>("Overview board", 400, 265, -30);
        board.Texture = picture.Texture;
        AddQuad(board.Mesh, new Rect(-150, -112, 300, 225), Color.White.Premultiplied(), Color.White.Premultiplied());
        board.Object.Layer = Layers.Gui;
        camera.LayerMask = ~(1 << Layers.Gui); // otherwise it would show itself
    }

    private static T Add<T>(string name, float x, float y, float z) where T : Component, new()
    {
        var o = new SceneObject(name);
        o.Transform.Position = new Vector3(x, y, z);
        return o.Add<T>();
    }

    private static void AddQuad(Mesh mesh, Rect area, Color32 bottom, Color32 top)
    {
        var a = mesh.Add(new Vector2(area.X, area.Y), new Vector2(0, 1), bottom);
        var b = mesh.Add(new Vector2(area.Right, area.Y), new Vector2(1, 1), bottom);
        var c = mesh.Add(new Vector2(area.Right, area.Top), new Vector2(1, 0), top);
        var d = mesh.Add(new Vector2(area.X, area.Top), new Vector2(0, 0), top);
        mesh.AddTriangle(a, b, c);
        mesh.AddTriangle(a, c, d);
    }

    /// <summary>A shaded ball with a soft edge and premultiplied alpha.</summary>
    private static Texture Ball(string name, Color color)
    {
        const int size = 96;
        var pixels = new byte[size * size * 4];
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var at = new Vector2(x + 0.5f, y + 0.5f) / size * 2 - Vector2.One;
                var alpha = Math.Clamp((1 - at.Length()) * size / 2, 0, 1);
                var light = 1.15f - Vector2.Distance(at, new Vector2(-0.35f, -0.45f)) * 0.55f;
                var texel = new Color(color.R * light, color.G * light, color.B * light, alpha).Premultiplied();
                var i = (y * size + x) * 4;
                (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (texel.R, texel.G, texel.B, texel.A);
            }

        return Texture.FromPixels(name, size, size, pixels);
    }

    /// <summary>Walks along an ellipse. The lower it is on the screen, the nearer it is.</summary>
    internal sealed class Circling : Component
    {
        private float angle, speed;
        private Vector2 center, radius;

        public void Begin(int number, float speed = 0.6f)
        {
            this.speed = speed * (number % 2 == 0 ? 1 : -1);
            angle = number * 0.7f;
            center = new Vector2(number * 97 % 800 - 400, -130);
            radius = new Vector2(60 + number * 13 % 120, 40 + number * 29 % 110);
        }

        protected override void OnPhysicsStep()
        {
            angle += speed * Time.Delta;
            var place = center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
            Transform.Position = new Vector3(place, Math.Min(place.Y, 999));
        }
    }
}
