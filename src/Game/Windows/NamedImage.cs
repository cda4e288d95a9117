using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>
/// Gives the image beside it a picture by name: one of the scene's sheets, or of the interface's own sheet, which stays
/// through all scenes.
/// </summary>
[Order(-700)] // once the scene's sheets are there
[Requires(typeof(Image))]
public sealed class NamedImage : Component
{
    [NameOf("sprite")] public string sprite = "";

    /// <summary>The edges keep their size, as those of panels, wells and bars.</summary>
    public bool stretches;

    public static SpriteHandle Find(string name) => SpriteCache.Instance.TryGetSprite(name, out var known) ? known : Skin.Get(name);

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
