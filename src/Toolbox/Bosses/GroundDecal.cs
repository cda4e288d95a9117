using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>The marks that hands and claws leave on the ground until they are done.</summary>
internal static class GroundDecal
{
    /// <summary>Seconds. This is longer than any attack.</summary>
    public const float UntilRemoved = 666;

    /// <summary>Null if there is no free particle.</summary>
    public static ParticleScript? Create(Vector2 place, bool mirrored)
    {
        var decal = ParticleSystem.Instance.Spawn();
        if (decal == null) return null;
        decal.Transform.Place(place.ToVector3());
        decal.layerScript!.SetLayer(Layer.LayerName.Decals, 0);
        decal.sprite!.FlipX = mirrored;
        return decal;
    }

    /// <summary>The mark fades out, and the reference is cleared.</summary>
    public static void Remove(ref ParticleScript? decal, AlphaTweenConfiguration fade)
    {
        if (decal == null) return;
        var effects = UniqueGameObjects.GetWorld()!.EffectsController!;
        decal.TimeToLive = effects.ConfigureAlphaTween(decal, 1, fade);
        decal = null;
    }
}
