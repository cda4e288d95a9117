using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>
/// Helpers for the hatches and lights of a mecha, which are only visible while they are used and have their own clips, and for the
/// objects that it launches.
/// </summary>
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

    /// <summary>
    /// Launches an object such as a drone, and plays the squad's answer. The offset is for a mecha that faces right. Null if no
    /// object is available.
    /// </summary>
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
