using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Pulls the units inside its area to the center. Units that are hard to stun are hard to move too.</summary>
public class AreaEffectVortexDelegate : Component, AreaEffectDelegate, IConfigurationReceiver
{
    public AreaEffectBehaviour areaEffect = null!;
    public string modifierIdentifier = "";

    /// <summary>The dotted path of its block in the settings.</summary>
    public string configurationPath = "";
    public Template? modifierEffectControllerTemplate;

    /// <summary>Seconds for the whole distance.</summary>
    public float duration;
    public bool checkPhysics2d;
    public bool checkNavMesh = true;

    public void ApplyEffect(TargetableBehaviour target)
    {
        if (target == null || target.modifiers == null) return;
        var stun = target.Get<StunActionScript>();
        var modifier = target.modifiers.AddModifier<RelocateModifier>(modifierIdentifier);
        ConfigureModifier(modifier, target, stun == null ? 1 : stun.StunDurationMultiplier);
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfigurationFromPath(configurationPath, null) is { } block) duration = block.GetFloat("duration", duration);
    }

    protected virtual void ConfigureModifier(RelocateModifier modifier, TargetableBehaviour target, float multiplier)
    {
        var way = GetWayToMiddle(target);
        Move(modifier, way, way.Length() * multiplier);
    }

    protected Vector2 GetWayToMiddle(TargetableBehaviour target) => Transform.Position.ToVector2() - target.GetPosition();

    protected void Move(RelocateModifier modifier, Vector2 way, float distance) => modifier.Configure(new RelocateModifierConfiguration
    {
        modifierEffectControllerTemplate = modifierEffectControllerTemplate,
        duration = duration,
        direction = way == Vector2.Zero ? way : Vector2.Normalize(way),
        distance = distance,
        checkPhysics2d = checkPhysics2d,
        checkNavMesh = checkNavMesh,
    });

    protected override void OnCreate() => areaEffect.AddAreaEffectDelegate(this);
}

/// <summary>Pushes units near the center outward to a ring.</summary>
public sealed class AreaEffectVortexInvertedDelegate : AreaEffectVortexDelegate
{
    public float radius = 50;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        if (configuration.GetConfigurationFromPath(configurationPath, null) is { } block) radius = block.GetFloat("radius", radius);
    }

    protected override void ConfigureModifier(RelocateModifier modifier, TargetableBehaviour target, float multiplier)
    {
        var way = GetWayToMiddle(target);
        Move(modifier, -way, Math.Max(0, (radius - way.Length()) * multiplier));
    }
}
