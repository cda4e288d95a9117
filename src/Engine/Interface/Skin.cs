using System.Numerics;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Interface;

/// <summary>Plain pictures for widgets that are made in code: test scenes, tools, messages. The game's own screens bring theirs.</summary>
public static class Skin
{
    private static readonly SkinSheet Sheet = SkinPainter.Paint();

    /// <summary>For <see cref="Image.Border"/> of everything here that stretches.</summary>
    public static Vector4 Border { get; } = new(SkinPainter.Edge, SkinPainter.Edge, SkinPainter.Edge, SkinPainter.Edge);

    public static SpriteHandle Panel => Sheet["Panel"];

    /// <summary>With a lighter strip for a title, 40 units high.</summary>
    public static SpriteHandle TitledPanel => Sheet["TitledPanel"];

    /// <summary>A hollow for lists and pictures.</summary>
    public static SpriteHandle Well => Sheet["Well"];

    /// <summary>The round-ended hollow of a bar.</summary>
    public static SpriteHandle Groove => Sheet["Groove"];

    /// <summary>What fills a bar in its groove.</summary>
    public static SpriteHandle Bar(Tone tone) => Sheet[$"Bar{tone}"];

    public static SpriteHandle Button(Tone tone, WidgetState state = WidgetState.Normal) => Sheet[$"Button{Name(tone, state)}"];

    public static SpriteHandle Disc(Tone tone, WidgetState state = WidgetState.Normal) => Sheet[$"Disc{Name(tone, state)}"];

    /// <summary>Darkens a disc that cools down: a radial filled image.</summary>
    public static SpriteHandle Shade => Sheet["Shade"];

    private static string Name(Tone tone, WidgetState state) => state == WidgetState.Disabled ? $"{Tone.Grey}{WidgetState.Normal}" : $"{tone}{state}";
}
