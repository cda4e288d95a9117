using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Writes a slider's value after its caption.</summary>
internal sealed class SliderLabelUpdate : Component
{
    public Label text = null!;
    public string baseText = "";

    public void OnValueChanged(float value) => text.Text = string.Create(CultureInfo.InvariantCulture, $"{baseText} {value:0.0}");
}
