using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Hatches and lights of a mecha: parts that are seen only while it uses them, each with a clip of its own.</summary>
internal static class MechaParts
{
    public static void Show(SceneObject? part, Sprite body)
    {
        if (part == null) return;
        part.SetActive(true);
        part.Get<NamedAnimationPlayer>()!.PlayAnimation();
        part.Get<Sprite>()!.FlipX = body.FlipX;
    }

    public static void Hide(SceneObject? part)
    {
        if (part != null) part.SetActive(false);
    }
}
