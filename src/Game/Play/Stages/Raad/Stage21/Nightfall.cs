using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// Karst drinks the daylight: night closes in on him from all sides. Then only his chest, the fires and the soldiers' lamps still light the ground.
/// </summary>
public sealed class Nightfall : Component
{
    private const float Depth = 4980; // above everything that is painted on the ground, and below what lies on it

    // World units.
    private const float Cell = 20;
    private const float Dusk = 150; // between daylight and night
    private const float Chest = 330; // how far Karst's chest shines
    private const float Portal = 210, Fire = 260, Lamp = 130, Eyes = 70, Flicker = 20;

    private const float Darkness = 0.82f, Tint = 0.4f; // how strongly night and light color the ground
    private const float Pulse = 0.4f; // per second: how often his chest and the fires flicker
    private const float BetweenLamps = 0.12f; // seconds, because not everybody finds the switch at once

    private static readonly Color night = Color.FromHex(0x070419), ember = Color.FromHex(0xb8481a), water = Color.FromHex(0x2f9dff),
        bulb = Color.FromHex(0xeba036), violet = Color.FromHex(0x8a4dff);

    private readonly List<Light> lights = [];

    /// <summary>In scene coordinates.</summary>
    public Rect area;

    /// <summary>How long it takes to fall, and to end.</summary>
    public float seconds = 5;

    /// <summary>The figure whose chest shines from this object's position. While he is down, his portal does.</summary>
    public RaadBossExoSkeletonModel karst = null!;

    /// <summary>The fires that show him the way light the ground too.</summary>
    public KingInTheDark king = null!;

    private MeshRenderer shade = null!;
    private float day; // how far from him it still reaches
    private double firstLamp = double.PositiveInfinity; // when it is switched on
    private float glow; // of his chest, from 0 to 1

    private readonly record struct Light(Vector2 Place, float Reach, Color Color);

    public bool IsDark => shade.Visible;

    private float Farthest => new Vector2(area.Width, area.Height).Length();

    public void Fall()
    {
        shade.Visible = true;
        day = Farthest; // or it would be dark for a moment before it gets dark
        Tween.Value(Object, day, -Dusk, seconds, reach => day = reach).Ease(Easing.QuadOut);
    }

    public void SwitchLampsOn() => firstLamp = Time.Now;

    /// <summary>He gives the light back.</summary>
    public void End() => Tween.Value(Object, day, Farthest, seconds, reach => day = reach).Ease(Easing.QuadIn).OnComplete(() => shade.Visible = false);

    protected override void OnCreate()
    {
        shade = new SceneObject("Shade", Object).Add<MeshRenderer>();
        shade.Visible = false;
        shade.Transform.Place(new Vector3(0, 0, Depth));
        GroundGrid.Fill(shade.Mesh, area, Cell);
    }

    protected override void OnFrame()
    {
        if (!shade.Visible) return;
        glow = Math.Clamp(glow + (karst.body.AnimationName == RaadBossModelImpl.ANIM_DEAD ? -Time.Delta : Time.Delta), 0, 1);
        var here = Transform.Position.ToVector2();
        FindLights(here);
        foreach (ref var corner in shade.Mesh.Vertices) corner.Color = GetShade(corner.Place, here);
    }

    private void FindLights(Vector2 here)
    {
        var world = UniqueGameObjects.GetWorld()!;
        lights.Clear();
        var flicker = Flicker * (float)Math.Sin(Time.Now * Pulse * Math.Tau);
        if (glow > 0) lights.Add(new(here, glow * (Chest + flicker), ember));
        if (glow < 1) lights.Add(new(here, (1 - glow) * Portal, water));
        foreach (var fire in king.fires)
            if (fire.IsBurning) lights.Add(new(fire.Transform.Position.ToVector2(), Fire + flicker, bulb));
        var soldiers = world.GetPlayerUnits(Players.PLAYER_0);
        var lit = Math.Clamp((Time.Now - firstLamp) / BetweenLamps, 0, soldiers.Count);
        for (var i = 0; i < (int)lit; i++) lights.Add(new(soldiers[i].GetPosition(), Lamp, bulb));
        foreach (var raad in world.GetPlayerUnits(Players.PLAYER_1)) lights.Add(new(raad.GetPosition(), Eyes, violet));
    }

    private Color32 GetShade(Vector2 place, Vector2 here)
    {
        var dark = Math.Clamp((MathF.Sqrt(Utils.DistancePerspectiveSqr(here, place)) - day) / Dusk, 0, 1);
        if (dark <= 0) return default;
        var (brightest, color) = (0f, bulb);
        foreach (var light in lights)
        {
            var power = 1 - Utils.DistancePerspectiveSqr(light.Place, place) / (light.Reach * light.Reach);
            if (power > 0 && power * power > brightest) (brightest, color) = (power * power, light.Color);
        }
        var shade = Color.Lerp(night, color, brightest);
        return (shade with { A = dark * float.Lerp(Darkness, Tint, brightest) }).Premultiplied();
    }
}
