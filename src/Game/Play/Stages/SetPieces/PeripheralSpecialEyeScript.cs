using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

public enum EyeState
{
    RED = 0,
    BLUE = 1,
    SWITCHING_TO_RED = 2,
    SWITCHING_TO_BLUE = 3,
    ATTACK = 4,
    DEATH = 5,
}

/// <summary>An eye as big as a house. Its color shows who owns the console beside it. It ends the stage, either with a look or by bursting.</summary>
public sealed class PeripheralSpecialEyeScript : Component
{
    private const int IrisLayer = 7; // hidden during the attack, which has an iris of its own

    public SceneObject model = null!, deadModel = null!;
    public Sprite2dSpriteAnimatorByLayers animator = null!;
    public SpriteAnimator attackAnimator = null!, deadAnimator = null!;
    [NameOf("clip")] public string redIdleAnimationName = "peripherals_special_eye_red_idle", blueIdleAnimationName = "peripherals_special_eye_blue_idle";

    /// <summary>The changes to red and to blue.</summary>
    [NameOf("clip")] public string switchAnimationName = "peripherals_special_eye_switch", switch2AnimationName = "peripherals_special_eye_switch_2";
    [NameOf("clip")] public string attackAnimationName = "peripherals_special_eye_attack", deadAnimationName = "peripherals_special_eye_dead";

    /// <summary>The explosions when it bursts, one after the other.</summary>
    public MultipleExplosionScript deathExplosion1 = null!, deathExplosion2 = null!;
    [NameOf("sound")] public string eyeExplosionSoundName = "SpecialStage9EyeExplosionSound";

    /// <summary>Turns the screen white. If it isn't set, the eye gets one from the effects.</summary>
    public CameraFadeScript? cameraFade;

    public AlphaTweenConfiguration attackCameraFadeConfiguration = FlashIn(), attackOutCameraFadeConfiguration = FlashOut();
    public AlphaTweenConfiguration deathCameraFadeConfiguration = FlashIn(), deathOutCameraFadeConfiguration = FlashOut();

    /// <summary>The console whose owner the eye's color shows.</summary>
    public CapturableScript capturable = null!;

    private IAudiable eyeExplosionSound = null!;

    public Event EventAttackCompleted { get; } = new();
    public Event EventDeathExplosion1Completed { get; } = new();
    public Event EventDeathExplosion2Completed { get; } = new();
    public Event EventDeathCompleted { get; } = new();

    public EyeState currentState { get; private set; } = EyeState.RED;

    /// <summary>It looks at everyone at the same time, until there is nothing to see but light.</summary>
    public void PlayAttack()
    {
        currentState = EyeState.ATTACK;
        animator.Play(ClipOf(redIdleAnimationName));
        animator.SetLayerActive(IrisLayer, false);
        attackAnimator.Object.SetActive(true);
        attackAnimator.PlayFromFrame(ClipOf(attackAnimationName), 0);
        Whiten(attackCameraFadeConfiguration, OnAttackCompleted, attackOutCameraFadeConfiguration, EventAttackCompleted);
    }

    public void PlayDeath()
    {
        PlayBlueIdle();
        currentState = EyeState.DEATH;
        deathExplosion1.EventOnFirstExplosion.Add(OnFirstDeathExplosion);
        deathExplosion1.StartSpawn();
    }

    public void SwitchToBlue()
    {
        if (currentState != EyeState.RED) return;
        currentState = EyeState.SWITCHING_TO_BLUE;
        animator.Play(ClipOf(switch2AnimationName));
    }

    public void SwitchToRed()
    {
        if (currentState != EyeState.BLUE) return;
        currentState = EyeState.SWITCHING_TO_RED;
        animator.Play(ClipOf(switchAnimationName));
    }

    public void PlayRedIdle()
    {
        currentState = EyeState.RED;
        animator.Play(ClipOf(redIdleAnimationName));
    }

    public void PlayBlueIdle()
    {
        currentState = EyeState.BLUE;
        animator.Play(ClipOf(blueIdleAnimationName));
    }

    public void PlayDeadAnimation()
    {
        model.SetActive(false);
        deadModel.SetActive(true);
        deadAnimator.Play(ClipOf(deadAnimationName));
    }

    protected override void OnCreate()
    {
        eyeExplosionSound = new AudioHandlerSoundGroup(eyeExplosionSoundName);
        animator.Completed.Add(HandleAnimationCompleted);
        capturable.EventOnCaptured.Add(HandleCaptured);
        deathExplosion1.EventOnCompleted.Add(() =>
        {
            deathExplosion2.StartSpawn();
            EventDeathExplosion1Completed.Raise();
        });
        deathExplosion2.EventOnCompleted.Add(() =>
        {
            Whiten(deathCameraFadeConfiguration, PlayDeadAnimation, deathOutCameraFadeConfiguration, EventDeathCompleted);
            EventDeathExplosion2Completed.Raise();
        });
        if (cameraFade != null || UniqueGameObjects.GetWorld() is var world && (world == null || world.EffectsController == null)) return;
        cameraFade = world.EffectsController.CreateCameraFade();
        cameraFade.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        if (capturable.currentPlayer == Players.PLAYER_0) PlayBlueIdle();
        else PlayRedIdle();
    }

    private static AlphaTweenConfiguration FlashIn() => new() { fadeTo = 1, fadeTime = 1, fadeDelay = 1.8f, fadeTweenType = Easing.QuadOut };

    private static AlphaTweenConfiguration FlashOut() => new() { fadeFrom = 1, fadeTime = 0.3f, fadeTweenType = Easing.QuadOut };

    private static Clip ClipOf(string name) => SpriteCache.Instance.GetAnimation(name);

    private void HandleCaptured(CapturableScript captured)
    {
        if (captured.currentPlayer == Players.PLAYER_0) SwitchToBlue();
        else SwitchToRed();
    }

    private void HandleAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == switchAnimationName) PlayRedIdle();
        else if (clip.Name == switch2AnimationName) PlayBlueIdle();
    }

    private void OnFirstDeathExplosion()
    {
        deathExplosion1.EventOnFirstExplosion.Remove(OnFirstDeathExplosion);
        eyeExplosionSound.Play(Transform);
    }

    private void OnAttackCompleted()
    {
        animator.SetLayerActive(IrisLayer, true);
        attackAnimator.Object.SetActive(false);
        PlayRedIdle();
    }

    /// <summary>Changes something while the white light covers it. Without a light, the change happens anyway, after the same time.</summary>
    private void Whiten(AlphaTweenConfiguration @in, Action behind, AlphaTweenConfiguration @out, Event completed)
    {
        if (cameraFade == null)
        {
            Work.Call(this, @in.fadeDelay + @in.fadeTime, behind);
            Work.Call(this, @in.fadeDelay + @in.fadeTime + @out.fadeTime, completed.Raise);
            return;
        }
        cameraFade.Object.SetActive(true);
        cameraFade.SetColor(Color.White);
        cameraFade.Fade(@in, fade =>
        {
            behind();
            fade.Fade(@out, _ => completed.Raise());
        });
    }
}
