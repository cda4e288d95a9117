namespace Quellmarch.Hud;

/// <summary>The side of the menu where a tooltip is placed.</summary>
public enum TooltipPosition
{
    TOP = 0,
    LEFT = 1,
    RIGHT = 2,
}
