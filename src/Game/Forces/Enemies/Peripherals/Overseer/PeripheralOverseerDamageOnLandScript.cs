using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Hurts everyone he lands on.</summary>
[ClipEvents(nameof(clip))]
public sealed partial class PeripheralOverseerDamageOnLandScript : Component
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string clip = "";

    /// <summary>The events in the clip at which he hits; if there are none, all events.</summary>
    [NameOf("frame event")] public List<string> eventActionNames = [];

    public ParticleConfigurationAsset particleConfig = null!;
    [NameOf("sound")] public string soundName = "";

    /// <summary>The center of the hit, relative to the unit. It is mirrored with the unit.</summary>
    public Vector3 damageOffset = new(19, -7, 0);

    [Setting("landing.damage?")] private readonly Damage damage = new();
    private IAudiable sound = null!;
    private TargetableBehaviour targetable = null!;

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        sound = new AudioHandlerSoundGroup(soundName);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    private void OnFrameEvent(SpriteAnimator from, Clip playing, int frame)
    {
        if (!IsActiveAndEnabled || playing.Name != clip) return;
        if (eventActionNames.Count > 0 && !eventActionNames.Contains(playing.Frames[frame].EventInfo)) return;
        var place = Transform.Position with { Z = 0 };
        var side = animator.Sprite!.FlipX ? new Vector3(-1, 1, 1) : Vector3.One;
        OverseerEffects.Show(this, animator.Sprite!, particleConfig);
        sound.Play(Transform);
        Utils.DoDamage(Object, place + damageOffset * side, new DamageParameter { targetPlayers = targetable.EnemyPlayers, damage = damage, bleed = false });
    }
}
