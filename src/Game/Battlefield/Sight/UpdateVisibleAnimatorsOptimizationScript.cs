using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>
/// Lets the sprites of an entity rest while nobody sees them; then they show the newest picture at once. Its animators run
/// on: damage hangs on their events.
/// </summary>
public class UpdateVisibleAnimatorsOptimizationScript : Component
{
    /// <summary>On, sprites that nobody sees are kept up to date as well.</summary>
    public static bool ForceUpdateSpritesNotVisible { get; set; }

    private readonly List<Sprite> sprites = [];
    private bool updatesSprites = true;

    public virtual void Configure(VisibleComponent visible)
    {
        sprites.Clear();
        Object.GetAllInChildren(sprites, includeInactive: true);
        visible.Sprites = this;
    }

    internal void SetSeen(bool isSeen)
    {
        var value = isSeen || ForceUpdateSpritesNotVisible;
        if (value == updatesSprites) return;
        updatesSprites = value;
        foreach (var sprite in sprites)
            if (sprite != null) sprite.TakesPictures = value;
    }
}
