using System.Numerics;
using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Makes canvases and simple widgets in code. Positions count from the center of the
/// parent until the rectangle is pinned elsewhere.
/// </summary>
public static class Widgets
{
    private const float OutlineShare = 0.11f; // relative to the font size
    private const float SignSize = 1.5f; // relative to the font size of the text beside it

    public static Canvas Canvas(string name, int order = 0)
    {
        var canvas = new SceneObject(name).Add<Canvas>();
        canvas.Order = order;
        canvas.Object.Add<CanvasRaycaster>();
        return canvas;
    }

    public static RectTransform Box(Component parent, string name, float x, float y, float width, float height)
    {
        var rect = new SceneObject(name, parent.Object).Add<RectTransform>();
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return rect;
    }

    public static Image Image(Component parent, SpriteHandle sprite, float x, float y, float width, float height)
    {
        var image = Box(parent, "Image", x, y, width, height).Object.Add<Image>();
        image.Sprite = sprite;
        return image;
    }

    public static Image Sliced(Component parent, SpriteHandle sprite, float x, float y, float width, float height)
    {
        var image = Image(parent, sprite, x, y, width, height);
        (image.Kind, image.Border) = (ImageKind.Sliced, Skin.Border);
        return image;
    }

    /// <summary>A panel. If it has a title, that is on its lighter strip.</summary>
    public static Image Panel(Component parent, string title, float x, float y, float width, float height)
    {
        var panel = Sliced(parent, title == "" ? Skin.Panel : Skin.TitledPanel, x, y, width, height);
        panel.Object.Name = "Panel";
        if (title == "") return panel;
        panel.Border = panel.Border with { W = panel.Border.W + Skin.TitleExtra };
        var label = Label(panel, title, 21, 0, 0, 0, 0);
        label.Style.Align = TextAlign.Left;
        (label.Rect.AnchorMin, label.Rect.AnchorMax) = (new Vector2(0, 1), Vector2.One);
        (label.Rect.OffsetMin, label.Rect.OffsetMax) = (new Vector2(22, -48), new Vector2(-22, -7));
        return panel;
    }

    /// <summary>White letters with a dark outline.</summary>
    public static Label Label(Component parent, string text, float size, float x, float y, float width, float height)
    {
        var label = Box(parent, "Label", x, y, width, height).Object.Add<Label>();
        (label.Text, label.Style.Size, label.Style.Outline) = (text, size, Math.Clamp(size * OutlineShare, 1.75f, 4.5f));
        return label;
    }

    /// <summary>Running text: soft, without an outline, starting at the upper left.</summary>
    public static Label Paragraph(Component parent, string text, float size, float x, float y, float width, float height)
    {
        var label = Label(parent, text, size, x, y, width, height);
        (label.Style.Font, label.Style.Outline, label.Style.LineSpacing) = (Fonts.Bold, 0, 1.12f);
        (label.Style.Align, label.Style.Anchor, label.Color) = (TextAlign.Left, TextAnchor.Top, Color.FromHex(0xc3cff0));
        return label;
    }

    public static Button Button(Component parent, string text, Tone tone, float x, float y, float width, float height)
    {
        var image = Sliced(parent, Skin.Button(tone), x, y, width, height);
        var button = AddButton(image, tone);
        image.Object.Name = $"Button {text}";
        var label = Label(image, text, Math.Min(height * 0.4f, 26), 0, 0, 0, 0);
        label.Rect.Stretch(12, 9, 12, 4);
        (label.Style.BestFit, label.Style.MinSize, label.Style.MaxSize) = (true, 8, label.Style.Size);
        return button;
    }

    /// <summary>A button with a sign in front of its text; both together are centered.</summary>
    public static Button Button(Component parent, SpriteHandle sign, string text, Tone tone, float x, float y, float width, float height)
    {
        var button = Button(parent, text, tone, x, y, width, height);
        var label = button.Object.GetInChildren<Label>()!;
        var (size, gap, letters) = (label.Style.Size * SignSize, label.Style.Size * 0.2f, label.PreferredWidth);
        label.Rect.OffsetMin += new Vector2(size * 0.8f + gap, 0); // signs have some space around them
        var image = Image(button, sign, -(letters + gap) / 2, 2.5f, size, size);
        (image.TakesPointer, image.Object.Name) = (false, "Sign");
        return button;
    }

    /// <summary>A round button, with room for one or two letters or an icon.</summary>
    public static Button Disc(Component parent, string text, Tone tone, float x, float y, float size)
    {
        var image = Image(parent, Skin.Disc(tone), x, y, size, size);
        var button = AddButton(image, tone, round: true);
        image.Object.Name = $"Button {text}";
        if (text != "") Label(image, text, size * 0.46f, 0, 0, 0, 0).Rect.Stretch();
        return button;
    }

    /// <summary>A progress bar, filled from the left. Returns the filling image, whose right anchor is the share.</summary>
    public static Image Bar(Component parent, Tone tone, float share, float x, float y, float width, float height)
    {
        var groove = Sliced(parent, Skin.Groove, x, y, width, height);
        var bar = Sliced(groove, Skin.Bar(tone), 0, 0, 0, 0);
        bar.Rect.Stretch(3, 3, 3, 3);
        bar.Rect.AnchorMax = new Vector2(share, 1);
        return bar;
    }

    /// <summary>A switch.</summary>
    public static Toggle Toggle(Component parent, bool isOn, float x, float y)
    {
        var toggle = Image(parent, default, x, y, 66, 36).Object.Add<Toggle>();
        toggle.IsOn = isOn;
        return toggle;
    }

    /// <summary>A slider that the player moves, from 0 to a maximum.</summary>
    public static Slider Slider(Component parent, Tone tone, float max, float value, float x, float y, float width)
    {
        var bar = Bar(parent, tone, 0, x, y, width, 24);
        bar.TakesPointer = false;
        var groove = bar.Rect.Outer!;
        var knob = Image(groove, Skin.Knob, 0, 0, 32, 32);
        (knob.TakesPointer, knob.Rect.AnchorMin, knob.Rect.AnchorMax) = (false, new Vector2(0, 0.5f), new Vector2(0, 0.5f));
        var slider = groove.Object.Add<Slider>();
        (slider.Fill, slider.Knob, slider.Max, slider.Value) = (bar.Rect, knob.Rect, max, value);
        return slider;
    }

    /// <summary>A choice between several texts, from a list that a click opens.</summary>
    public static DropDown DropDown(Component parent, IEnumerable<string> options, int index, float x, float y, float width, float height)
    {
        var button = Button(parent, "", Tone.Blue, x, y, width, height);
        var sign = Image(button, Skin.Get("glyph_down"), 0, 0, 0, 0);
        sign.TakesPointer = false;
        sign.Rect.Pin(new Vector2(1, 0.5f), new Vector2(-8, 2), new Vector2(height * 0.6f));
        var dropDown = button.Object.Add<DropDown>();
        dropDown.Options.AddRange(options);
        dropDown.Index = index;
        return dropDown;
    }

    /// <summary>A recessed area with content that scrolls up and down. The content is anchored to the center of its upper edge.</summary>
    public static ScrollView List(Component parent, float x, float y, float width, float height, float contentHeight)
    {
        var well = Sliced(parent, Skin.Well, x, y, width, height);
        var view = Image(well, default, 0, 0, 0, 0);
        view.Rect.Stretch(4, 4, 4, 4);
        view.Color = Color.Clear; // catches the pointer between the rows
        view.Object.Add<Mask>();
        var list = view.Object.Add<ScrollView>();
        list.Content = Box(view, "Content", 0, 0, 0, 0);
        list.Content.Pin(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(width - 8, contentHeight));
        var edge = Image(well, default, 0, 0, 0, 0);
        (edge.Rect.AnchorMin, edge.Rect.AnchorMax, edge.Color) = (new Vector2(1, 0), Vector2.One, Color.Clear);
        (edge.Rect.OffsetMin, edge.Rect.OffsetMax) = (new Vector2(-18, 0), Vector2.Zero);
        var thumb = Image(edge, Skin.ScrollThumb, 0, 0, 0, 0);
        (thumb.Kind, thumb.Border, thumb.TakesPointer) = (ImageKind.Sliced, new Vector4(5, 8, 5, 8), false);
        var bar = edge.Object.Add<ScrollBar>();
        (bar.View, bar.Thumb) = (list, thumb);
        return list;
    }

    /// <summary>
    /// Gives a button the pictures of its tone, either round or as wide as its rectangle. Everything on the button moves down
    /// with it. A button that marks the current choice can stay down.
    /// </summary>
    public static void Dress(Button button, Tone tone, bool round = false, bool staysDown = false)
    {
        SpriteHandle Look(WidgetState state) => round ? Skin.Disc(tone, state) : Skin.Button(tone, state);
        var image = button.Get<Image>()!;
        image.Sprite = Look(WidgetState.Normal);
        if (!round) (image.Kind, image.Border) = (ImageKind.Sliced, Skin.Border);
        var (down, shift) = (Look(WidgetState.Pressed), new Vector2(0, -4));
        (button.Normal.Sprite, button.Normal.ContentShift) = staysDown ? (down, shift) : default;
        (button.Hover.Sprite, button.Hover.ContentShift) = staysDown ? (down, shift) : (Look(WidgetState.Hover), default);
        (button.Pressed.Sprite, button.Pressed.ContentShift) = (down, shift);
        (button.Disabled.Sprite, button.Disabled.Greyed) = (Look(WidgetState.Disabled), false);
        button.ShowAgain();
    }

    private static Button AddButton(Image image, Tone tone, bool round = false)
    {
        var button = image.Object.Add<Button>();
        Dress(button, tone, round);
        return button;
    }
}
