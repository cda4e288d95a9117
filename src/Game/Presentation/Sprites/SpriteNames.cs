using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>
/// Lets content name sprites and clips in fields of these types. Their sheets have to be loaded before the file with the names is
/// read. They are unloaded with their scene while the template stays, so for anything that several scenes use, keep the name in a
/// text field.
/// </summary>
public static class SpriteNames
{
    public static void Register()
    {
        ContentNames.FindValue<SpriteHandle>(name => SpriteCache.Instance.TryGetSprite(name, out var sprite) ? sprite : null, "sprite");
        ContentNames.Find<Clip>(name => SpriteCache.Instance.TryGetAnimation(name, out var clip) ? clip : null, "clip");
    }
}
