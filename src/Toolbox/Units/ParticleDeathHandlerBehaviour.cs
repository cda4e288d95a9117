using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Leaves a fading picture of the dead unit. A different component handles the body.</summary>
public sealed class ParticleDeathHandlerBehaviour : Component
{
    [NameOf("clip")] public string deathClipName = "";
    [NameOf("sound")] public string soundName = "";
    public float fadeOutTime = 2;
    public float fadeDuration = 0.5f;
    public HealthBehaviour? health;
    /// <summary>The picture faces the same direction as this sprite.</summary>
    public Sprite? sprite;

    private EffectsController? effectsController;
    private LayerBehaviour? ownerLayerBehaviour;
    private IAudiable sound = new NullAudiable();

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        ownerLayerBehaviour = Get<LayerBehaviour>();
        if (sprite == null) sprite = Get<Sprite>();
        if (health == null) health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(HandleDeathEvent);
    }

    protected override void OnStart()
    {
        var world = Foundation.UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    private void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!Enabled) Log.Warning("Death handler not enabled and handling death event.", Object);
        else if (deathClipName.Length > 0 && !dead.IsDeathAnimationDisabled) SpawnParticle();
    }

    private void SpawnParticle()
    {
        var particle = effectsController == null ? null : effectsController.CreateGenericParticle();
        if (particle != null) Show(particle);
        sound.Play(Transform);
    }

    private void Show(ParticleScript particle)
    {
        particle.Transform.Place(Transform.Position with { Z = 0 });
        particle.layerScript!.SetLayer(Layer.LayerName.Entities, ownerLayerBehaviour == null ? 0 : ownerLayerBehaviour.yAdjust);
        particle.PlayAnimation(SpriteCache.Instance.GetAnimation(deathClipName));
        if (sprite != null) particle.sprite!.FlipX = sprite.FlipX;
        if (fadeOutTime <= 0) return;
        Tween.Alpha(particle.Object, 0, fadeDuration).Delay(fadeOutTime);
        particle.TimeToLive = fadeOutTime + fadeDuration;
    }
}
