using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Simple buttons below an object in the battle. Content defines their texts and the methods they call.</summary>
internal sealed class TrialButtons : Component
{
    private const string CanvasName = "Trials";
    private const float Height = 28, LetterWidth = 9, Margin = 26;

    public List<TrialButton> buttons = [];

    /// <summary>From the object to the center of the row.</summary>
    public Vector2 offset = new(0, -34);

    private RectTransform row = null!;
    private Camera camera = null!;

    protected override void OnStart()
    {
        camera = UniqueGameObjects.GetWorldCamera()!;
        var canvas = GameObjectExtensions.Find<Canvas>(CanvasName);
        if (canvas == null) canvas = Widgets.Canvas(CanvasName, order: -1);
        row = Widgets.Box(canvas, Object.Name, 0, 0, 0, 0);
        var widths = buttons.ConvertAll(button => button.text.Length * LetterWidth + Margin);
        var x = -widths.Sum() / 2;
        for (var i = 0; i < buttons.Count; i++)
        {
            var button = buttons[i];
            Widgets.Button(row, button.text, Tone.Gold, x + widths[i] / 2, 0, widths[i] - 2, Height).Clicked.Add(() => button.press.Call());
            x += widths[i];
        }
    }

    protected override void OnLateFrame() => row.Pin(Vector2.Zero, camera.WorldToScreen(Transform.Shown.ToVector2() + offset), Vector2.Zero);

    protected override void OnEnable()
    {
        if (row != null) row.Object.SetActive(true);
    }

    protected override void OnDisable()
    {
        if (row != null) row.Object.SetActive(false);
    }

    protected override void OnDestroy()
    {
        if (row != null) row.Object.Destroy();
    }
}

internal sealed class TrialButton
{
    public string text = "";
    public MethodReference press = null!;
}
