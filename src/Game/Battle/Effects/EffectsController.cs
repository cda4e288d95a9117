using Quellmarch.Combat;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// Creates the short effects of a battle. It is on the object "EffectsController", and the world has a reference to it. If no
/// particle is available, methods return null and the effect is skipped.
/// </summary>
public partial class EffectsController : Component
{
    private const string TapClip = "power_floor_tap";
    private const string ArmorClip = "resist_impact_feedback_icon";

    public Template? teleportEffectTemplate;
    public Template? heroSelectionIndicatorTemplate;
    public Template? genericParticleTemplate;
    public Template? genericShadowTemplate;
    public Template? cameraFlashEffectTemplate;
    public Template? cameraBlackFadeEffectTemplate;
    public Template? machinegunGroundEffectTemplate;
    public Template? cameraFadeEffectTemplate;
    public Template? delayedObjectActivationTemplate;

    private readonly AlphaTweenConfiguration tapFeedbackAlphaConfig = new() { fadeFrom = 1, fadeTime = 0.3f };

    /// <summary>Disables the target now and enables it again after some seconds.</summary>
    public void DelayedActivation(SceneObject target, float delay, Action<SceneObject>? callback)
    {
        var o = PoolManager.Spawn(delayedObjectActivationTemplate!);
        if (o != null) o.Get<DelayedObjectActivation>()!.DelayedActivation(target, delay, callback);
    }

    public ParticleScript? CreateGenericParticle() => ParticleSystem.Instance.Spawn();

    /// <summary>Plays a clip once.</summary>
    public ParticleScript? ShowClip(string clip, Vector2 position, Layer.LayerName layer = Layer.LayerName.Bullets)
    {
        var particle = CreateGenericParticle();
        if (particle == null) return null;
        particle.Transform.Place(position.ToVector3());
        particle.layerScript!.SetLayer(layer, 0);
        particle.PlayAnimation(clip, randomStartTime: false);
        return particle;
    }

    /// <summary>Shows where the player touched the ground.</summary>
    public void CreateTapFeedback(Vector2 position)
    {
        var particle = CreateGenericParticle();
        if (particle == null) return;
        particle.Transform.Place(position.ToVector3());
        ConfigureAlphaTween(particle, 1, tapFeedbackAlphaConfig);
        particle.PlayAnimation(TapClip, randomStartTime: false);
    }

    /// <summary>Shows where armor blocked a hit.</summary>
    public void CreateArmorFeedback(Vector2 position, DamageData d)
    {
        var particle = CreateGenericParticle();
        if (particle == null) return;
        particle.Transform.Place(position.ToVector3());
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
        particle.PlayAnimation(ArmorClip, randomStartTime: false);
    }

    /// <summary>A piece of debris. Its flight is calculated from the explosion, not from its own starting point.</summary>
    public ParticleScript? CreateExplosionParticle(Vector2 position, ExplosionParticleConfiguration explosionConfiguration)
    {
        var c = explosionConfiguration;
        var particle = CreateGenericParticle();
        if (particle == null) return null;
        particle.layerScript!.SetLayer(c.layer, c.yAdjust);
        particle.sprite!.SetSprite(SpriteCache.Instance.GetSprite(c.spriteNames.Random() ?? ""));

        var start = Within(c.startDistanceOffset, c.startDistanceAngle);
        var way = c.isDirectional ? Along(start, c.distance) : Within(c.distance, c.distanceAngle);
        particle.Transform.Place((position + start).ToVector3());
        particle.TimeToLive = c.particleTime;
        Fly(particle, position, way, c);

        particle.TimeToLive = Math.Max(particle.TimeToLive, ConfigureAlphaTween(particle, 1, c.alphaTween));
        particle.TimeToLive = Math.Max(particle.TimeToLive, ConfigureRotationTween(particle, 1, c.rotateTween));
        return particle;
    }

    private static void Fly(ParticleScript particle, Vector2 from, Vector2 way, ExplosionParticleConfiguration c)
    {
        var to = from + way;
        Tween.MoveLocalX(particle.Object, to.X, c.particleTime);
        if (!c.height.NonZero())
        {
            Tween.MoveLocalY(particle.Object, to.Y, c.particleTime);
            return;
        }
        var half = c.particleTime / 2;
        Tween.MoveLocalY(particle.Object, from.Y + way.Y / 2 + c.height.Random(), half).Ease(Easing.QuadOut);
        // Starts when the upward movement ends.
        Tween.MoveLocalY(particle.Object, to.Y, half).Delay(half).Ease(Easing.QuadIn);
    }

    private static Vector2 Within(Interval distance, Interval angle) =>
        new Vector2(distance.Random(), 0).Rotate(float.DegreesToRadians(angle.Random())).ApplyGamePerspective();

    private static Vector2 Along(Vector2 direction, Interval distance) =>
        direction == Vector2.Zero ? direction : (Vector2.Normalize(direction) * distance.Random()).ApplyGamePerspective();
}
