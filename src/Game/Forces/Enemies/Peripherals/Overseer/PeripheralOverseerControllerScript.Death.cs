using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

// His shadow and his death.
public partial class PeripheralOverseerControllerScript
{
    private const string DeathStartEvent = "death_start";
    private const float ShadowTime = 0.3f;

    public SpriteAnimator animator = null!;

    /// <summary>The events in his death clips at which the hull bursts; if there are none, all events.</summary>
    [NameOf("frame event")] public List<string> deathExplosionEventName = [];
    public PeripheralOverseerDeathExplosionScript explosionScript = null!;
    public PeripheralOverseerSpawnShockerOnDeathScript spawnShockersScript = null!;
    public PeripheralSpawnOnDeathScript wreck = null!;

    private int shadowTween;

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Name != ground.deathClip && clip.Name != air.deathClip) return;
        var mark = clip.Frames[frame].EventInfo;
        if (deathExplosionEventName.Count == 0 || deathExplosionEventName.Contains(mark)) Burst();
        else if (mark == DeathStartEvent) ChangeShadow(ground.shadowScale);
    }

    private void Burst()
    {
        explosionScript.Explode();
        spawnShockersScript.SpawnShockers();
        wreck.SpawnDeadBody();
    }

    private void ChangeShadow(float to)
    {
        var shadow = shadowOwner.GetShadowSprite();
        if (shadow == null) return;
        Work.Cancel(shadowTween);
        shadowTween = Tween.Value(Object, shadow.Scale.X, to, ShadowTime, shadow.SetScale);
    }

    private void SetShadow(float scale)
    {
        Work.Cancel(shadowTween);
        var shadow = shadowOwner.GetShadowSprite();
        if (shadow != null) shadow.SetScale(scale);
    }
}
