using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Figures.Units;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Icons;

/// <summary>
/// Faces on their buttons: "portrait_army_marine_round", "_square", and either of them followed by "_locked". Units appear in the
/// frame exactly as in battles, so a new figure automatically has a portrait. Heroes have their own.
/// </summary>
public sealed class PortraitPictures : IPictureSource
{
    private const string Sheet = "portraits";
    private const float Opening = 54; // the opening of the frame

    private static readonly IconFrame[] frames = [IconFrame.Round, IconFrame.Square];
    private static readonly IconState[] states = [IconState.Ready, IconState.Locked];

    private static readonly Dictionary<string, Tone> groundOfSheet = new()
    {
        ["figures_army"] = Grounds.Night, ["figures_convoy"] = Grounds.Night, ["figures_fellwright"] = Grounds.Brood,
        ["figures_peripheral"] = Grounds.Machine, ["figures_raad"] = Grounds.Stone, ["figures_natives"] = Grounds.Earth,
        ["figures_king"] = Grounds.Earth, ["figures_old_alpha"] = Grounds.Earth
    };

    public IEnumerable<string> DrawsWith => ["Figures"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. HeroHeads.All.SelectMany(static head => Framed(head.Name, Backdrop(head), head.Draw)),
        .. BossPortraits.All.SelectMany(static boss => Framed(boss.Name, boss.Ground, boss.Draw)),
        .. FigureBook.Sources.Where(static source => groundOfSheet.ContainsKey(source.Sheet)).SelectMany(static source =>
            source.Figures.Where(static figure => figure.Motions.Count > 0 && !Undressed.All.Contains(figure))
                .DistinctBy(static figure => figure.Name + figure.Postfix).SelectMany(figure => OfFigure(figure, groundOfSheet[source.Sheet])))
    ];

    public IEnumerable<Clip> Clips() => [];

    private static IEnumerable<Picture> OfFigure(Figure figure, Tone ground)
    {
        figure = figure with { IsClose = true };
        var view = new Lazy<SKRect>(() => Look(figure));
        return Framed(figure.Name + figure.Postfix, ground, canvas =>
        {
            var seen = view.Value;
            var zoom = Opening / seen.Width;
            canvas.Save();
            canvas.Scale(zoom);
            canvas.Translate(-seen.MidX, -seen.MidY);
            figure.Draw(canvas, figure.Motions[0].At(0));
            canvas.Restore();
        });
    }

    /// <summary>Soldiers are shown from the waist up, all others in full.</summary>
    private static SKRect Look(Figure figure)
    {
        var side = 2 * (int)MathF.Ceiling(figure.Reach * figure.Scale);
        var reach = ContactSheet.Reach(new Picture("", figure.Name, side, side, canvas => figure.Draw(canvas, figure.Motions[0].At(0))), alpha: 250);
        var upright = figure.Rig == Soldier.Draw || figure.Weapon != null && reach.Height > reach.Width * 1.05f;
        var size = upright ? reach.Height * .6f : Math.Max(reach.Width, reach.Height) * .96f;
        var middle = upright ? reach.Top + size * .48f : reach.MidY;
        var across = upright ? 1 : reach.MidX; // a gun held forward must not push the head aside
        return SKRect.Create(across - size / 2, middle - size / 2, size, size);
    }

    private static IEnumerable<Picture> Framed(string name, Tone ground, Action<SKCanvas> art) =>
        from frame in frames
        from state in states
        select new Picture(Sheet, $"portrait_{name}_{frame.Name}{IconPictures.Ending(state)}",
            IconFrame.Size, IconFrame.Size, canvas => frame.Draw(canvas, ground, state, art, showsFace: true));

    /// <summary>Dark, with a rim in the hero's color.</summary>
    private static Tone Backdrop(HeroHead head) =>
        new(Colour.Mix(head.Suit.Dark, 0x3a4466, .35f), Colour.Mix(head.Suit.Base, head.Suit.Light, .6f), Colour.Mix(head.Suit.Dark, 0x1f2539, .62f));
}
