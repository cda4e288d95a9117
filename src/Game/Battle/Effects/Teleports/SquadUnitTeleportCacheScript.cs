using Quellmarch.Engine.Sprites;

namespace Quellmarch.Effects;

/// <summary>Remembers which parts of a unit are teleported separately, and makes all of them visible at the start of its next life.</summary>
public sealed class SquadUnitTeleportCacheScript : Component, Poolable
{
    private List<SceneObject>? sprites;

    /// <summary>Always returns the sprites found by the first call.</summary>
    public List<SceneObject> CacheSprites()
    {
        if (sprites != null) return sprites;
        var all = new List<Sprite>();
        Object.GetAllInChildren(all);
        return sprites = [.. all.Where(sprite => sprite.Get<TeleportEffectIgnore>() == null).Select(sprite => sprite.Object)];
    }

    public void OnPooled() => sprites?.ForEach(sprite => sprite.SetActive(true));
}
