using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>Covers a window and explains it. The parts that it explains are raised above it.</summary>
public class TutorialViewScript : Component
{
    /// <summary>Both states call back when they have ended.</summary>
    [Plays("Open"), Plays("Close", Awaits = nameof(OnTutorialClosed))] public StateAnimator windowAnimator = null!;

    /// <summary>The explained window. Without one, nothing is raised.</summary>
    public SceneObject? viewContainer;

    private readonly List<TutorialViewElement> highlightedElements = []; // filled when it is first opened

    public Event EventTutorialClosed { get; } = new();

    public virtual void ShowTutorial()
    {
        Object.SetActive(true);
        windowAnimator.Play("Open");
        HighlightElements();
    }

    /// <summary>Called by the animation.</summary>
    public virtual void OnTutorialOpened() { }

    public virtual void CloseTutorial() => windowAnimator.Play("Close");

    /// <summary>Called by the animation.</summary>
    public virtual void OnTutorialClosed()
    {
        EventTutorialClosed.Raise();
        Object.SetActive(false);
        UnhighlightElements();
    }

    public virtual bool IsOpen() => Object.ActiveSelf;

    public void HighlightElements()
    {
        if (viewContainer == null) return;
        if (highlightedElements.Count == 0) viewContainer.GetAllInChildren(highlightedElements);
        foreach (var element in highlightedElements) element.Highlight();
    }

    public void UnhighlightElements()
    {
        foreach (var element in highlightedElements) element.Unhighlight();
    }
}
