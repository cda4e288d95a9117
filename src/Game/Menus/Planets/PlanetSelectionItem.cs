using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>A planet among those to choose from, and its pictures.</summary>
public sealed class PlanetSelectionItem
{
    public Planet planet;
    [NameOf("sprite")] public string sprite = "", lockedSprite = "";
}
