namespace Quellmarch.Presentation;

/// <summary>One figure in a scene, with its own parts and its current pose.</summary>
public sealed class ExoSkeletonData : Component
{
    public ExoSkeletonDataAsset? asset;

    /// <summary>Scales every part around its own center.</summary>
    public float partScale = 1;

    [NotAuthored] public List<Part> parts = [];

    /// <summary>Counts the changes of the parts, for components that copy them.</summary>
    [NotAuthored] public int partsVersion;

    // The pose belongs to the displayed frame and is never copied.
    [NotAuthored] public int[] renderOrder = [];
    [NotAuthored] public Matrix3x2[] matrices = [];
    [NotAuthored] public float[] alphas = [];
    [NotAuthored] public List<AttachPointDef> attachPoints = [];

    public void LoadParts()
    {
        asset!.Prepare();
        parts = asset.LoadParts();
        ApplyPartScale();
        partsVersion++;
    }

    public void ApplyPartScale()
    {
        foreach (var part in parts)
        {
            var middle = Vector2.Zero;
            foreach (var v in part.vertices) middle += v / part.vertices.Length;
            for (var i = 0; i < part.vertices.Length; i++) part.vertices[i] = middle + partScale * (part.vertices[i] - middle);
        }
    }

    public void SetPose(int[] renderOrder, Matrix3x2[] matrices, List<AttachPointDef> attachPoints, float[] alphas) =>
        (this.renderOrder, this.matrices, this.attachPoints, this.alphas) = (renderOrder, matrices, attachPoints, alphas);

    public void SetColor(Color color)
    {
        foreach (var part in parts) part.color = color.ToBytes();
    }

    /// <summary>Replaces the part with the same name, for example to show equipment or damage.</summary>
    public void ReplacePart(Part part)
    {
        var index = FindPartIndex(part.name);
        if (index >= 0) parts[index] = part.Clone();
        partsVersion++;
    }

    public void ReplaceParts(List<Part> replacements)
    {
        foreach (var part in replacements) ReplacePart(part);
    }

    public int FindPartIndex(string name) => ExoSkeletonDataAsset.FindPartIndex(name, parts);

    public int FindAnimationIndex(string name)
    {
        var animations = asset!.Animations;
        for (var i = 0; i < animations.Length; i++)
            if (animations[i].name == name) return i;
        return -1;
    }

    protected override void OnCreate()
    {
        if (asset == null) return;
        if (partsVersion == 0) LoadParts();
        if (renderOrder.Length > 0) return;
        var first = asset.Animations[0].frames[0];
        SetPose(first.renderOrder, first.matrices, first.attachPoints, first.alphas);
    }
}
