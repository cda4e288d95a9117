using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>The short answers of a squad or a hero. Who has none for an occasion stays silent.</summary>
public interface TauntsDelegate : IEngineObject
{
    void PlayMoveTaunt();
    void PlayDeploy();
    void PlayDismiss();
    void PlayUgradeOne();
    void PlayUgradeTwo();
    void PlaySwap();

    /// <summary>Clicked once too often.</summary>
    void PlayAnnoyingSound();
    void PlayMultipleSelectionTauntSound();
    void PlaySelectTauntSound();

    /// <summary>Waits to be called back.</summary>
    void PlayDelayOnDeployTauntSound();
}

/// <summary>Says nothing.</summary>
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
