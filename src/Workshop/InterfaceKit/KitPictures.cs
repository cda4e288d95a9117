using Quellmarch.Engine.Interface;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using Tint = Quellmarch.Engine.Interface.Tone;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>
/// The sprites from which screens and the HUD are built. <see cref="Skin"/> names those that its widgets show. Pictures that
/// stretch keep <see cref="Skin.Edge"/> units on each side.
/// </summary>
public sealed class KitPictures : IPictureSource
{
    private const string Sheet = "interface";
    private const int Side = (int)Skin.Edge * 2 + 4;
    private const int Round = 52;
    private const int GlyphSize = 60;

    private static readonly WidgetState[] states = [WidgetState.Normal, WidgetState.Hover, WidgetState.Pressed];

    public IEnumerable<Picture> Pictures() =>
    [
        .. Plates(), .. Tints.All.Keys.SelectMany(Coloured), .. Controls(), .. Prizes(), .. Signs(), .. HudPictures.All, .. EdgePictures.All,
    ];

    public IEnumerable<Clip> Clips() => [];

    private static IEnumerable<Picture> Plates() =>
    [
        New(SkinNames.Panel, Side, Side, static (canvas, area) => Panels.Panel(canvas, area, 12)),
        New(SkinNames.TitledPanel, Side, Side + (int)Skin.TitleExtra, static (canvas, area) => Panels.Panel(canvas, area, 40)),
        New(SkinNames.Well, Side, Side, Panels.Well),
        New(SkinNames.Groove, Side, Side, Panels.Groove),
        New("kit_pill", Side, Side, static (canvas, area) => Panels.Panel(canvas, area, 21)),
        New("kit_price", Side, Side, static (canvas, area) => canvas.Box(area, Skin.Edge, Colour.Ink)),
        New("kit_tooltip", Side, Side, Panels.Tooltip),
        New("kit_tooltip_arrow", 20, 28, static (canvas, area) => Panels.Arrow(canvas, area, 0xe8eefc)),
        New("kit_panel_arrow", 20, 28, static (canvas, area) => Panels.Arrow(canvas, area, KitCanvas.PanelEdge)),
        New("kit_focus", Side, Side, Panels.Focus),
        New("kit_door", Side, Side, Panels.Door),
        New("kit_door_lock", 220, 220, static (canvas, _) => Panels.DoorLock(canvas)),
        New("kit_night", 24, 64, Panels.Night),
        New("kit_hangar", 24, 64, Panels.Hangar),
        New("kit_tab", Side, Side, static (canvas, area) => Panels.Tab(canvas, area, open: false)),
        New("kit_tab_open", Side, Side, static (canvas, area) => Panels.Tab(canvas, area, open: true))
    ];

    private static IEnumerable<Picture> Coloured(Tint tint)
    {
        var tone = Tints.All[tint];
        var name = tint.ToString().ToLowerInvariant();
        return
        [
            New(SkinNames.Bar(tint), Side, Side, (canvas, area) => Panels.Bar(canvas, area, tone)),
            New("kit_badge_" + name, 32, 32, (canvas, area) => Buttons.Badge(canvas, area, tone)),
            New("kit_ribbon_" + name, 200, 84, (canvas, area) => Rewards.Ribbon(canvas, area, tone)),
            .. states.SelectMany(state =>
            {
                var shown = state == WidgetState.Hover ? tone with { Base = Colour.Mix(tone.Base, tone.Light, .3f) } : tone;
                var pressed = state == WidgetState.Pressed;
                return (Picture[])
                [
                    New(SkinNames.Button(tint, state), Side, Side, (canvas, area) => Buttons.Button(canvas, area, shown, pressed)),
                    New(SkinNames.Disc(tint, state), Round, Round, (canvas, area) => Buttons.Disc(canvas, area, shown, pressed))
                ];
            })
        ];
    }

    private static IEnumerable<Picture> Controls() =>
    [
        New(SkinNames.Shade, Round, Round, static (canvas, _) => canvas.Disc(0, 0, Round / 2f - KitCanvas.Ink, 0x0b0d18, .65f)),
        New(SkinNames.ScrollThumb, 12, Side, Buttons.ScrollThumb),
        New(SkinNames.Knob, 32, 32, Buttons.Knob),
        New(SkinNames.Toggle(false), 66, 36, static (canvas, area) => Buttons.Toggle(canvas, area, on: false)),
        New(SkinNames.Toggle(true), 66, 36, static (canvas, area) => Buttons.Toggle(canvas, area, on: true)),
        New("gui_notification_assets_0005", 34, 34, static (canvas, area) => Buttons.CheckBox(canvas, area, ticked: false)),
        New("gui_notification_assets_0006", 34, 34, static (canvas, area) => Buttons.CheckBox(canvas, area, ticked: true)),
        New("kit_pip", 32, 15, static (canvas, area) => Buttons.Pip(canvas, area, on: false)),
        New("kit_pip_on", 32, 15, static (canvas, area) => Buttons.Pip(canvas, area, on: true))
    ];

    private static IEnumerable<Picture> Prizes() =>
    [
        New("kit_medal", 112, 144, static (canvas, _) => Rewards.Medal(canvas, won: true)),
        New("kit_medal_missing", 112, 144, static (canvas, _) => Rewards.Medal(canvas, won: false)),
        New("kit_medal_broken", 148, 176, static (canvas, _) => Rewards.BrokenMedal(canvas)),
        New("kit_rays", 320, 320, static (canvas, _) => Rewards.Rays(canvas, 158)),
        New("kit_lightning", 320, 320, static (canvas, _) => Rewards.Lightning(canvas, 158)),
        New("kit_dusk", 64, 48, Panels.Dusk),
        New("kit_coin_large", 60, 60, static (canvas, _) => Large(canvas, Rewards.Coin)),
        New("kit_tech_point_large", 60, 66, static (canvas, _) => Large(canvas, Rewards.TechPoint)),
        New("kit_coin", 32, 32, static (canvas, _) => Rewards.Coin(canvas)),
        New("kit_tech_point", 32, 36, static (canvas, _) => Rewards.TechPoint(canvas)),
        New("kit_star_large", 64, 64, static (canvas, _) => Large(canvas, static star => Rewards.Star(star, won: true))),
        New("kit_star", 34, 34, static (canvas, _) => Rewards.Star(canvas, won: true)),
        New("kit_star_missing", 34, 34, static (canvas, _) => Rewards.Star(canvas, won: false))
    ];

    private static IEnumerable<Picture> Signs() =>
        Glyphs.All.Select(static glyph => New("glyph_" + glyph.Key, GlyphSize, GlyphSize, (canvas, _) => Glyphs.Draw(canvas, glyph.Value)));

    private static void Large(SKCanvas canvas, Action<SKCanvas> paint)
    {
        canvas.Scale(1.8f);
        paint(canvas);
    }

    private static Picture New(string name, int width, int height, Action<SKCanvas, SKRect> paint) =>
        new(Sheet, name, width, height, canvas => paint(canvas, new SKRect(-width / 2f, -height / 2f, width / 2f, height / 2f)));
}
