using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

// What an enemy's template says about it.

public class EnemyUnitDeathConfiguration
{
    public GenericDeathConfigurationAsset configuration = null!;
    public UnitSize size;
}

public class EnemyUnitShadowConfiguration
{
    public Template template = null!;
    public UnitSize size;
}

/// <summary>A clip without a name leaves the behavior that plays it to the template.</summary>
public class EnemyUnitAnimationsConfiguration
{
    [NameOf("clip")] public string idleAnimationClip = "";
    [NameOf("clip")] public string walkAnimationClip = "";
}
