using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Updates the text of a line, and returns whether it is visible.</summary>
public delegate bool LabelUpdateDelegate(DebugPanelLabel label);

/// <summary>One line of the <see cref="DebugPanelScript"/>.</summary>
public sealed class DebugPanelLabel(Label text, string format, LabelUpdateDelegate debugUpdate)
{
    public Label Text { get; } = text;

    /// <summary>Contains the placeholder {0}.</summary>
    public string Format { get; } = format;

    /// <summary>Inserts a number into the format. Always returns true, so that the callback can return the result.</summary>
    public bool Write(int value)
    {
        Text.Text = string.Format(CultureInfo.InvariantCulture, Format, value);
        return true;
    }

    internal void Update() => Text.Object.SetActive(debugUpdate(this));
}
