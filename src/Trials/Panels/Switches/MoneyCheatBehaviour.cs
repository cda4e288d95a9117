using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>An old button for gifts. It gives nothing. Use the panel instead.</summary>
public sealed class MoneyCheatBehaviour : Component
{
    public GenericRectangleButtonBehaviour genericButton = null!;
    public int extraCommandPoints, extraMaterials;
}
