using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Every widget of the interface, to look at and to try out.</summary>
internal static class InterfaceScene
{
    public static void Build()
    {
        var camera = new SceneObject("WorldCamera").Add<Camera>();
        camera.ClearColor = Color.FromHex(0x6b5a48);

        var icons = new SceneObject("Icons");
        icons.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/icons";
        icons.Add<SpriteResourceManager>();

        var canvas = Widgets.Canvas("Canvas");
        AddButtons(canvas);
        AddBars(canvas);
        AddList(canvas);
        AddTexts(canvas);
        AddOptions(canvas);
        Widgets.Box(canvas, "Victory", 95, 242, 440, 260).Object.Add<VictoryPicture>();
        AddWindow(canvas);
        AddWorldSign();
    }

    private static void AddButtons(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "Buttons", 0, 0, 440, 300);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(16, -16), new Vector2(440, 300));
        var said = Widgets.Label(panel, "Click a button", 18, 0, -122, 400, 30);
        var clicks = 0;

        Widgets.Button(panel, Skin.Get("glyph_next"), "Continue", Tone.Green, -105, 60, 200, 62).Clicked.Add(() => said.Text = $"{++clicks} clicks");
        Widgets.Button(panel, Skin.Get("glyph_restart"), "Restart", Tone.Blue, 105, 60, 200, 62).Clicked.Add(() => said.Text = $"{++clicks} clicks");
        Widgets.Button(panel, "A rather long text", Tone.Gold, -105, -8, 200, 50);
        Widgets.Button(panel, "Locked", Tone.Red, 105, -8, 200, 50).Interactable = false;

        var x = -170f;
        foreach (var tone in Enum.GetValues<Tone>())
        {
            Widgets.Disc(panel, $"{(int)tone + 1}", tone, x, -74, 56);
            x += 68;
        }
    }

    private static void AddBars(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "Images", 0, 0, 440, 190);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(16, -326), new Vector2(440, 190));
        AddBar(panel, Tone.Gold, 0.72f, "648 / 900", 22);
        AddBar(panel, Tone.Red, 0.35f, "35 %", -14);

        Widgets.Disc(panel, "Q", Tone.Violet, -176, -58, 56).Object.Add<CooldownShade>();
        var grey = Widgets.Image(panel, Skin.Disc(Tone.Gold), -110, -58, 56, 56);
        grey.Greyed = true;
        var turned = Widgets.Sliced(panel, Skin.Button(Tone.Green), -20, -58, 70, 44);
        turned.Transform.LocalAngle = 12;
        var faded = Widgets.Button(panel, "Half there", Tone.Blue, 110, -58, 150, 50);
        faded.Object.Add<CanvasGroup>().Alpha = 0.5f;
    }

    private static void AddBar(Image panel, Tone tone, float share, string text, float y)
    {
        Widgets.Bar(panel, tone, share, 0, y, 400, 28);
        Widgets.Label(panel, text, 17, 0, y, 200, 26);
    }

    private static void AddList(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "Scroll view", 0, 0, 280, 360);
        panel.Rect.Pin(Vector2.One, new Vector2(-16, -16), new Vector2(280, 360));
        var content = Widgets.List(panel, 0, -18, 248, 286, 20 * 56 + 12).Content;
        for (var i = 0; i < 20; i++)
        {
            var row = Widgets.Button(content, $"Stage {i + 1}", i == 2 ? Tone.Gold : Tone.Blue, 0, 0, 220, 50);
            row.Get<RectTransform>()!.Pin(new Vector2(0.5f, 1), new Vector2(0, -8 - i * 56), new Vector2(220, 50));
        }
    }

    private static void AddOptions(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "", 0, 0, 280, 156);
        panel.Rect.Pin(Vector2.One, new Vector2(-16, -386), new Vector2(280, 156));
        Widgets.DropDown(panel, ["Easy", "Normal", "Veteran", "Impossible"], 1, 0, -44, 230, 46);
        var said = Widgets.Label(panel, "50 %", 18, 60, 46, 100, 30);
        var slider = Widgets.Slider(panel, Tone.Blue, 100, 50, 0, 8, 230);
        slider.Changed.Add(value => said.Text = $"{value:0} %");
        Widgets.Toggle(panel, isOn: true, -80, 46).Changed.Add(isOn => slider.Object.SetActive(isOn));
    }

    private static void AddTexts(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "", 0, 0, 440, 220);
        panel.Rect.Pin(Vector2.Zero, new Vector2(16, 16), new Vector2(440, 220));
        Widgets.Paragraph(panel, "Take the relay and keep it until the dropships have landed. The swarm comes along the eastern road.", 17, 0, 48, 396, 90);
        var right = Widgets.Label(panel, "+240 experience", 18, 0, 10, 396, 24);
        (right.Style.Align, right.Color) = (TextAlign.Right, Color.FromHex(0xb4f08a));
        Widgets.Label(panel, "守住中继站 · Держать · Größe", 20, 0, -24, 396, 30);
        Widgets.Label(panel, "2450", 48, 0, -70, 396, 60);
    }

    /// <summary>A window on its own layer, shown and hidden by states. Escape closes it.</summary>
    private static void AddWindow(Canvas canvas)
    {
        var layer = Widgets.Canvas("Windows", 10);
        var window = Widgets.Panel(layer, "A window", 90, -30, 330, 220);
        Widgets.Paragraph(window, "Escape or the red button closes it; it can be dragged.", 17, 0, 10, 280, 60);
        window.Object.Add<DraggedAbout>();

        var animator = window.Object.Add<StateAnimator>();
        animator.States.Add(new AnimatorState { Name = "Show", Length = 0.3f, Motion = Motion.PopIn });
        var hide = new AnimatorState { Name = "Hide", Length = 0.2f, Motion = Motion.PopOut };
        hide.Tracks.Add(new AnimatorTrack { Property = AnimatedProperty.Active, Keys = [new(0, 1), new(0.2f, 0, Easing.Linear)] });
        animator.States.Add(hide);
        animator.FirstState = "Show";

        void Close() => animator.Play("Hide");
        window.Object.Add<EscapeTaker>().Taken.Add(Close);
        var close = Widgets.Disc(window, "×", Tone.Red, 0, 0, 44);
        close.Get<RectTransform>()!.Pin(Vector2.One, new Vector2(6, 6), new Vector2(44, 44));
        close.Clicked.Add(Close);
        Widgets.Button(window, "Fine", Tone.Green, 0, -66, 150, 50).Clicked.Add(Close);

        var open = Widgets.Button(canvas, "Open the window", Tone.Violet, 0, 0, 220, 56);
        open.Get<RectTransform>()!.Pin(new Vector2(1, 0), new Vector2(-16, 16), new Vector2(220, 56));
        open.Clicked.Add(() => window.Object.SetActive(true));
    }

    /// <summary>A canvas among the sprites. Clicks reach it through the camera.</summary>
    private static void AddWorldSign()
    {
        var sign = Widgets.Canvas("Sign");
        sign.Mode = CanvasMode.World;
        sign.Rect.SizeDelta = new Vector2(200, 80);
        sign.Rect.AnchoredPosition = new Vector2(360, -190);
        sign.Transform.LocalAngle = -6;
        var button = Widgets.Button(sign, "In the world", Tone.Gold, 0, 0, 190, 60);
        button.Clicked.Add(() => sign.Transform.LocalAngle -= 6);

        var text = new SceneObject("Text").Add<TextMesh>();
        text.Transform.Position = new Vector3(360, -130, 0);
        (text.Text, text.Style.Size, text.Style.Outline) = ("A text in the world", 20, 2);
    }
}
