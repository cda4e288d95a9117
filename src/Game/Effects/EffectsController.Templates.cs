using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Effects;

// Effects with a script of their own. The caller configures and starts what he gets; it goes back to its pool by itself.
public partial class EffectsController
{
    public TeleportEffectScript CreateTeleport() => Create<TeleportEffectScript>(teleportEffectTemplate);

    public TeleportEffectScript CreateTeleportBig()
    {
        var teleport = CreateTeleport();
        teleport.isBig = true;
        return teleport;
    }

    public SelectionSquareIndicatorScript CreateHeroSelectionIndicator() => Create<SelectionSquareIndicatorScript>(heroSelectionIndicatorTemplate);

    /// <summary>Over the interface too.</summary>
    public CameraFadeScript CreateCameraFade() => Create<CameraFadeScript>(cameraFadeEffectTemplate);

    public CameraFlashScript GetCameraFlash() => Create<CameraFlashScript>(cameraFlashEffectTemplate);

    public CameraFlashScript GetCameraColorEffect() => GetCameraFlash();

    public CameraFlashScript GetCameraBlackFade() => Create<CameraFlashScript>(cameraBlackFadeEffectTemplate);

    private static T Create<T>(Template? template) where T : Component => PoolManager.Spawn(template!)!.Get<T>()!;
}
