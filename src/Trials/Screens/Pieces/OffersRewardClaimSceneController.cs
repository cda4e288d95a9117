/*
 * Runs one endless routine that finds a reward, starts its claim, waits until it is completed and
 * then pauses. FindReward gets its candidates from OffersPrototypeSceneController and draws again
 * until one can be shown.
 */
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Presents one reward after the other, endlessly.</summary>
internal sealed class OffersRewardClaimSceneController : Component
{
    public OfferRewardClaim offerRewardClaim = null!;
    public HeroesInMapConfigurationDataAsset heroesConfiguration = null!;
    public StorePowerConfigurations powerConfigurations = null!;

    /// <summary>Seconds between two rewards.</summary>
    public float nextRewardTime = 1;

    private readonly GameConfigurationImpl gameConfiguration = new();

    /// <summary>
    /// Done in OnCreate so that the sounds are requested before OnStart begins the first claim.
    /// </summary>
    protected override void OnCreate() => AudioLoader.LoadSoundsGroup("MapMusicAndSounds");

    protected override void OnStart() => Work.Start(this, StartClaimingRewards());

    private IEnumerator<Wait> StartClaimingRewards()
    {
        while (true)
        {
            offerRewardClaim.StartOfferClaim(FindReward());
            yield return Wait.Until(() => offerRewardClaim.IsCompleted);
            // Counts from the end of a claim, not from its beginning.
            yield return Wait.Seconds(nextRewardTime);
        }
    }

    private Reward FindReward()
    {
        // There is no wait in this loop, so the assigned data must allow at least one reward that
        // passes.
        while (true)
        {
            var reward = OffersPrototypeSceneController.RandomizeOfferReward(gameConfiguration, heroesConfiguration, powerConfigurations, onlyAllHeroes: false);
            // A count of 0 means credits whose offer wasn't found.
            if (reward.Count > 0 && offerRewardClaim.CanShow(reward)) return reward;
        }
    }
}
