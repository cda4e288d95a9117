using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Shows the player where skills are trained. A tap anywhere ends it.</summary>
public sealed class HeroroomTutorialViewScript : TutorialViewScript
{
    protected override void OnCreate()
    {
        base.OnCreate();
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.OnTapEvent.Add(CloseTutorial);
    }
}
