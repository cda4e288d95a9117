using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Enemies;

internal static class OverseerEffects
{
    /// <summary>Shows an effect on the ground below the overseer. It is mirrored when the overseer is.</summary>
    public static void Show(Component overseer, Sprite sprite, ParticleConfigurationAsset effect)
    {
        var place = overseer.Transform.Position with { Z = 0 };
        var particle = ParticleSystem.Instance.Spawn(overseer.Object, place, Vector3.UnitX, effect);
        if (particle != null) particle.sprite!.FlipX = sprite.FlipX;
    }
}
