namespace Quellmarch.Scripting;

/// <summary>The operations that a film's timeline can call.</summary>
public interface CinematicHelper
{
    void StartCinematicMode();
    void EndCinematicMode();
    void BlockInput();
    void UnblockInput();
    void HideHud(float animationTime);
    void ShowHud();
    void UnselectAllObjects();
    void FadeIn(float fadeDuration);
    void FadeOut(float fadeDuration);
    void Skip();
    void PauseCinematic();
    void ResumeCinematic();
    void StartFollowingObject(string name);
    void StartFollowingObjectTransform(EngineObject? reference);
    void StopFollowingObject();
    void Victory();
}
