using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>For developers: the width of the window's edge where the pointer scrolls the view. It isn't stored.</summary>
public sealed class StandaloneDebugOptionsViewScript : Component
{
    /// <summary>In percent.</summary>
    public Slider cameraScrollEdgeSlider = null!;

    public Label cameraScrollEdgeSliderText = null!;

    public void Show()
    {
        cameraScrollEdgeSlider.Value = PlatformInputConfiguration.CAMERA_EDGE_MOVEMENT_DISTANCE * 100;
        ShowWidth(cameraScrollEdgeSlider.Value);
    }

    protected override void OnCreate() => cameraScrollEdgeSlider.Changed.Add(value =>
    {
        PlatformInputConfiguration.CAMERA_EDGE_MOVEMENT_DISTANCE = value / 100;
        ShowWidth(value);
    });

    private void ShowWidth(float value) => cameraScrollEdgeSliderText.Text = $"{value:0.#}%";
}
