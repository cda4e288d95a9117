using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Stages;

/// <summary>
/// Darkens a battle for a while: the player's units don't see as far, hidden areas become darker, and the view is tinted. It has to be in
/// the scene before anything else changes how far the player sees, because it uses the values it finds as daylight.
/// </summary>
public sealed class SpecialEclipseController : Component
{
    /// <summary>The player whose vision is reduced. If it isn't set, that of the human army.</summary>
    public PlayerControllerBase? player;

    // The values in full darkness.
    public float visionMultiplier = 0.5f, greyVision = 0.2f;

    /// <summary>Seconds from day to night, and back again.</summary>
    public float animationTime = 1;

    public CameraFlashConfiguration colorEffectConfiguration;

    private readonly Action<float> update;
    private CameraFlashScript? colorEffect;
    private float defaultGreyVision = 1, defaultVisionMultiplier = 1;
    private float darkness; // from 0 to 1

    public SpecialEclipseController() => update = Darken;

    /// <summary>True while it is dark or getting dark.</summary>
    public bool isEclipsing { get; private set; }

    public void StartEclipse()
    {
        if (isEclipsing || player == null) return;
        isEclipsing = true;
        GoTo(1);
        if (UniqueGameObjects.GetWorld() is not { } world || world.EffectsController is not { } effects) return;
        colorEffect = effects.GetCameraColorEffect();
        colorEffect.SetConfiguration(colorEffectConfiguration);
        colorEffect.FadeIn();
    }

    /// <summary>Daylight comes back, however dark it already is.</summary>
    public void StopEclipse()
    {
        if (!isEclipsing) return;
        isEclipsing = false;
        GoTo(0);
        if (colorEffect != null) colorEffect.FadeOutFromHere();
        colorEffect = null;
    }

    protected override void OnStart()
    {
        if (player == null && UniqueGameObjects.GetWorld() is { } world) player = world.GetPlayerController(Players.PLAYER_0);
        if (player != null) (defaultGreyVision, defaultVisionMultiplier) = (player.greyVisionValue, player.visionRangeGlobalMultiplier);
    }

    private void GoTo(float goal)
    {
        Work.Cancel(Object);
        Tween.Value(Object, darkness, goal, animationTime, update).Ease(Easing.QuadOut);
    }

    private void Darken(float value)
    {
        darkness = Math.Clamp(value, 0, 1);
        player!.greyVisionValue = float.Lerp(defaultGreyVision, greyVision, darkness);
        player.visionRangeGlobalMultiplier = float.Lerp(defaultVisionMultiplier, visionMultiplier, darkness);
    }
}
