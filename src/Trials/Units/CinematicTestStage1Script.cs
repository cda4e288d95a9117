using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A film whose timeline reports when the camera has reached the first point. The call does nothing.</summary>
internal sealed class CinematicTestStage1Script : CinematicAnimatorScript
{
    public void LlegueAlPunto1() { }
}
