using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Coordinates his two halves: legs that walk, and a body that can aim in a different direction. Clips that show all of him replace both.
/// </summary>
public sealed class HeroGunslingerControllerScript : Component, UnitAnimationsDelegate
{
    [NameOf("clip")] private const string Run = "hero_gunslinger_legs_run";
    [NameOf("clip")] private const string RunUp = "hero_gunslinger_legs_run_up";

    // The last pictures of his body after aiming up.
    [NameOf("sprite")] private const string RestsUp = "hero_gunslinger_torso_layer1_0068";
    [NameOf("sprite")] private const string RestsUpAngle = "hero_gunslinger_torso_layer1_0085";

    public SpriteAnimator torsoAnimator = null!;
    public SpriteAnimator legsAnimator = null!;
    public MovementMultipleAnimationDelegate legsAnimationDelegate = null!;
    public HeroGunslingerRangeAttack rangeAttack = null!;
    public ReloadAttackBehaviour reload = null!;

    [NameOf("clip")] public string torsoIdleClipName = "";
    [NameOf("clip")] public string legsIdleClipName = "";
    [NameOf("clip")] public string legsIdleUpClipName = "";

    /// <summary>In these clips he aims away from the viewer, so his legs are also shown from behind.</summary>
    [NameOf("clip")] public string[] aimUpClipNames = [];

    /// <summary>These clips include his legs.</summary>
    [NameOf("clip")] public string[] wholeClipNames = [];

    /// <summary>The height of his body for each frame when he shoots while walking.</summary>
    public float[] torsoLegsOffset = [];

    /// <summary>How long he keeps his pistols up when there is no target left.</summary>
    public readonly Accumulator aimTime = new() { total = 0.5f };

    private readonly List<Clip> aimUpClips = [], wholeClips = [];
    private Clip torsoIdleClip = null!, legsIdleClip = null!, legsIdleUpClip = null!;
    private SpriteHandle restsUp, restsUpAngle;
    private NavMovementBehaviour movement = null!;
    private bool isAimingUp;

    private bool IsWhole => torsoAnimator.CurrentClip is { } clip && wholeClips.Contains(clip);

    public bool IsInAttackStance() => rangeAttack.IsActive || reload.IsReloading;

    /// <summary>Synchronizes the body's walking animation with the legs.</summary>
    public void KeepStep()
    {
        if (torsoAnimator.Playing) torsoAnimator.SetFrame(legsAnimator.CurrentFrame % torsoAnimator.CurrentClip!.Frames.Length);
    }

    public void PlayReloadAnimation() { }

    public void PlayIdleAnimation()
    {
        legsAnimator.Play(isAimingUp ? legsIdleUpClip : legsIdleClip);
        if (IsWhole || !IsInAttackStance() && aimTime.IsFull()) torsoAnimator.Play(torsoIdleClip);
    }

    protected override void OnCreate()
    {
        var cache = SpriteCache.Instance;
        torsoIdleClip = cache.GetAnimation(torsoIdleClipName);
        legsIdleClip = cache.GetAnimation(legsIdleClipName);
        legsIdleUpClip = cache.GetAnimation(legsIdleUpClipName);
        foreach (var name in aimUpClipNames) aimUpClips.Add(cache.GetAnimation(name));
        foreach (var name in wholeClipNames) wholeClips.Add(cache.GetAnimation(name));
        (restsUp, restsUpAngle) = (cache.GetSprite(RestsUp), cache.GetSprite(RestsUpAngle));
        movement = Get<NavMovementBehaviour>()!;
    }

    /// <summary>Ensures that he is complete from his first frame on.</summary>
    protected override void OnEnable()
    {
        aimTime.Fill();
        torsoAnimator.Play(torsoIdleClip);
    }

    protected override void OnStart()
    {
        var longest = rangeAttack.AttackClips.Max(static clip => clip.Frames.Length);
        if (torsoLegsOffset.Length < longest) Log.Error($"{Object.Name}: torsoLegsOffset has {torsoLegsOffset.Length} values for {longest} frames.", this);
    }

    protected override void OnPhysicsStep()
    {
        if (IsInAttackStance()) aimTime.Deplete();
        else aimTime.Increase(Time.Delta);

        var aimsUp = IsAimingUp();
        if (aimsUp != isAimingUp)
        {
            isAimingUp = aimsUp;
            var run = aimsUp ? RunUp : Run;
            legsAnimationDelegate.Configure(run, run, run);
        }
        Bounce();
    }

    /// <summary>Runs after the animators, so that he is never shown with four legs, or with none.</summary>
    protected override void OnLateFrame()
    {
        Sprite legs = legsAnimator.Sprite!, torso = torsoAnimator.Sprite!;
        legs.Visible = torso.Visible && !IsWhole;
        if (!movement.IsMoving()) legs.FlipX = torso.FlipX;
    }

    private bool IsAimingUp()
    {
        if (torsoAnimator.Playing && aimUpClips.Contains(torsoAnimator.CurrentClip!)) return true;
        var shown = torsoAnimator.Sprite!.Handle;
        return shown == restsUp || shown == restsUpAngle;
    }

    private void Bounce()
    {
        var height = 0f;
        if (movement.IsMoving())
        {
            if (torsoAnimator.CurrentClip is not { } clip || !rangeAttack.AttackClips.Contains(clip) || torsoLegsOffset.Length == 0) return;
            height = torsoLegsOffset[Math.Min(torsoAnimator.CurrentFrame, torsoLegsOffset.Length - 1)];
        }
        Lift(torsoAnimator.Transform, height);
        Lift(legsAnimator.Transform, height);
    }

    private static void Lift(Transform half, float height)
    {
        if (half.LocalPosition.Y != height) half.LocalPosition = half.LocalPosition with { Y = height };
    }
}
