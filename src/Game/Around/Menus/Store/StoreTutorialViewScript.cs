using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Shows how to drag a card into a slot. A click elsewhere closes it, and also presses the button that is there.</summary>
public sealed class StoreTutorialViewScript : TutorialViewScript
{
    [Plays("Drag")] public StateAnimator tutorialAnimator = null!;
    public Button cover = null!;

    public override void ShowTutorial()
    {
        base.ShowTutorial();
        tutorialAnimator.Play("Drag", 0);
    }

    protected override void OnCreate() => cover.Clicked.Add(() =>
    {
        CloseTutorial();
        cover.Object.SetActive(false);
        var below = Pointers.At(Input.Pointer);
        cover.Object.SetActive(true);
        if (below != null && below.GetInParents<Button>() is { Exists: true } button) button.Click();
    });
}
