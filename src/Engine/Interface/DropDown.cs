using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// A choice between several texts, on a button. A click opens the list below it. A click on an entry selects it; a click
/// elsewhere or Escape changes nothing.
/// </summary>
public sealed class DropDown : Component
{
    private const int Above = 1; // the canvas around it
    private const float RowHeight = 44, Gap = 4, Most = 6; // Most: rows visible at the same time
    private const float Everywhere = 8000;

    public List<string> Options = [];

    [Authored] private int index;

    private SceneObject? list; // only while it is open

    /// <summary>The player has made a choice.</summary>
    public Event<int> Changed { get; } = new();

    public int Index
    {
        get => index;
        set
        {
            index = value;
            Show();
        }
    }

    public bool IsOpen => list is SceneObject { Exists: true };

    /// <summary>Call this when its texts have changed.</summary>
    public void Show()
    {
        if (Object.GetInChildren<Label>() is Label label) label.Text = index >= 0 && index < Options.Count ? Options[index] : "";
    }

    protected override void OnCreate()
    {
        if (Get<Button>() is Button button) button.Clicked.Add(Open);
        Show();
    }

    protected override void OnDisable() => Close();

    private void Open()
    {
        if (Options.Count == 0) return;
        Close();
        var layer = Widgets.Box(this, "Options", 0, 0, 0, 0);
        list = layer.Object;
        var canvas = list.Add<Canvas>();
        canvas.Order = Above + (Object.GetInParents<Canvas>() is Canvas around ? around.Order : 0);
        list.Add<CanvasRaycaster>();
        list.Add<EscapeTaker>().Taken.Add(Close);
        var beside = Widgets.Image(layer, default, 0, 0, Everywhere, Everywhere);
        beside.Color = Color.Clear;
        beside.Object.Add<Button>().Clicked.Add(Close);

        var size = RectTransform.Of(Object).Size;
        var height = Math.Min(Options.Count, Most) * (RowHeight + Gap) + Gap * 3;
        var view = Widgets.List(layer, 0, -(size.Y + height) / 2 - Gap, size.X, height, Options.Count * (RowHeight + Gap) + Gap);
        for (var i = 0; i < Options.Count; i++) AddRow(view.Content, i, size.X - Gap * 6);
        view.NormalizedPosition = new Vector2(0, 1 - index / (float)Math.Max(Options.Count - 1, 1));
    }

    private void AddRow(RectTransform content, int option, float width)
    {
        var row = Widgets.Button(content, Options[option], option == index ? Tone.Gold : Tone.Blue, 0, 0, width, RowHeight);
        row.Get<RectTransform>()!.Pin(new Vector2(0.5f, 1), new Vector2(0, -Gap - option * (RowHeight + Gap)), new Vector2(width, RowHeight));
        row.Clicked.Add(() => Choose(option));
    }

    private void Choose(int option)
    {
        Close();
        if (option == index) return;
        Index = option;
        Changed.Raise(option);
    }

    private void Close()
    {
        if (IsOpen) list!.Destroy();
        list = null;
    }
}
