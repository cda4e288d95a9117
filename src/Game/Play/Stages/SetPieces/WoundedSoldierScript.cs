using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Waves until someone stays near him for a moment. Then he gets up and is beamed home.</summary>
[Requires(typeof(CapturableScript))]
public sealed class WoundedSoldierScript : Component
{
    private const float HomeDelay = 0.3f; // seconds

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string callClip = "";
    [NameOf("clip"), EndAwaited] public string savedClip = "";

    protected override void OnCreate()
    {
        animator.Completed.Add(OnCompleted);
        Get<CapturableScript>()!.EventOnCaptured.Add(OnFound);
    }

    protected override void OnStart() => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(callClip), 0);

    private void OnFound(CapturableScript found)
    {
        found.SetCapturable(false);
        animator.Play(SpriteCache.Instance.GetAnimation(savedClip));
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != savedClip) return;
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController is not { } effects)
        {
            Object.Destroy();
            return;
        }
        var teleport = effects.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(Object, HomeDelay);
    }
}
