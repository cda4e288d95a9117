using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

// The boss's sounds, all played from its position.
public sealed partial class FellwrightBossControllerImplementation
{
    [NameOf("sound")] public string breakCrystalSoundName = "", prebreakCrystalSoundName = "";
    [NameOf("sound")] public string undergroundMoveSoundName = "", hideSoundName = "", tauntSoundName = "", deathSoundName = "";
    [NameOf("sound")] public string bombShootSoundName = "", stompSoundName = "", stompCracksSoundName = "";
    [NameOf("sound")] public string blastChargeStartSoundName = "", blastChargeLoopSoundName = "", blastShootSoundName = "";
    [NameOf("sound")] public string regenerationLoopSoundName = "", regenerationLoopEndSoundName = "";

    private readonly AudioHandlerSoundGroup breakCrystalSound = new(), prebreakCrystalSound = new();
    private readonly AudioHandlerSoundGroup undergroundMoveSound = new(), hideSound = new(), tauntSound = new(), deathSound = new();
    private readonly AudioHandlerSoundGroup bombShootSound = new(), stompSound = new(), stompCracksSound = new();
    private readonly AudioHandlerSoundGroup blastChargeStartSound = new(), blastChargeLoopSound = new(), blastShootSound = new();
    private readonly AudioHandlerSoundGroup regenerationLoopSound = new(), regenerationLoopEndSound = new();
    private Action playHideSound = null!;

    public void PlayPreBreakCrystalSound(Vector2 place) => prebreakCrystalSound.Play(place);

    public void PlayUndergroundMoveSound(Vector2 place) => undergroundMoveSound.Play(place);

    public void PlayBlastChargeSound()
    {
        blastChargeStartSound.Play(Transform);
        blastChargeLoopSound.Play(Transform);
    }

    public void StopBlastChargeSound() => blastChargeLoopSound.Stop();

    public void PlayBlastShootSound() => blastShootSound.Play(Transform);

    private void PlayHideSound() => hideSound.Play(Transform);

    private void PlayHideAndTaunt()
    {
        tauntSound.Play(Transform);
        hideSound.Play(Transform);
    }

    private void PlayDeathSound() => deathSound.Play(Transform);

    public void PlayStompSounds()
    {
        stompSound.Play(Transform);
        stompCracksSound.Play(Transform);
    }

    private void InitSounds()
    {
        playHideSound = PlayHideSound;
        breakCrystalSound.SetSoundName(breakCrystalSoundName);
        prebreakCrystalSound.SetSoundName(prebreakCrystalSoundName);
        undergroundMoveSound.SetSoundName(undergroundMoveSoundName);
        hideSound.SetSoundName(hideSoundName);
        tauntSound.SetSoundName(tauntSoundName);
        deathSound.SetSoundName(deathSoundName);
        bombShootSound.SetSoundName(bombShootSoundName);
        stompSound.SetSoundName(stompSoundName);
        stompCracksSound.SetSoundName(stompCracksSoundName);
        blastChargeStartSound.SetSoundName(blastChargeStartSoundName);
        blastChargeLoopSound.SetSoundName(blastChargeLoopSoundName);
        blastShootSound.SetSoundName(blastShootSoundName);
        regenerationLoopSound.SetSoundName(regenerationLoopSoundName);
        regenerationLoopEndSound.SetSoundName(regenerationLoopEndSoundName);
    }
}
