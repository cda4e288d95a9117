using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Hatches and lights of a mecha: parts that are seen only while it uses them, each with a clip of its own. And what leaves it.</summary>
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

    /// <summary>Sends out a drone or the like from an offset for a mecha that looks to the right, and lets its squad say so. Null if there is none.</summary>
    public static SceneObject? Release(Template template, TargetableBehaviour mecha, Vector2 offset, Sprite body)
    {
        if (mecha.CachedUnitScript is { Exists: true } unit && unit.Squad is { Exists: true } squad) squad.PlayUpgradeTwoSound();
        var released = PoolManager.Spawn(template);
        if (released == null) return null;
        if (body.FlipX) offset.X = -offset.X;
        released.Transform.Place((mecha.GetPosition() + offset).ToVector3());
        return released;
    }
}
