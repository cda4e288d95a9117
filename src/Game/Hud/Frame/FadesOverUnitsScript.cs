using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Lets the battle be seen through a panel as long as somebody whom the player sees stands behind it.</summary>
[Requires(typeof(CanvasGroup))]
public sealed class FadesOverUnitsScript : Component
{
    private const float FadeSpeed = 3;

    /// <summary>What covers the battle.</summary>
    public RectTransform area = null!;

    public float fadedAlpha = 0.4f;

    /// <summary>Enemies may stay behind it.</summary>
    public bool onlyOurs;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private CanvasGroup group = null!; // from its creation on
    private bool covers;

    protected override void OnCreate() => group = Get<CanvasGroup>()!;

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (look.IsReady())
        {
            look.Reset();
            covers = area.Object.ActiveInScene && UnitsBehindPanels.IsSomebodyBehind(area, Vector2.Zero, onlyOurs);
        }
        var step = FadeSpeed * Time.UnscaledDelta;
        group.Alpha += Math.Clamp((covers ? fadedAlpha : 1) - group.Alpha, -step, step);
    }
}
