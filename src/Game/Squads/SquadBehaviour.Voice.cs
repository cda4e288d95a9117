using Quellmarch.Engine.Content;

namespace Quellmarch.Squads;

// What it answers.
public partial class SquadBehaviour
{
    /// <summary>With which the names of its answers begin.</summary>
    [NameOf("voice")] public string tauntSoundName = "";
    [NameOf("sound")] public string swapSoundName = "";

    protected TauntsDelegate tauntsDelegate = new TauntsDelegateNullImpl();

    private string? voice; // to which the answers belong

    public virtual void ResetTauntSound()
    {
        if (voice == tauntSoundName) return;
        voice = tauntSoundName;
        tauntsDelegate = CreateTauntsDelegate();
    }

    public virtual void PlayMoveTauntSound() => tauntsDelegate.PlayMoveTaunt();

    public void PlayDeploySound() => tauntsDelegate.PlayDeploy();

    public void PlayDismissedSound() => tauntsDelegate.PlayDismiss();

    public void PlayUpgradeOneSound() => tauntsDelegate.PlayUgradeOne();

    public void PlayUpgradeTwoSound() => tauntsDelegate.PlayUgradeTwo();

    protected virtual TauntsDelegate CreateTauntsDelegate() => new TauntsDelegateImpl(Transform).ConfigureNormalSquad(swapSoundName, tauntSoundName);
}
