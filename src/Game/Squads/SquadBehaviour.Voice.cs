using Quellmarch.Engine.Content;

namespace Quellmarch.Squads;

// The squad's spoken answers.
public partial class SquadBehaviour
{
    /// <summary>The beginning of the names of its answers.</summary>
    [NameOf("voice")] public string tauntSoundName = "";
    [NameOf("sound")] public string swapSoundName = "";

    protected TauntsDelegate tauntsDelegate = new TauntsDelegateNullImpl();

    private string? voice; // the prefix for which the answers were created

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
