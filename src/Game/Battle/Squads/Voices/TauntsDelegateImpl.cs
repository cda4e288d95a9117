using Quellmarch.Presentation;

namespace Quellmarch.Squads;

/// <summary>
/// Finds the answers by the beginning of their names. Normal answers can overlap; an annoyed one interrupts the previous answer and
/// always plays to its end.
/// </summary>
public sealed class TauntsDelegateImpl(Transform transform) : TauntsDelegate
{
    /// <summary>The endings of the names of a squad's answers: sent somewhere, deployed, sent home, upgraded once, upgraded twice.</summary>
    public static readonly string[] SquadAnswers = ["_Move", "_Deployed", "_Dismissed", "_Upgrade1", "_Upgrade2"];

    /// <summary>The same for a hero: sent somewhere, deployed, clicked too often, waiting, selected with others, selected alone.</summary>
    public static readonly string[] HeroAnswers =
        ["MoveTaunt", "DeployTaunt", "AnnoyingTaunt", "DelayOnDeployTaunt", "MultipleSelectionTaunt", "SelectTaunt"];

    private IAudiable? tauntSound, deploySound, dismissedSound, upgradeOneSound, upgradeTwoSound, swapSound;
    private IAudiable? annoyingSound, delayDeploySound, multipleSelectionSound, selectSound;
    private IAudiable? heardOut; // must not be interrupted
    private IAudiable? currentSound;

    bool IEngineObject.Exists => true;

    public TauntsDelegateImpl ConfigureNormalSquad(string swapSoundName, string prefixSoundName)
    {
        swapSound = Sound(swapSoundName);
        var answers = Array.ConvertAll(SquadAnswers, answer => Sound(prefixSoundName + answer));
        (tauntSound, deploySound, dismissedSound, upgradeOneSound, upgradeTwoSound) = (answers[0], answers[1], answers[2], answers[3], answers[4]);
        return this;
    }

    public TauntsDelegateImpl ConfigureHeroSquad(string soundNamePrefix)
    {
        var answers = Array.ConvertAll(HeroAnswers, answer => Sound(soundNamePrefix + answer));
        (tauntSound, deploySound, annoyingSound) = (answers[0], answers[1], answers[2]);
        (delayDeploySound, multipleSelectionSound, selectSound) = (answers[3], answers[4], answers[5]);
        return this;
    }

    public void PlayMoveTaunt() => Play(tauntSound);
    public void PlayDeploy() => Play(deploySound);
    public void PlayDismiss() => Play(dismissedSound);
    public void PlayUgradeOne() => Play(upgradeOneSound);
    public void PlayUgradeTwo() => Play(upgradeTwoSound);
    public void PlaySwap() => Play(swapSound);
    public void PlayMultipleSelectionTauntSound() => Play(multipleSelectionSound);
    public void PlaySelectTauntSound() => Play(selectSound);
    public void PlayDelayOnDeployTauntSound() => Play(delayDeploySound);

    public void PlayAnnoyingSound()
    {
        if (annoyingSound == null || IsHeardOut()) return;
        annoyingSound.Play(transform);
        if (!annoyingSound.IsPlaying()) return; // he has just said it
        if (currentSound != annoyingSound) currentSound?.Stop();
        heardOut = currentSound = annoyingSound;
    }

    private static AudioHandlerSoundGroup Sound(string name) => new(name);

    private bool IsHeardOut() => heardOut != null && heardOut.IsPlaying();

    private void Play(IAudiable? sound)
    {
        if (sound == null || IsHeardOut()) return;
        sound.Play(transform);
        currentSound = sound;
    }
}
