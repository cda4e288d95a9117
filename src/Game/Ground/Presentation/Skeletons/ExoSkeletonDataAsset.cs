using System.IO;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>
/// The data that all instances of a cut-out figure share: its parts and animations. They are built once, when the first instance
/// needs them, from the figure's document and the sprites of its sheet.
/// </summary>
public sealed class ExoSkeletonDataAsset : DataAsset
{
    /// <summary>The path of the document among the texts, such as "skeletons/tentacle".</summary>
    public string document = "";

    public float pixelsToUnits = 1;

    /// <summary>The scale at which the images of the parts were drawn.</summary>
    public float partScaleCompensation = 1;

    public List<ExoSkeletonDataAssetAnimationEventOverride> animationEventOverrides = [];
    public List<ExoSkeletonDataAssetSubAnimationOverride> subAnimationOverrides = [];

    /// <summary>Whether images that no part uses are dropped after a figure is built.</summary>
    public static bool removeUnusedParts = true;

    public List<SpriteHandle> PartSprites { get; private set; } = [];
    public List<Part> Parts { get; private set; } = [];
    public Animation[] Animations { get; private set; } = [];

    /// <summary>Builds the figure from its document if that hasn't happened yet.</summary>
    public void Prepare()
    {
        PartSprites.ForEach(SpriteCache.Instance.Expect); // it may have been built in a different scene
        if (Animations.Length > 0 || document.Length == 0) return;
        var text = Assets.LoadText(document) ?? throw new FileNotFoundException($"The skeleton {Name} has no document \"{document}\".");
        var sheet = SpriteCache.Instance;
        var skeleton = SkeletonDocument.Parse(text.Text);
        ReloadData(skeleton, [.. skeleton.parts.Where(p => sheet.TryGetSprite(p.name, out _)).Select(p => sheet.GetSprite(p.name))]);
    }

    public void ReloadData(SkeletonDocument skeleton, List<SpriteHandle> partSprites)
    {
        if (skeleton.partScaleCompensation is { } compensation) partScaleCompensation = compensation;
        var import = new SkeletonImport(this, partSprites);
        var parts = skeleton.parts.ConvertAll(import.ToPart);
        var animations = import.ToAnimations(skeleton, parts);
        (PartSprites, Parts, Animations) = (partSprites, parts, animations);
        if (removeUnusedParts) PartSprites = parts.SelectMany(part => partSprites.Where(image => IsImageOf(image, part.name))).ToList();
        EngineLog.Log("Finished loading asset");
    }

    /// <summary>The image of a part. The image's name can begin with the name of a group and "#".</summary>
    public SpriteHandle? FindSprite(string name) => FindSprite(PartSprites, name);

    /// <summary>-1 if there is none.</summary>
    public static int FindPartIndex(string name, List<Part> parts) => parts.FindIndex(p => p.name == name);

    /// <summary>Converts a document's transform (in pixels, y down) to one in units with y up.</summary>
    public Matrix3x2 NewMatrix(float a, float b, float c, float d, float tx, float ty) =>
        new(a, -b, -c, d, tx / pixelsToUnits, -ty / pixelsToUnits);

    /// <summary>A copy of the parts for one instance, which can scale, color and replace them.</summary>
    public List<Part> LoadParts() => Parts.ConvertAll(p => p.Clone());

    public ExoSkeletonDataAssetAnimationEventOverride? FindOverridesForAnimation(string animationId) =>
        animationEventOverrides.Find(o => o.animationId == animationId);

    public static List<string>? FindOverrideEventForAnimation(ExoSkeletonDataAssetAnimationEventOverride? events, int frameNumber) =>
        events?.frames.Find(f => f.frame == frameNumber)?.eventIds;

    internal static SpriteHandle? FindSprite(List<SpriteHandle> images, string name)
    {
        foreach (var image in images)
            if (IsImageOf(image, name)) return image;
        return null;
    }

    private static bool IsImageOf(SpriteHandle image, string part)
    {
        var name = image.GetSpriteDefinition().Name;
        return name == part || name.IndexOf('#') is var hash and >= 0 && name.AsSpan(hash + 1).SequenceEqual(part);
    }
}
