using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>How far the game's camera zooms out and in.</summary>
public sealed class CameraSettings
{
    public float minZoomFactor;
    public float maxZoomFactor;
}

/// <summary>Sits below the game's camera to give it other settings than its own.</summary>
public interface ICameraSettingsProvider : IEngineObject
{
    CameraSettings Provide();
}
