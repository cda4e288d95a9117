using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Gives an enemy in a film the looks and speed of a real one. If the real one doesn't define something, the enemy in the film keeps its
/// own.
/// </summary>
public sealed class CinematicFakeEnemyScript : Component
{
    public Template enemyTemplate = null!;

    protected override void OnCreate()
    {
        if (enemyTemplate.Get<GameSettingsConfigurationScript>() is { } settings)
        {
            var own = Get<GameSettingsConfigurationScript>()!;
            own.ConfigurationKey = settings.ConfigurationKey;
            own.Configure();
        }
        if (enemyTemplate.Get<MovementMultipleAnimationDelegate>() is { } gait)
            Get<MovementMultipleAnimationDelegate>()!.Configure(gait.movementClipName, gait.movementUpClipName, gait.movementDownClipName);
        if (enemyTemplate.Get<FellwrightDeathEffectScript>() is { } death) Get<FellwrightDeathEffectScript>()!.unitSize = death.unitSize;
    }
}
