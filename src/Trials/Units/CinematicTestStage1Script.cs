using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A film whose timeline tells when the camera has come to the first point. Nobody does anything about it.</summary>
internal sealed class CinematicTestStage1Script : CinematicAnimatorScript
{
    public void LlegueAlPunto1() { }
}
