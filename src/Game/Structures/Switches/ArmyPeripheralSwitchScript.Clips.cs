using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

// The clips of the switch: closed, opening, and open in the color of its owner.
public sealed partial class ArmyPeripheralSwitchScript
{
    [NameOf("clip")] public string idleClip = "peripheral_structures_switch_idle";
    [NameOf("clip")] public string openingClip = "peripheral_structures_switch_opening";
    [NameOf("clip")] public string transitionClip = "peripheral_structures_switch_transition";
    [NameOf("clip")] public string closingClip = "peripheral_structures_switch_closing";
    [NameOf("clip")] public string mainTeamIdleClip = "peripheral_structures_switch_blue_idle";
    [NameOf("clip")] public string otherTeamIdleClip = "peripheral_structures_switch_red_idle";

    private SpriteAnimator animator = null!;

    private void HandleClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == openingClip) Play(transitionClip);
        else if (clip.Name == closingClip) Play(idleClip);
        else if (clip.Name != transitionClip) return;
        else if (capturableOnce) Close();
        else PlayCapturedIdle();
    }

    private void PlayTaken()
    {
        if (animator.IsPlaying(idleClip))
        {
            Play(openingClip);
            switchUpSound.Play(Transform);
        }
        else Play(transitionClip);
    }

    private void PlayGivenUp()
    {
        if (!animator.IsPlaying(closingClip) && !animator.IsPlaying(idleClip)) Close();
    }

    private void Close()
    {
        Play(closingClip);
        switchDownSound.Play(Transform);
    }

    private void PlayCapturedIdle() => Play(capturable.currentPlayer == turnOnTeam ? mainTeamIdleClip : otherTeamIdleClip);

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
