using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>The button of a special mission on its planet.</summary>
public sealed class MinigameStageSelectionButtonScript : StageSelectionButtonScript, MinigameLevelSelectionButton
{
    private const string Locked = "LockedLoop"; // the other states are the same for all markers

    [Plays(Locked)] public StateAnimator indicatorAnimator = null!;

    private bool isLocked, isCompleted;

    public string GetStageId() => stageId;

    public bool IsLocked() => isLocked;

    public bool IsCompleted() => isCompleted;

    /// <summary>Hides the whole button, so that the map can be dragged there.</summary>
    public void PlayHidden()
    {
        isLocked = true;
        Object.SetActive(false);
    }

    /// <summary>The button stays clickable and shows how to unlock the mission.</summary>
    public void PlayLocked()
    {
        isLocked = true;
        Object.SetActive(true);
        indicatorAnimator.Play(Locked);
    }

    public void PlayIncompleted()
    {
        Appear(completed: false);
        Indicator.PlayIncompleteLoop();
    }

    public void PLayIncompletedFirstTime()
    {
        Appear(completed: false);
        Indicator.PlayIncomplete(null);
    }

    public void PlayCompleted()
    {
        Appear(completed: true);
        Indicator.PlayCompletedLoop();
    }

    public void PlayCompletedFirstTime()
    {
        Appear(completed: true);
        Indicator.PlayCompleted(null);
    }

    private void Appear(bool completed)
    {
        (isLocked, isCompleted) = (false, completed);
        Object.SetActive(true);
    }
}
