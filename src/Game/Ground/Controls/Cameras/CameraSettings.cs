namespace Quellmarch.Controls;

/// <summary>How far the game camera can zoom out and in.</summary>
public sealed class CameraSettings
{
    public float minZoomFactor;
    public float maxZoomFactor;
}

/// <summary>Sits below the game camera and replaces its settings.</summary>
public interface ICameraSettingsProvider : IEngineObject
{
    CameraSettings Provide();
}
