using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Switches for debug tools and test scenes. They do nothing in a scene without fog.</summary>
public static class FogUtils
{
    public static bool HasFogOfWar() => SceneObject.Find(UniqueGameObjects.FOG_OF_WAR_ID) != null;

    public static bool IsFogOfWarActive() => FogOfWarTextureScript.Instance is { Exists: true } fog && fog.TextureVisible;

    public static void ToggleFogTexture()
    {
        if (FogOfWarTextureScript.Instance is { Exists: true } fog) fog.TextureVisible = !fog.TextureVisible;
    }

    /// <summary>Lets the player and the enemies see everything. The next call restores normal vision.</summary>
    public static void ClearMainPlayerFog()
    {
        if (SceneObject.FindFirst<FogOfWarMultipleVisionScript>() != null && VisionSystemScript.Instance is { Exists: true } system)
        {
            SwitchVision(system.GetPlayerVision(Players.PLAYER0));
            SwitchVision(system.GetPlayerVision(Players.PLAYER1));
        }
        if (FogOfWarTextureScript.Instance is { Exists: true } fog) fog.fogTextureRenderer.Visible = !fog.fogTextureRenderer.Visible;
    }

    private static void SwitchVision(PlayerVision vision) => vision.SetEnabled(!vision.IsEnabled());
}
