using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The kinds that other machines have to recognize.</summary>
public enum PeripheralType
{
    UNKNOWN = 0,
    SLAVEBOT = 1,
}

public sealed class PeripheralUnitMovementEffectConfiguration
{
    [Carries(typeof(PeripheralMovementEffectScript))] public Template template = null!;
    public PeripheralMovementEffectConfiguration movementEffectConfiguration = new();
}

/// <summary>A machine: an enemy with electricity under it. Without that, it can't use speed lines.</summary>
public class PeripheralUnitScript : EnemyUnitScript
{
    /// <summary>Only the first entry is used.</summary>
    public PeripheralUnitMovementEffectConfiguration[] movementEffectConfigurations = [];
    public PeripheralType peripheralType;

    private PeripheralMovementEffectScript? movementEffect;

    public PeripheralMovementEffectScript? GetMovementEffect() => movementEffect;

    public bool CanUseSpeedlines() => movementEffect != null;

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateMovementEffectConfiguration();
    }

    /// <summary>The effect is created once and goes back to the pool with the unit.</summary>
    protected virtual void CreateMovementEffectConfiguration()
    {
        if (movementEffectConfigurations.Length == 0) return;
        var entry = movementEffectConfigurations[0];
        movementEffect = entry.template.Instantiate(Object).Get<PeripheralMovementEffectScript>();
        if (movementEffect != null) movementEffect.Configure(Object, entry.movementEffectConfiguration);
    }
}
