using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>A planet that can be selected, and its pictures. What victory changes is empty for the others.</summary>
public sealed class PlanetSelectionItem
{
    public Planet planet;
    [NameOf("sprite")] public string sprite = "", lockedSprite = "", wonSprite = "";
    [NameOf("text")] public string wonInfo = "";
}
