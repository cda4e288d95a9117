namespace Quellmarch.Squads;

/// <summary>The squad's spoken answers. Its move answers are in <see cref="SquadBehaviour.PlayMoveTauntSound"/>, because some squads say more.</summary>
public static class SquadVoice
{
    extension(SquadBehaviour squad)
    {
        public void PlayDeploySound() => squad.tauntsDelegate.PlayDeploy();
        public void PlayDismissedSound() => squad.tauntsDelegate.PlayDismiss();
        public void PlayUpgradeOneSound() => squad.tauntsDelegate.PlayUgradeOne();
        public void PlayUpgradeTwoSound() => squad.tauntsDelegate.PlayUgradeTwo();
    }
}
