using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

internal sealed class ShowFogButtonDebug : Component
{
    public void RevealScreen()
    {
        if (SceneObject.FindFirst<FogOfWarMultipleVisionScript>() is FogOfWarMultipleVisionScript sight
            && sight.GetSelectedFog() is { Exists: true } fog) fog.Reveal();
    }
}
