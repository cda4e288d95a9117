using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Lets a companion figure with enlarged parts of one color stand behind another one, as its outline.</summary>
public sealed class ExoSkeletonOutline : Component
{
    private const string Shadow = "Asst_Shadow";

    public ExoSkeletonData exoSkeletonData = null!;
    public ExoSkeletonData referenceExoSkeletonData = null!;
    public Color forcedColor = Color.White;

    private int lastPartVersion = -1;
    private Color lastColor = Color.White;

    /// <summary>Transparent parts, the shadow above all, stay so.</summary>
    public Color Color
    {
        get => lastColor;
        set
        {
            lastColor = value;
            foreach (var part in exoSkeletonData.parts)
                if (part.color.A != 0) part.color = value.ToBytes();
        }
    }

    public void UpdateColorForced() => Color = forcedColor;

    public void UpdateParts()
    {
        if (lastPartVersion == referenceExoSkeletonData.partsVersion) return;
        exoSkeletonData.parts.Clear();
        foreach (var part in referenceExoSkeletonData.parts)
        {
            var copy = part.Clone();
            if (copy.name == Shadow) copy.color = default;
            exoSkeletonData.parts.Add(copy);
        }
        exoSkeletonData.ApplyPartScale();
        lastPartVersion = referenceExoSkeletonData.partsVersion;
        Color = lastColor;
    }

    protected override void OnStart() => UpdateParts();

    // After the animators, so that both show the same pose in every frame.
    protected override void OnLateFrame()
    {
        UpdateParts();
        (exoSkeletonData.renderOrder, exoSkeletonData.matrices) = (referenceExoSkeletonData.renderOrder, referenceExoSkeletonData.matrices);
    }
}
