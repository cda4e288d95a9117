using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation.Effects;

/// <summary>
/// The particles of a battle, all made at its start. When none is free the effect is left out: every <c>Spawn</c> may
/// return null.
/// </summary>
public class ParticleSystem : Component
{
    public static ParticleSystem Instance => throw new NotImplementedException();

    public ParticleScript? Spawn() => throw new NotImplementedException();

    public ParticleScript? Spawn(SceneObject? creator, Vector3 position, Vector3 direction, in ProjectileParticleConfiguration particleConfiguration, float initialAlpha) =>
        throw new NotImplementedException();

    public ParticleScript? Spawn(SceneObject? creator, Vector3 position, Vector3 direction, ParticleConfigurationAsset config) =>
        throw new NotImplementedException();
}
