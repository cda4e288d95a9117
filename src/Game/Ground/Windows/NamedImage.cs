using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>
/// Gives the image on the same object a picture by name, either from the interface's own sheet, which stays in all scenes, or from
/// one of the scene's sheets.
/// </summary>
[Order(-700)] // after the scene's sheets have been loaded
[Requires(typeof(Image))]
public sealed class NamedImage : Component
{
    [NameOf("sprite")] public string sprite = "";

    /// <summary>Keeps the size of the edges, for panels, wells and bars.</summary>
    public bool stretches;

    /// <summary>Searches the interface's own sheet first, because what appears between two scenes belongs to neither.</summary>
    public static SpriteHandle Find(string name)
    {
        var own = Skin.Get(name);
        return !own.IsSet && SpriteCache.Instance.TryGetSprite(name, out var known) ? known : own;
    }

    public void Show(string name)
    {
        sprite = name;
        var image = Get<Image>()!;
        image.Sprite = Find(name);
        if (!stretches) return;
        (image.Kind, image.Border) = (ImageKind.Sliced, Skin.Border);
        if (name == SkinNames.TitledPanel) image.Border = image.Border with { W = Skin.Edge + Skin.TitleExtra };
    }

    protected override void OnCreate() => Show(sprite);
}
