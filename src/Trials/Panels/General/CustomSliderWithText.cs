using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>A slider with its value beside it.</summary>
internal sealed class CustomSliderWithText
{
    private readonly Slider slider;
    private readonly Label text;

    public CustomSliderWithText(Slider slider, Label text, float value, Action<float> onChangedCallback)
    {
        (this.slider, this.text) = (slider, text);
        Show(value);
        slider.Changed.Add(changed =>
        {
            Write(changed);
            onChangedCallback(changed);
        });
    }

    /// <summary>Doesn't raise the event.</summary>
    public void Show(float value)
    {
        slider.Value = value;
        Write(value);
    }

    private void Write(float value) => text.Text = value.ToString("0.##", CultureInfo.InvariantCulture);
}
