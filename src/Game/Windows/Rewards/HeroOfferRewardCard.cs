using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Windows;

/// <summary>A hero comes alone, so nothing is counted.</summary>
public sealed class HeroOfferRewardCard : OfferRewardCard
{
    public HeroesInMapConfigurationDataAsset heroes = null!;

    public override void Configure(Reward reward)
    {
        countText.Object.SetActive(false);
        nameText.SetLocalizedKey($"{reward.Identifier?.ToUpperInvariant()}_NAME");
        if (heroes.GetHeroConfiguration(reward.Identifier ?? "") is { } look) picture.Show(look.spriteButtonInsideHeroRoom);
    }
}
