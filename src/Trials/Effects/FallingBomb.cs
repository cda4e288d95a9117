using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Falls toward its shadow. The impact has pictures, sounds and shaking.</summary>
internal sealed class FallingBomb : Component
{
    private const int Puffs = 6;

    public Template explosion = null!;
    public ParticleConfigurationAsset smoke = null!;
    public ParticleConfigurationAsset scorch = null!;
    public float height = 300;
    public float seconds = 0.6f;

    private readonly CachedSound sound = new();
    private SceneObject body = null!;
    private UnitSize size;

    public void Drop(Vector2 place, UnitSize size)
    {
        this.size = size;
        Transform.Place(place.ToVector3());
        body.Transform.LocalPosition = new Vector3(0, height, 0);
        Tween.MoveLocalY(body, 0, seconds).Ease(Easing.QuadIn).OnComplete(Explode);
    }

    protected override void OnCreate() => body = Object.Child("Projectile")!;

    private void Explode()
    {
        var blast = PoolManager.Spawn(explosion);
        if (blast != null)
        {
            blast.Transform.Place(Transform.Position);
            blast.Get<StructureExplosionScript>()!.Explode(size);
        }
        var ground = Transform.Position.ToVector2().ToVector3();
        ParticleSystem.Instance.Spawn(Object, ground, Vector3.UnitX, scorch);
        for (var i = 0; i < Puffs; i++) Smoke(ground);
        sound.soundName = size >= UnitSize.Big ? "ExplosionLargeSound" : "ExplosionMediumSound";
        sound.Play(Transform);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Created when the fire has cooled down.</summary>
    private void Smoke(Vector3 ground)
    {
        var puff = ParticleSystem.Instance.Spawn(Object, ground, Vector3.UnitX, smoke);
        if (puff != null) UniqueGameObjects.GetWorld()!.EffectsController!.DelayedActivation(puff.Object, Rng.Range(0.4f, 0.8f), null);
    }
}
