using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Two jaws that slam shut. The enemies it kills are counted.</summary>
[ClipEvents(nameof(trapCloseClip))]
public sealed class PeripheralTrapPressScript : PeripheralTrapScript
{
    private static readonly List<string> ours = [Players.PLAYER_0], theirs = [Players.PLAYER_1];

    public SpriteAnimator leftAnimator = null!, rightAnimator = null!;

    /// <summary>Sorts the pictures of both jaws. While they are open, they are in the floor and units can walk over them.</summary>
    public LayerBehaviour layer = null!;

    /// <summary>Each child is a place where smoke comes out when the press slams shut, and also says how much.</summary>
    public Transform smokePositions = null!;
    public ProjectileParticleConfiguration smokeConfiguration = new();

    [NameOf("clip")] public string trapIdleClip = "peripherals_special_trap_press_idle", trapActiveClip = "peripherals_special_trap_press_active";
    [NameOf("clip"), EndAwaited] public string trapOpenClip = "peripherals_special_trap_press_open", trapCloseClip = "peripherals_special_trap_press_close";
    [NameOf("sound")] public string soundSoundName = "";
    public ShakeCameraParameters shakeParameters;

    /// <summary>Whoever runs across it stays visible while it closes and opens.</summary>
    public bool movesBehindUnits;

    private IAudiable sound = null!;
    private IAchievement? achievement;

    protected override void OnCreate()
    {
        base.OnCreate();
        leftAnimator.Completed.Add(HandleClipCompleted);
        leftAnimator.FrameEvent.Add(HandleFrameEvent);
        sound = new AudioHandlerSoundGroup(soundSoundName);
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_10_TRAP_KILLS_ENEMIES);
    }

    protected override void Idle()
    {
        base.Idle();
        StayInFloor();
        Play(trapIdleClip);
    }

    protected override void ActivateTrap()
    {
        base.ActivateTrap();
        if (!movesBehindUnits) ComeToFront();
        Play(trapCloseClip);
    }

    protected override void OnActivationCompleted()
    {
        base.OnActivationCompleted();
        ComeToFront();
        Play(trapActiveClip);
    }

    protected override void DeactivateTrap()
    {
        base.DeactivateTrap();
        if (movesBehindUnits) StayInFloor();
        Play(trapOpenClip);
    }

    protected override void KillEverythigInsideTrap()
    {
        Kill(ours);
        var enemies = Kill(theirs);
        if (enemies > 0 && achievement != null && !achievement.IsCompleted()) achievement.IncrementProgress(enemies);
    }

    private void StayInFloor() => layer.SetLayer(Layer.LayerName.Decals, yAdjust: 0);

    /// <summary>In front of everybody whom it crushes.</summary>
    private void ComeToFront() => layer.SetLayer(Layer.LayerName.Entities, yAdjust: instakillDepth);

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == trapCloseClip) OnActivationCompleted();
        else if (clip.Name == trapOpenClip) Idle();
    }

    private void HandleFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Name != trapCloseClip) return;
        foreach (var place in smokePositions.GetChildren(false))
        {
            var smoke = smokeConfiguration;
            smoke.initialScale = place.LocalScale;
            ParticleSystem.Instance.Spawn(Object, place.Position, Vector3.Zero, smoke, 1);
        }
        shakeParameters.Shake(Transform.Position);
        sound.Play(Transform);
    }

    private void Play(string name)
    {
        var clip = SpriteCache.Instance.GetAnimation(name);
        leftAnimator.PlayFromFrame(clip, 0);
        rightAnimator.PlayFromFrame(clip, 0);
    }
}
