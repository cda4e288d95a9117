namespace Quellmarch.Hud;

/// <summary>The side of the menu on which a tooltip lies.</summary>
public enum TooltipPosition
{
    TOP = 0,
    LEFT = 1,
    RIGHT = 2,
}
