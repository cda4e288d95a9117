using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using static Quellmarch.Presentation.Layer;

namespace Quellmarch.Combat;

/// <summary>One picture that a modifier shows on its unit. Shared by all units: nobody changes it.</summary>
public class ModifierEffectConfiguration
{
    /// <summary>Without one, that of the controller.</summary>
    public Template? template;
    public bool disabled;

    // Each may be empty.
    [NameOf("clip")] public string animationInName = "";
    [NameOf("clip")] public string animationName = "";
    [NameOf("clip")] public string animationOutName = "";

    public LayerName layer = LayerName.Entities;

    /// <summary>Draws it farther in front, or behind the unit below 0.</summary>
    public float yAdjustOffset;

    /// <summary>Where the unit stands; otherwise where one aims at it.</summary>
    public bool isOnFloor;
    public Vector2 offset;

    /// <summary>Has another look on big units.</summary>
    public bool considerSize;

    // In place of those above that aren't empty; an empty one leaves the small clip.
    [NameOf("clip")] public string animationInNameBig = "";
    [NameOf("clip")] public string animationNameBig = "";
    [NameOf("clip")] public string animationOutNameBig = "";

    // Seconds, where there is no clip for it.
    public float fadeInTime;
    public float fadeOutTime;

    public float defaultScale;
    public float bigScale;
    public Vector2 bigExtraOffset;
    public float bigExtraYAdjust;
}

public class EffectConfigurationAsset : DataAsset
{
    public ModifierEffectConfiguration effectConfiguration = new();
}

public class EffectControllerConfigurationAsset : DataAsset
{
    public List<ModifierEffectConfiguration> effects = [];
}
