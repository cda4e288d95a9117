namespace Quellmarch.Menus;

/// <summary>The marker of a special mission. New changes are shown with an animation once.</summary>
public interface MinigameLevelSelectionButton
{
    string GetStageId();
    void PlayHidden();
    void PlayLocked();
    void PlayIncompleted();
    void PlayCompleted();
    void PlayCompletedFirstTime();
    void PLayIncompletedFirstTime();
    bool IsLocked();
    bool IsCompleted();
}
