using Quellmarch.Army;
using Quellmarch.Presentation;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>Where the game starts a clip's shots. The muzzle is drawn there.</summary>
public static class Muzzles
{
    private const string SniperGun = "army_sniper_gun", MercenaryGun = "hero_mercenary_gun";

    /// <summary>The muzzle for one drawing of a clip, in game units from the ground point, y up. Null if the game leaves it to the figure.</summary>
    public static SKPoint? Find(string clip, int drawing)
    {
        if (clip == SniperGun)
        {
            var offset = UnitRangeAttackOffsetScript.OffsetsOf(SoldierType.Sniper)[drawing];
            return new SKPoint(offset.X, offset.Y);
        }
        var metadata = AnimationsMetadataProvider.Instance.GetMetadata(clip);
        if (clip != MercenaryGun && metadata is not AnimationMetadataSingle) return null;
        var muzzle = clip == MercenaryGun
            ? metadata!.GetOffset(AnimationsMetadataProvider.OFFSET_AIM, drawing)
            : metadata!.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK, 0);
        return new SKPoint(muzzle.X, muzzle.Y + muzzle.Z);
    }

    /// <summary>The pose of a drawing, with the muzzle in its place.</summary>
    public static Pose PoseOf(Figure figure, Motion motion, int drawing)
    {
        var pose = motion.At(drawing);
        return pose.Muzzle != null && Find($"{figure.Name}_{motion.Name}", drawing) is { } muzzle ? pose with { Muzzle = muzzle } : pose;
    }
}
