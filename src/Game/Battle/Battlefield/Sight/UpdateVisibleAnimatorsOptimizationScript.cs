using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>
/// Stops updating an entity's sprites while they aren't visible; after that, they immediately show the latest picture. The animators
/// keep running, because their events can cause damage.
/// </summary>
public class UpdateVisibleAnimatorsOptimizationScript : Component
{
    /// <summary>If true, invisible sprites are updated too.</summary>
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
