using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Darkens a battle for a while: the player's units see less far, what nobody sees becomes darker, and a colour lies over the view. It must
/// stand in the scene before anything else changes how far he sees: what it finds then counts as day.
/// </summary>
public sealed class SpecialEclipseController : Component
{
    /// <summary>Whose eyes it takes; those of the human army if nobody is set.</summary>
    public PlayerControllerBase? player;

    // In full darkness.
    public float visionMultiplier = 0.5f, greyVision = 0.2f;

    /// <summary>Seconds from day to night, and back.</summary>
    public float animationTime = 1;

    public CameraFlashConfiguration colorEffectConfiguration;

    private readonly Action<float> update;
    private CameraFlashScript? colorEffect;
    private float defaultGreyVision = 1, defaultVisionMultiplier = 1;
    private float darkness; // from 0 to 1

    public SpecialEclipseController() => update = Darken;

    /// <summary>It is dark, or becomes so.</summary>
    public bool isEclipsing { get; private set; }

    public void StartEclipse()
    {
        if (isEclipsing || player == null) return;
        isEclipsing = true;
        GoTo(1);
        if (UniqueGameObjects.GetWorld() is var world && world == null || world.EffectsController is var effects && effects == null) return;
        colorEffect = effects.GetCameraColorEffect();
        colorEffect.SetConfiguration(colorEffectConfiguration);
        colorEffect.FadeIn();
    }

    /// <summary>Day comes back from however dark it had become.</summary>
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
        if (player == null && UniqueGameObjects.GetWorld() is var world && world != null) player = world.GetPlayerController(Players.PLAYER_0);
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
