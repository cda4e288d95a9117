using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Shows the player where to improve skills. A tap anywhere closes it, and also reaches the window behind it.</summary>
public sealed class HeroroomTutorialViewScript : TutorialViewScript
{
    protected override void OnCreate()
    {
        base.OnCreate();
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.OnTapEvent.Add(CloseTutorial);
    }
}
