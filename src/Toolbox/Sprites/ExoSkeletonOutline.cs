using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Gives a figure an outline: a second figure behind it, with enlarged parts in a single color.</summary>
public sealed class ExoSkeletonOutline : Component
{
    private const string Shadow = "Asst_Shadow";

    public ExoSkeletonData exoSkeletonData = null!;
    public ExoSkeletonData referenceExoSkeletonData = null!;
    public Color forcedColor = Color.White;

    private int lastPartVersion = -1;
    private Color lastColor = Color.White;

    /// <summary>Transparent parts stay transparent, which matters most for the shadow.</summary>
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

    // Runs after the animators, so that both figures show the same pose in every frame.
    protected override void OnLateFrame()
    {
        UpdateParts();
        (exoSkeletonData.renderOrder, exoSkeletonData.matrices) = (referenceExoSkeletonData.renderOrder, referenceExoSkeletonData.matrices);
    }
}
