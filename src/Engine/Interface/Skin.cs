using System.Numerics;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Interface;

/// <summary>The pictures of the widgets that <see cref="Widgets"/> makes: the game's own, or plain ones if there are none.</summary>
public static class Skin
{
    /// <summary>How much of each side keeps its size in a picture that stretches.</summary>
    public const float Edge = 28;

    /// <summary>How much more a panel with a title keeps at the top.</summary>
    public const float TitleExtra = 20;

    private static readonly Lazy<SkinSheet> plain = new(SkinPainter.Paint);

    private static SpriteCollection? drawn;
    private static Func<SpriteCollection?>? source;

    /// <summary>Returns the sheet with the drawn pictures, named as in <see cref="SkinNames"/>. It is called when the first widget is made.</summary>
    public static Func<SpriteCollection?>? Source
    {
        set => (source, drawn) = (value, null);
    }

    /// <summary>The <see cref="Image.Border"/> for every picture here that stretches.</summary>
    public static Vector4 Border { get; } = new(Edge, Edge, Edge, Edge);

    public static SpriteHandle Panel => Get(SkinNames.Panel);

    /// <summary>A panel with a lighter strip for a title, 40 units high.</summary>
    public static SpriteHandle TitledPanel => Get(SkinNames.TitledPanel);

    /// <summary>A recessed area for lists and pictures.</summary>
    public static SpriteHandle Well => Get(SkinNames.Well);

    /// <summary>The recessed track of a bar, with round ends.</summary>
    public static SpriteHandle Groove => Get(SkinNames.Groove);

    /// <summary>Darkens a disc during its cooldown: a radial filled image.</summary>
    public static SpriteHandle Shade => Get(SkinNames.Shade);

    /// <summary>Shows the position in a list; its height is the visible part.</summary>
    public static SpriteHandle ScrollThumb => Get(SkinNames.ScrollThumb);

    /// <summary>The handle of a slider.</summary>
    public static SpriteHandle Knob => Get(SkinNames.Knob);

    public static SpriteHandle Toggle(bool isOn) => Get(SkinNames.Toggle(isOn));

    /// <summary>The part that fills a bar's groove.</summary>
    public static SpriteHandle Bar(Tone tone) => Get(SkinNames.Bar(tone));

    public static SpriteHandle Button(Tone tone, WidgetState state = WidgetState.Normal) => Get(SkinNames.Button(tone, state));

    public static SpriteHandle Disc(Tone tone, WidgetState state = WidgetState.Normal) => Get(SkinNames.Disc(tone, state));

    /// <summary>Any other picture of the sheet; unset if there are only plain ones.</summary>
    public static SpriteHandle Get(string name)
    {
        if (source != null) (drawn, source) = (source(), null);
        var index = drawn?.IndexOf(name) ?? -1;
        return index >= 0 ? new SpriteHandle(drawn, index) : plain.Value.Find(name);
    }
}
