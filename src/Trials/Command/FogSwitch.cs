using Quellmarch.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Switches from the soft fog to the fog made of cells, then to none, and back.</summary>
internal sealed class FogSwitch
{
    private enum Fog { Drawn, Quads, None }

    private Fog shown;

    public void Next()
    {
        if (shown == Fog.None) FogUtils.ClearMainPlayerFog();
        shown = (Fog)(((int)shown + 1) % 3);
        FogOfWarTextureScript.Instance!.TextureVisible = shown == Fog.Drawn;
        SceneObject.FindFirst<FogOfWarMultipleVisionScript>()!.GetSelectedFog().fogEnabled = shown == Fog.Quads;
        if (shown == Fog.None) FogUtils.ClearMainPlayerFog();
    }
}
