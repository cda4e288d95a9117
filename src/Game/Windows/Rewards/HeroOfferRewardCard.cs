using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Windows;

/// <summary>Heroes always come one at a time, so there is no number.</summary>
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
