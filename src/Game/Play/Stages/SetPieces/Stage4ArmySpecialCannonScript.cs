using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// Charges once, then fires a whole salvo. The places that it hits are separate objects with a
/// <see cref="Stage4ArmySpecialCannonExplosionScript"/>.
/// </summary>
[ClipEvents(nameof(shootClipName))]
public sealed class Stage4ArmySpecialCannonScript : Component
{
    private const float FlashSize = 3;

    public SpriteAnimator animator = null!;

    /// <summary>The cannon's muzzle.</summary>
    public Transform shootFlashPosition = null!;

    /// <summary>Played for each shot.</summary>
    [NameOf("sound")] public string shootSoundName = "";
    public ShakeCameraParameters shakeCameraParameters;
    public int totalShoots = 6;

    [NameOf("clip"), EndAwaited] public string chargeClipName = "army_cannon_charge", shootClipName = "army_cannon_shoot";
    [NameOf("clip")] public string idleClipName = "army_cannon_idle";

    private IAudiable sound = null!;
    private int remainingShoots;

    /// <summary>If the cannon is already firing, the salvo starts over.</summary>
    public void PlayShootAnimation()
    {
        remainingShoots = totalShoots;
        Play(chargeClipName);
    }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(shootSoundName);
        animator.Completed.Add(HandleAnimationCompleted);
        animator.FrameEvent.Add(HandleAnimationEvent);
    }

    private void HandleAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != chargeClipName && clip.Name != shootClipName) return;
        Play(remainingShoots-- > 0 ? shootClipName : idleClipName);
    }

    private void HandleAnimationEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip.Name != shootClipName) return;
        CannonFlash.Show(shootFlashPosition.Position, FlashSize, shakeCameraParameters);
        sound.Play(Transform);
    }

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}
