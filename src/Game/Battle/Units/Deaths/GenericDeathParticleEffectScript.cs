using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Plays one clip at the place of the last hit, even out of the player's sight.</summary>
public sealed class GenericDeathParticleEffectScript : Component
{
    [NameOf("clip")] public string animationName = "";
    public Transform? referenceTransform;
    public Sprite? referenceSprite;
    /// <summary>Uses the direction of the reference sprite.</summary>
    public bool considerFlip;

    private TargetableBehaviour? targetable;
    private EffectsController? effectsController;
    private Clip? animationClip;

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        animationClip = SpriteCache.Instance.GetAnimation(animationName);
    }

    protected override void OnStart()
    {
        if (targetable != null && targetable.health != null) targetable.health.EventDeath.Add(HandleDeathEvent);
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    private void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!Enabled)
        {
            Log.Warning("Death effect not enabled and handling death event.", Object);
            return;
        }
        var particle = dead.IsDeathAnimationDisabled || effectsController == null ? null : effectsController.CreateGenericParticle();
        if (particle == null) return;
        var (place, height) = GetPlace();
        particle.Transform.Place(new Vector3(place, 0));
        particle.layerScript!.SetLayer(Layer.LayerName.Entities, height);
        particle.PlayAnimation(animationClip!);
        if (considerFlip && referenceSprite != null) particle.sprite!.FlipX = referenceSprite.FlipX;
    }

    /// <summary>The position on the screen and the height above the ground.</summary>
    private (Vector2 Place, float Height) GetPlace()
    {
        if (referenceTransform != null) return (referenceTransform.Position.ToVector2(), referenceTransform.LocalPosition.Y);
        var point = targetable!.GetTargetPoint3d();
        return (point.ProjectFrom3d(), point.Z);
    }
}
