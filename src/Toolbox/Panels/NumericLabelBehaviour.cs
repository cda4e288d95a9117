using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Shows a number behind a word. The text only changes when the number does, so it can be set in every frame.</summary>
[Requires(typeof(Label))]
public sealed class NumericLabelBehaviour : Component
{
    public string prefix = "";

    private float floatValue;

    public void setValue(float value)
    {
        if (value == floatValue) return;
        floatValue = value;
        Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{prefix}{value}");
    }
}
