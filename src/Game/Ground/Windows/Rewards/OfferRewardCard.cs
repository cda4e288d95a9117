using System.Globalization;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A reward with its picture, name and amount. This class is used for money: it keeps the picture and name of its template.</summary>
public class OfferRewardCard : Component
{
    private const string ClaimState = "Claim";

    public NamedImage picture = null!;
    public LocalizedUITextScript nameText = null!, countText = null!;

    /// <summary>The format of the number.</summary>
    public string countFormat = "+{0}";

    /// <summary>The name is hidden at first and appears when the card has stopped.</summary>
    [Plays(ClaimState)] public StateAnimator animator = null!;

    public virtual void Configure(Reward reward) =>
        countText.SetText(string.Format(CultureInfo.InvariantCulture, countFormat, reward.Count));

    public void PrepareForClaim() => animator.Play(ClaimState, 0);
}
