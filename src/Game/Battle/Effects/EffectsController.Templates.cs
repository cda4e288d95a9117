using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Effects;

// Effects with their own script. The caller configures and starts the effect, which then returns to its pool automatically.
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

    /// <summary>Also covers the interface.</summary>
    public CameraFadeScript CreateCameraFade() => Create<CameraFadeScript>(cameraFadeEffectTemplate);

    public CameraFlashScript GetCameraFlash() => Create<CameraFlashScript>(cameraFlashEffectTemplate);

    public CameraFlashScript GetCameraColorEffect() => GetCameraFlash();

    public CameraFlashScript GetCameraBlackFade() => Create<CameraFlashScript>(cameraBlackFadeEffectTemplate);

    private static T Create<T>(Template? template) where T : Component => PoolManager.Spawn(template!)!.Get<T>()!;
}
