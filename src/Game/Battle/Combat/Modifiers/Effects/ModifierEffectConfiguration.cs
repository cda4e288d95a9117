using Quellmarch.Engine.Content;
using static Quellmarch.Presentation.Layer;

namespace Quellmarch.Combat;

/// <summary>One picture that a modifier shows on its unit. All units share it, so it must not be changed.</summary>
public sealed class ModifierEffectConfiguration
{
    /// <summary>The default is that of the controller.</summary>
    public Template? template;
    public bool disabled;

    // All of these are optional.
    [NameOf("clip")] public string animationInName = "";
    [NameOf("clip")] public string animationName = "";
    [NameOf("clip")] public string animationOutName = "";

    public LayerName layer = LayerName.Entities;

    /// <summary>Larger values draw it farther in front; negative ones draw it behind the unit.</summary>
    public float yAdjustOffset;

    /// <summary>Shows it at the unit's feet instead of its aim point.</summary>
    public bool isOnFloor;
    public Vector2 offset;

    /// <summary>Uses different clips for big units.</summary>
    public bool considerSize;

    // These replace the clips above for big units. An empty one keeps the normal clip.
    [NameOf("clip")] public string animationInNameBig = "";
    [NameOf("clip")] public string animationNameBig = "";
    [NameOf("clip")] public string animationOutNameBig = "";

    // Seconds, used if there is no clip.
    public float fadeInTime;
    public float fadeOutTime;

    public float defaultScale;
    public float bigScale;
    public Vector2 bigExtraOffset;
    public float bigExtraYAdjust;
}

public sealed class EffectControllerConfigurationAsset : DataAsset
{
    public List<ModifierEffectConfiguration> effects = [];
}
