using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>A film controlled by the timeline on its object, which calls the operations here. It begins when the object is switched on.</summary>
public class CinematicAnimatorScript : Component, CinematicHelper
{
    public CinematicsCameraController? cameraController;

    /// <summary>If it isn't set, the film creates one.</summary>
    public CameraFadeScript? cameraFade;

    /// <summary>At its end the film switches its object off. Anything left on the timeline then doesn't happen.</summary>
    public bool disableOnEnd = true;

    private readonly AlphaTweenConfiguration fadeInConfiguration = new() { fadeFrom = 1, fadeTo = 0, fadeTime = 1, fadeTweenType = Easing.QuadIn };
    private readonly AlphaTweenConfiguration fadeOutConfiguration = new() { fadeFrom = 0, fadeTo = 1, fadeTime = 1, fadeTweenType = Easing.QuadOut };
    private Cinematic? cinematic;
    private int blocks; // how often this film has blocked the player's input

    public Event<CinematicAnimatorScript> EventCinematicStarted { get; } = new();
    public Event<CinematicAnimatorScript> EventCinematicEnd { get; } = new();

    /// <summary>True from the start of the film, and it stays true after the end, because a film is only played once.</summary>
    public bool IsPlaying { get; private set; }

    public virtual void StartCinematicMode()
    {
        IsPlaying = true;
        BlockInput();
        UnselectAllObjects();
        OnCinematicStarted();
    }

    public void OnCinematicStarted() => EventCinematicStarted.Raise(this);

    public virtual void EndCinematicMode()
    {
        IsPlaying = true;
        if (cameraController != null) cameraController.Object.SetActive(false);
        ReleaseInput();
        if (disableOnEnd) Object.SetActive(false);
        OnCinematicEnd();
    }

    public void OnCinematicEnd() => EventCinematicEnd.Raise(this);

    public virtual void BlockInput()
    {
        blocks++;
        CinematicHelperMethods.BlockInput();
    }

    /// <summary>Only ends the blocks that this film began.</summary>
    public virtual void UnblockInput()
    {
        if (blocks == 0) return;
        blocks--;
        CinematicHelperMethods.UnblockInput();
    }

    public virtual void HideHud(float animationTime) => CinematicHelperMethods.HideHud(animationTime);

    public virtual void ShowHud() => CinematicHelperMethods.ShowHud();

    public virtual void UnselectAllObjects() => CinematicHelperMethods.UnselectAllObjects();

    public virtual void SetFadeColorToWhite() => SetFadeColor(Color.White);

    public virtual void SetFadeColorToBlack() => SetFadeColor(Color.Black);

    /// <summary>Fades from black to the picture.</summary>
    public virtual void FadeIn(float fadeDuration) => Fade(fadeInConfiguration, fadeDuration, static fade => fade.Object.SetActive(false));

    /// <summary>Fades to black. The screen stays black.</summary>
    public virtual void FadeOut(float fadeDuration) => Fade(fadeOutConfiguration, fadeDuration, static _ => { });

    public virtual void Skip()
    {
        FadeIn(Utils.DEFAULT_CINEMATIC_FADE_TIME);
        EndCinematicMode();
    }

    public void PauseCinematic()
    {
        if (Exists(cinematic)) cinematic.Pause();
    }

    public void ResumeCinematic()
    {
        if (Exists(cinematic)) cinematic.Resume();
    }

    public void StartFollowingObject([NameOf(NameOfAttribute.SceneObject)] string name)
    {
        var found = SceneObject.Find(name);
        if (found == null) Log.Error($"Failed to find object {name}", this);
        else if (cameraController != null) cameraController.StartFollowingObject(found);
    }

    /// <summary>If the reference isn't an object, the camera stays where its controller is.</summary>
    public void StartFollowingObjectTransform(EngineObject? reference)
    {
        if (cameraController != null) cameraController.StartFollowingObject(reference as SceneObject);
    }

    public void StopFollowingObject()
    {
        if (cameraController == null) return;
        cameraController.Object.SetActive(false);
        cameraController.StopFollowingObject();
    }

    public void Victory() => GenericLogic.Victory();

    protected override void OnCreate()
    {
        cinematic = Get<Cinematic>();
        if (cameraFade == null) CreateFade();
    }

    // A film that is switched off midway also has to give the input back.
    protected override void OnDisable() => ReleaseInput();

    private void ReleaseInput()
    {
        while (blocks > 0) UnblockInput();
    }

    private void CreateFade()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController is var effects && (effects == null || effects.cameraFadeEffectTemplate == null)) return;
        cameraFade = effects.CreateCameraFade();
        cameraFade.Object.SetActive(false);
    }

    private void SetFadeColor(Color color)
    {
        if (cameraFade != null) cameraFade.SetColor(color);
    }

    private void Fade(AlphaTweenConfiguration configuration, float seconds, Action<CameraFadeScript> completed)
    {
        if (cameraFade == null) return;
        cameraFade.Object.SetActive(true);
        configuration.fadeTime = seconds;
        cameraFade.Fade(configuration, completed);
    }
}
