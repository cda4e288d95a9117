using System.IO;
using Quellmarch.Engine.Sprites;
using Log = Quellmarch.Engine.Log;

namespace Quellmarch.Presentation;

/// <summary>Converts a figure's document to parts and animations. If a mistake leaves no usable figure, it throws.</summary>
internal sealed class SkeletonImport(ExoSkeletonDataAsset asset, List<SpriteHandle> images)
{
    private const string PartDebugAnimation = "__Debug_PartDebug";

    private static readonly int[] quadTriangles = [0, 1, 2, 0, 2, 3];

    public Part ToPart(SkeletonDocument.PartEntry entry)
    {
        if (ExoSkeletonDataAsset.FindSprite(images, entry.name) is not { } image) throw new InvalidDataException($"Cant find sprite named: {entry.name}");
        var shape = image.GetSpriteDefinition();
        var offset = new Vector2(entry.offsetX, -entry.offsetY) / asset.pixelsToUnits;
        return new Part(entry.name, Array.ConvertAll(shape.Positions, v => v / asset.partScaleCompensation + offset), shape.Uvs, quadTriangles);
    }

    public Animation[] ToAnimations(SkeletonDocument skeleton, List<Part> parts)
    {
        var animations = skeleton.animations.ConvertAll(entry => ToAnimation(entry, parts));
        foreach (var cut in asset.subAnimationOverrides) animations.Add(CutOut(cut, animations));
        animations.Add(AllParts(parts));
        foreach (var animation in animations) animation.duration = animation.frames.Sum(f => f.time);
        return [.. animations];
    }

    private Animation ToAnimation(SkeletonDocument.AnimationEntry entry, List<Part> parts)
    {
        var extraEvents = asset.FindOverridesForAnimation(entry.name);
        var frames = entry.frames.Select((frame, f) => ToFrame(frame, f, entry.name, parts, extraEvents));
        return new Animation { name = entry.name, loopsByDefault = entry.loops, next = entry.next, frames = [.. frames] };
    }

    private AnimationFrame ToFrame(SkeletonDocument.FrameEntry entry, int number, string animation, List<Part> parts,
        ExoSkeletonDataAssetAnimationEventOverride? extraEvents)
    {
        var frame = new AnimationFrame
        {
            time = entry.duration,
            renderOrder = [.. entry.parts.Select(placement => IndexOf(placement.name))],
            matrices = [.. entry.parts.Select(placement => ToMatrix(placement.matrix))],
            events = [.. entry.events, .. ExoSkeletonDataAsset.FindOverrideEventForAnimation(extraEvents, number) ?? []],
            attachPoints =
                [.. entry.attachPoints.OrderBy(p => p.index).Select(p => new AttachPointDef { name = p.name, matrix = ToMatrix(p.matrix), index = p.index })]
        };
        if (entry.parts.Exists(placement => placement.alpha < 1)) frame.alphas = [.. entry.parts.Select(placement => placement.alpha)];
        return frame;

        int IndexOf(string name)
        {
            var index = ExoSkeletonDataAsset.FindPartIndex(name, parts);
            if (index < 0) Log.Error($"Animation: {animation} - Frame: {number} - CantFindPart: {name}");
            return index;
        }
    }

    private Matrix3x2 ToMatrix(float[] m) => m.Length == 6
        ? asset.NewMatrix(m[0], m[1], m[2], m[3], m[4], m[5])
        : throw new InvalidDataException($"A transform of the skeleton {asset.Name} has {m.Length} numbers instead of 6.");

    private static Animation CutOut(ExoSkeletonDataAssetSubAnimationOverride cut, List<Animation> animations)
    {
        var source = animations.Find(a => a.name == cut.sourceAnimationId) ?? throw new InvalidDataException(
            $"Could not create subanimation: {cut.animationId} - could not find reference animation: {cut.sourceAnimationId}");
        var end = cut.endFrame < 0 ? cut.endFrame + source.frames.Length : cut.endFrame;
        return new Animation
        {
            name = cut.animationId, loopsByDefault = cut.loopsByDefault,
            frames = Array.ConvertAll(source.frames[cut.startFrame..(end + 1)], f => f.Clone())
        };
    }

    /// <summary>An animation that shows all parts side by side.</summary>
    private static Animation AllParts(List<Part> parts)
    {
        var count = parts.Count;
        var columns = Math.Max(1, (int)Math.Ceiling(Math.Sqrt(count)));
        // The largest part determines the spacing, whatever its units are.
        var step = parts.Select(p => Vector2.Distance(p.vertices[0], p.vertices[2])).Append(1).Max();
        var frame = new AnimationFrame
        {
            time = 1f / 30,
            renderOrder = [.. Enumerable.Range(0, count)],
            matrices = [.. Enumerable.Range(0, count).Select(i => Matrix3x2.CreateTranslation(i % columns * step, -(i / columns) * step))]
        };
        return new Animation { name = PartDebugAnimation, frames = [frame], loopsByDefault = true };
    }
}
