using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>The beginning of every stage without a film of its own: the screen fades in, then the player can act.</summary>
public sealed class StageCinematicStartDefault(TriggerLogic director) : StageCinematic
{
    private const float Seconds = 1.5f;

    public bool IsPlaying { get; private set; }

    /// <summary>Shows the HUD at the end. Turned off when a film of the stage follows.</summary>
    public bool AnimateHud { get; set; } = true;

    public void Play()
    {
        director.InCinematicMode = IsPlaying = true;
        if (UniqueGameObjects.GetWorld() is { } world && world.EffectsController is { } effects)
        {
            var black = effects.GetCameraColorEffect();
            black.SetConfiguration(new CameraFlashConfiguration { color = Color.Black,
                fadeOutTime = Seconds, fadeOutEase = Easing.QuadOut, layerName = "GUI" });
            black.FadeOut();
        }
        if (AnimateHud) CinematicHelperMethods.HideHud(0);
        CinematicHelperMethods.BlockInput();
        Work.Call(director, Seconds, End);
    }

    private void End()
    {
        IsPlaying = false;
        if (AnimateHud) director.InCinematicMode = false;
        CinematicHelperMethods.UnblockInput();
        if (AnimateHud) CinematicHelperMethods.ShowHud();
    }
}
