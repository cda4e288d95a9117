namespace Quellmarch.Squads;

/// <summary>The short answers of a squad or a hero. If there is none for an occasion, nothing is heard.</summary>
public interface TauntsDelegate : IEngineObject
{
    void PlayMoveTaunt();
    void PlayDeploy();
    void PlayDismiss();
    void PlayUgradeOne();
    void PlayUgradeTwo();
    void PlaySwap();

    /// <summary>Played after too many clicks.</summary>
    void PlayAnnoyingSound();
    void PlayMultipleSelectionTauntSound();
    void PlaySelectTauntSound();

    /// <summary>Played while the unit waits to be deployed again.</summary>
    void PlayDelayOnDeployTauntSound();
}

/// <summary>Never plays anything.</summary>
public sealed class TauntsDelegateNullImpl : TauntsDelegate
{
    bool IEngineObject.Exists => true;

    public void PlayMoveTaunt() { }
    public void PlayDeploy() { }
    public void PlayDismiss() { }
    public void PlayUgradeOne() { }
    public void PlayUgradeTwo() { }
    public void PlaySwap() { }
    public void PlayAnnoyingSound() { }
    public void PlayMultipleSelectionTauntSound() { }
    public void PlaySelectTauntSound() { }
    public void PlayDelayOnDeployTauntSound() { }
}
