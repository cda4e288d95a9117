using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Fills a canvas with cells, each for one tool of the toolbox with its name below. Its buttons press themselves every few seconds.</summary>
internal abstract class PanelShow : Component
{
    protected const float ButtonWidth = 120, ButtonHeight = 34;

    private const int Columns = 4;
    private const float Width = 290, Height = 78;
    private static readonly Vector2 first = new(-435, 300);

    private readonly Accumulator pause = new() { total = 2 };
    private readonly List<Button> buttons = [];
    private Canvas canvas = null!;
    private int cells;

    protected override void OnStart()
    {
        canvas = Widgets.Canvas("Canvas");
        SetUp();
    }

    protected override void OnFrame()
    {
        if (!pause.IsDue(Time.Delta)) return;
        foreach (var button in buttons) button.Clicked.Raise();
    }

    /// <summary>Adds all cells.</summary>
    protected abstract void SetUp();

    protected void PressAgain(Button button) => buttons.Add(button);

    protected Button AddButton(RectTransform cell, string text)
    {
        var button = Widgets.Button(cell, text, Tone.Blue, -60, 0, ButtonWidth, ButtonHeight);
        buttons.Add(button);
        return button;
    }

    /// <param name="template">In the folder developer/toolbox.</param>
    protected void Add<T>(string template, Action<SceneObject> use) => Add<T>(cell =>
    {
        var made = Assets.LoadTemplate("developer/toolbox/" + template)!.Instantiate(cell.Object);
        Work.Call(this, 0.1f, () => use(made)); // the cell isn't shown yet
        made.GetAllInChildren(buttons, includeInactive: true);
    });

    protected void Add<T>(Action<RectTransform> fill)
    {
        var place = first + new Vector2(cells % Columns * Width, -(cells / Columns) * Height);
        cells++;
        Widgets.Label(canvas, typeof(T).Name, 13, place.X, place.Y - 32, Width, 18);
        var cell = Widgets.Box(canvas, typeof(T).Name, place.X, place.Y, Width, Height);
        cell.Object.SetActive(false); // until the tool is complete
        fill(cell);
        cell.Object.SetActive(true);
    }
}
