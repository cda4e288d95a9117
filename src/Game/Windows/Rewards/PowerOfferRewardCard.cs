using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Windows;

public sealed class PowerOfferRewardCard : OfferRewardCard
{
    /// <summary>Followed by the power's key in capital letters, this is the key of its name.</summary>
    public const string TitlePrefix = "STORE_TITLE_";

    public InappConfigurationDataAsset powers = null!;

    public override void Configure(Reward reward)
    {
        base.Configure(reward);
        nameText.SetLocalizedKey(TitlePrefix + reward.Identifier?.ToUpperInvariant());
        if (powers.GetConfiguration(reward.Identifier ?? "") is { } look) picture.Show(look.spriteEnabled);
    }
}
