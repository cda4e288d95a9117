using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Makes a panel transparent while a unit that the player can see is behind it, or while the pointer is on it.</summary>
[Requires(typeof(CanvasGroup))]
public sealed class FadesOverUnitsScript : Component
{
    private const float FadeSpeed = 3, AlphaOverSignal = 0.35f, Clear = 0.9f;

    /// <summary>The area that covers the battle.</summary>
    public RectTransform area = null!;

    public float fadedAlpha = 0.4f;

    /// <summary>If set, only this becomes transparent, so that the panel's texts stay readable.</summary>
    public Image? background;

    /// <summary>For texts that should fade too, as soon as they are in front of something that nobody may miss.</summary>
    public float textAlphaOverSignal = 1;

    /// <summary>
    /// If set, its texts fade too over a unit, but only once there was the time to read them. Not over the player's own buildings: they would stay behind it,
    /// and he could no longer click it.
    /// </summary>
    public NotificationViewScript? banner;

    public float textAlphaOnceRead = 1;

    /// <summary>Lower than 1 for a panel that clicks go through: the player is aiming at something behind it.</summary>
    public float alphaUnderPointer = 1;

    /// <summary>If true, only the player's own units count.</summary>
    public bool onlyOurs;

    /// <summary>If true, only the boss counts, for what should stay clear otherwise.</summary>
    public bool onlyBoss;

    /// <summary>If true, nobody may miss an enemy who comes behind it.</summary>
    public bool showsAttackers;

    /// <summary>The enemy who counts nevertheless: the player has to see where his attacks start.</summary>
    [NotAuthored] public HealthBehaviour? boss;

    /// <summary>False while its texts are transparent too.</summary>
    public bool IsClear => group.Alpha >= Clear;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private CanvasGroup group = null!;
    private bool covers, hidesUnit, coversSignal;

    protected override void OnCreate() => group = Get<CanvasGroup>()!;

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (look.IsReady())
        {
            look.Reset();
            coversSignal = area.Object.ActiveInScene && !ScreenPlan.ForPanels.IsFree(HudPanels.GetScreenArea(area));
            covers = area.Object.ActiveInScene && UnitsBehindPanels.IsSomebodyBehind(area, Vector2.Zero, onlyOurs, boss, onlyBoss);
            coversSignal |= covers && showsAttackers && UnitsBehindPanels.IsSomebodyBehind(area, Vector2.Zero, onlyAttackers: true);
            hidesUnit = covers && banner != null && UnitsBehindPanels.IsSomebodyBehind(area, Vector2.Zero, ownBuildingsCount: false);
        }
        var wanted = coversSignal ? AlphaOverSignal : covers ? fadedAlpha : 1;
        if (alphaUnderPointer < wanted && area.Object.ActiveInScene && HudPanels.GetScreenArea(area).Contains(Input.Pointer)) wanted = alphaUnderPointer;
        if (background == null)
        {
            Fade(group, wanted);
            return;
        }
        Fade(background, wanted);
        Fade(group, coversSignal ? textAlphaOverSignal : hidesUnit && banner is { Exists: true, Unread: null } ? textAlphaOnceRead : 1);
    }

    private static void Fade(IFadable part, float wanted)
    {
        var step = FadeSpeed * Time.UnscaledDelta;
        part.Alpha += Math.Clamp(wanted - part.Alpha, -step, step);
    }
}
