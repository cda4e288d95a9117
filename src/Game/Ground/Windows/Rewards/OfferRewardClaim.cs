using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Windows;

/// <summary>Presents one reward on a card. The player claims it with a click; otherwise it is claimed automatically.</summary>
public sealed class OfferRewardClaim : Component
{
    private const string StartState = "StartClaim", ClaimState = "Claim", LightningState = "LightningClaim";

    public Template backgroundLightsTemplate = null!, endingLightningTemplate = null!;

    /// <summary>The objects around the card, from back to front.</summary>
    public SceneObject lightsParent = null!, offerCardParent = null!, endingLightningParent = null!;

    /// <summary>Each of them has an <see cref="OfferRewardCard"/>.</summary>
    public Template heroOfferRewardTemplate = null!, powerOfferRewardTemplate = null!, creditsPackOfferRewardTemplate = null!, techpointsOfferTemplate = null!;

    /// <summary>
    /// The state "claim" calls <see cref="PlayEndingLightning"/> when the card flies off, and <see cref="SetCompleted"/> at its end.
    /// </summary>
    [Plays(StartState), Plays(ClaimState, Awaits = nameof(SetCompleted))] public StateAnimator animator = null!;

    /// <summary>The time until it is claimed automatically.</summary>
    public float claimWaitTime = 3;

    public CanvasGroup canvasGroup = null!;
    public Button claimButton = null!;
    public HeroesInMapConfigurationDataAsset? heroesConfiguration;

    private SceneObject endingLightning = null!;
    private int autoClaim;

    public bool IsCompleted { get; private set; }

    public void StartOfferClaim(Reward reward)
    {
        offerCardParent.DestroyAllChildren();
        var template = GetTemplate(reward.Type);
        IsCompleted = template == null; // without a card, there is nothing to claim
        if (template == null) return;
        var card = template.Instantiate(offerCardParent).GetInChildren<OfferRewardCard>()!;
        card.Configure(reward);
        card.PrepareForClaim();
        animator.Play(StartState, 0);
        autoClaim = Work.Call(this, claimWaitTime, ClaimReward, unscaled: true);
        SetClaimable(true);
        endingLightning.SetActive(false);
        PlayHeroRewardTaunt(reward);
    }

    public bool CanShow(Reward reward) => GetTemplate(reward.Type) != null;

    /// <summary>Has an effect only once for each reward.</summary>
    public void ClaimReward()
    {
        if (!canvasGroup.Interactable) return;
        Work.Cancel(autoClaim);
        SetClaimable(false);
        animator.Play(ClaimState, 0);
    }

    public void SetCompleted() => IsCompleted = true;

    public void PlayEndingLightning()
    {
        endingLightning.SetActive(true);
        endingLightning.Transform.LocalAngle = Rng.Range(0, 360);
        endingLightning.Get<StateAnimator>()!.Play(LightningState, 0);
    }

    public void PlayHeroRewardTaunt(Reward reward)
    {
        if (reward.Type != RewardType.Hero || string.IsNullOrEmpty(reward.Identifier) || heroesConfiguration == null) return;
        var taunt = heroesConfiguration.GetHeroConfiguration(reward.Identifier)?.heroRewardClaimSoundName;
        if (!string.IsNullOrEmpty(taunt)) new AudioHandlerSoundGroup(taunt).Play();
    }

    protected override void OnCreate()
    {
        backgroundLightsTemplate.Instantiate(lightsParent);
        endingLightning = endingLightningTemplate.Instantiate(endingLightningParent);
        endingLightning.SetActive(false);
        claimButton.Clicked.Add(ClaimReward);
        SetClaimable(false);
    }

    private Template? GetTemplate(RewardType type) => type switch
    {
        RewardType.Hero => heroOfferRewardTemplate,
        RewardType.Power => powerOfferRewardTemplate,
        RewardType.Credits => creditsPackOfferRewardTemplate,
        RewardType.Techpoints => techpointsOfferTemplate,
        _ => null,
    };

    private void SetClaimable(bool isClaimable) => (canvasGroup.Interactable, canvasGroup.BlocksPointer) = (isClaimable, isClaimable);
}
