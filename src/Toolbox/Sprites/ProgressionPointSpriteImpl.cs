using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Menus;

namespace Quellmarch.Toolbox;

/// <summary>A dot among the sprites.</summary>
[Requires(typeof(Sprite))]
public sealed class ProgressionPointSpriteImpl : ProgressionPoint
{
    protected override IFadable FindPicture() => Get<Sprite>()!;
}
