using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Writes the text of a line, and answers whether it is shown.</summary>
public delegate bool LabelUpdate(DebugPanelLabel label);

/// <summary>One line of the <see cref="DebugPanelScript"/>.</summary>
public sealed class DebugPanelLabel(Label text, string format, LabelUpdate debugUpdate)
{
    public Label Text { get; } = text;

    /// <summary>Has the place {0}.</summary>
    public string Format { get; } = format;

    /// <summary>Puts a number into the format. Always true, as an answer of the callback.</summary>
    public bool Write(int value)
    {
        Text.Text = string.Format(CultureInfo.InvariantCulture, Format, value);
        return true;
    }

    internal void Update() => Text.Object.SetActive(debugUpdate(this));
}
