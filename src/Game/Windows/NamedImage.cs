using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>
/// Gives the image beside it a picture by name: of the interface's own sheet, which stays through all scenes, or one of the
/// scene's sheets.
/// </summary>
[Order(-700)] // once the scene's sheets are there
[Requires(typeof(Image))]
public sealed class NamedImage : Component
{
    [NameOf("sprite")] public string sprite = "";

    /// <summary>The edges keep their size, as those of panels, wells and bars.</summary>
    public bool stretches;

    /// <summary>The interface's own sheet first: what is seen between two scenes belongs to neither.</summary>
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
