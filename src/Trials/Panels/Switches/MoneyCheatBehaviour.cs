using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>A button that old scenes kept for gifts. It gives nothing: the panel does that.</summary>
public sealed class MoneyCheatBehaviour : Component
{
    public GenericRectangleButtonBehaviour genericButton = null!;
    public int extraCommandPoints, extraMaterials;
}
