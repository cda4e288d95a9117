using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Lets the battle be seen through a panel as long as somebody whom the player sees stands behind it. An empty site is nobody.</summary>
[Requires(typeof(CanvasGroup))]
public sealed class FadesOverUnitsScript : Component
{
    private const float FadeSpeed = 3;

    /// <summary>What covers the battle.</summary>
    public RectTransform area = null!;

    public float fadedAlpha = 0.4f;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private readonly List<TargetableBehaviour> units = [];
    private CanvasGroup group = null!; // from its creation on
    private bool covers;

    protected override void OnCreate() => group = Get<CanvasGroup>()!;

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (look.IsReady())
        {
            look.Reset();
            covers = area.Object.ActiveInScene && CoversSomebody();
        }
        var step = FadeSpeed * Time.UnscaledDelta;
        group.Alpha += Math.Clamp((covers ? fadedAlpha : 1) - group.Alpha, -step, step);
    }

    private bool CoversSomebody()
    {
        var (world, camera, vision) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetWorldCamera(), VisionSystemScript.Instance);
        if (world == null || camera == null) return false;
        var (place, scale) = (area.Transform.Position, area.Transform.WorldScale);
        var covered = new Rect(place.X + area.Area.X * scale.X, place.Y + area.Area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
            if (unit.IsTargetable() && covered.Overlaps(GetScreenArea(unit, camera)) && (vision == null || vision.GetPlayerVision(0).InsideVision(unit.GetPosition()))) return true;
        return false;
    }

    /// <summary>From the feet to the head.</summary>
    private static Rect GetScreenArea(TargetableBehaviour unit, Camera camera)
    {
        var body = TargetableBehaviour.TargetableToBounds(unit);
        var (low, high) = (camera.WorldToScreen(body.Min.ToVector2()), camera.WorldToScreen(body.Max.ToVector2()));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
