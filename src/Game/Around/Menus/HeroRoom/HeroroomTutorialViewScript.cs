using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Shows the player where to improve skills. A tap anywhere closes it, and also reaches the window behind it.</summary>
public sealed class HeroroomTutorialViewScript : TutorialViewScript
{
    private const double DoubleClick = 0.5; // seconds

    private double shownAt;
    private Vector2 clicked;

    public override void ShowTutorial()
    {
        base.ShowTutorial();
        (shownAt, clicked) = (Time.RealTime, Input.Pointer);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.OnTapEvent.Add(OnTap);
    }

    private void OnTap()
    {
        var isSecondClick = Time.RealTime - shownAt < DoubleClick && Vector2.Distance(Input.Pointer, clicked) < Pointers.DragThreshold;
        if (!isSecondClick) CloseTutorial(); // the first one was for the message before it, and nobody has seen this yet
    }
}
