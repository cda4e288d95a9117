using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Icons;

/// <summary>
/// Icons as sprites: "icon_heal" alone, "icon_heal_round" and "icon_heal_square" on their buttons, followed by "_pressed",
/// "_poor" or "_locked" in other states. "icon_focus_round" is drawn around a selected one, and "icon_shade_round" darkens one.
/// </summary>
public sealed class IconPictures : IPictureSource
{
    private const string Sheet = "icons";

    private static readonly IconFrame[] frames = [IconFrame.Round, IconFrame.Square];

    public IEnumerable<Picture> Pictures() =>
    [
        .. IconBook.All.SelectMany(OfIcon),
        .. frames.SelectMany(static frame => (Picture[])
        [
            new(Sheet, "icon_focus_" + frame.Name, IconFrame.Size + 14, IconFrame.Size + 14, frame.DrawFocus),
            new(Sheet, "icon_shade_" + frame.Name, IconFrame.Size, IconFrame.Size, frame.DrawShade)
        ])
    ];

    public IEnumerable<Clip> Clips() => [];

    private static IEnumerable<Picture> OfIcon(Icon icon)
    {
        yield return New("", canvas => IconArt.Draw(canvas, icon.Art));
        foreach (var frame in frames)
            foreach (var state in Enum.GetValues<IconState>())
                yield return New($"_{frame.Name}{Ending(state)}", canvas => frame.Draw(canvas, icon.Ground, state, inner => IconArt.Draw(inner, icon.Art)));

        Picture New(string ending, Action<SKCanvas> draw) => new(Sheet, $"icon_{icon.Name}{ending}", IconFrame.Size, IconFrame.Size, draw);
    }

    internal static string Ending(IconState state) => state == IconState.Ready ? "" : "_" + state.ToString().ToLowerInvariant();
}
