using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>The zoom range for which the loaded set of sprite sheets is drawn.</summary>
public sealed class AssetsConfigurationCameraSettingsProvider : Component, ICameraSettingsProvider
{
    public CameraSettings Provide()
    {
        var configuration = new AssetsConfigurationProvider().GetConfigurationForDevice(Screen.Dpi);
        return new CameraSettings { minZoomFactor = configuration.minZoomFactor, maxZoomFactor = configuration.maxZoomFactor };
    }
}
