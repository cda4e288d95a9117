namespace Quellmarch.Engine.Interface;

/// <summary>A line of text that the player can edit. A click on it starts editing; Return, Escape or a click elsewhere ends it.</summary>
public sealed class TextField : Component, IPointerClick, IPointerHover
{
    private const string Caret = "|";

    public Label Label = null!;

    private string text = "";
    private EscapeTaker? escape; // only during editing
    private bool isHovered;

    /// <summary>Raised for each character that the player adds or removes.</summary>
    public Event<string> Changed { get; } = new();

    /// <summary>Raised when the player has finished.</summary>
    public Event<string> Ended { get; } = new();

    public bool IsWriting => escape != null;

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Show();
        }
    }

    public void Begin()
    {
        if (IsWriting) return;
        escape = Object.Add<EscapeTaker>();
        escape.Taken.Add(End);
        Show();
    }

    public void End()
    {
        if (escape == null) return;
        escape.Destroy();
        escape = null;
        Show();
        Ended.Raise(text);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Begin();

    void IPointerHover.OnPointerEnter(PointerEvent pointer) => isHovered = true;

    void IPointerHover.OnPointerExit(PointerEvent pointer) => isHovered = false;

    protected override void OnFrame()
    {
        if (!IsWriting) return;
        var written = text + Input.Typed;
        if (Input.Pressed(Key.Backspace) && written.Length > 0) written = written[..^1];
        if (written != text)
        {
            Text = written;
            Changed.Raise(text);
        }
        if (Input.Pressed(Key.Return) || Input.Pressed(Key.Mouse0) && !isHovered) End();
    }

    protected override void OnDisable() => End();

    private void Show() => Label.Text = IsWriting ? text + Caret : text;
}
