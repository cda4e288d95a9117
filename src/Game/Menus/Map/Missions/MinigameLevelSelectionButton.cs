namespace Quellmarch.Menus;

/// <summary>The marker of a special mission. What has just happened to it is played once.</summary>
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
