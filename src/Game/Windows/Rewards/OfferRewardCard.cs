using System.Globalization;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A reward with its picture, its name and how much of it there is. This one is for money: it shows the picture and the name that it has.</summary>
public class OfferRewardCard : Component
{
    private const string ClaimState = "Claim";

    public NamedImage picture = null!;
    public LocalizedUITextScript nameText = null!, countText = null!;

    /// <summary>Around the number.</summary>
    public string countFormat = "+{0}";

    /// <summary>Begins without the name, and brings it when the card stands.</summary>
    [Plays(ClaimState)] public StateAnimator animator = null!;

    public virtual void Configure(Reward reward) =>
        countText.SetText(string.Format(CultureInfo.InvariantCulture, countFormat, reward.Count));

    public void PrepareForClaim() => animator.Play(ClaimState, 0);
}
