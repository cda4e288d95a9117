using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

// The settings in an enemy's template.

public sealed class EnemyUnitDeathConfiguration
{
    public GenericDeathConfigurationAsset configuration = null!;
    public UnitSize size;
}

public sealed class EnemyUnitShadowConfiguration
{
    public Template template = null!;
    public UnitSize size;
}

/// <summary>If a clip has no name, the template has to provide the component that plays it.</summary>
public sealed class EnemyUnitAnimationsConfiguration
{
    [NameOf("clip")] public string idleAnimationClip = "";
    [NameOf("clip")] public string walkAnimationClip = "";
}
