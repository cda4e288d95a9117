namespace Quellmarch.Engine.Interface;

/// <summary>A line to write into. A click on it begins; Return, Escape or a click elsewhere ends.</summary>
public sealed class TextField : Component, IPointerClick, IPointerHover
{
    private const string Caret = "|";

    public Label Label = null!;

    private string text = "";
    private EscapeTaker? escape; // while somebody writes
    private bool isHovered;

    /// <summary>With each letter that the player writes or takes away.</summary>
    public Event<string> Changed { get; } = new();

    /// <summary>When he has finished.</summary>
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
