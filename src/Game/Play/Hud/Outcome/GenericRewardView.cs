using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A card with an amount that counts up.</summary>
public class GenericRewardView : Component, RewardView
{
    private const string WaitingState = "Waiting", ShowingState = "Showing";
    private const float FirstStep = 0.1f;

    /// <summary>For credits, tech points and mystery boxes. The last one is used for any others.</summary>
    [NameOf("sprite")] public string[] rewardIcons = [];

    /// <summary>Their names, in the same order.</summary>
    [NameOf("text")] public string[] rewardNames = [];

    public NamedImage icon = null!;
    public LocalizedUITextScript? nameText;
    public RewardPointsView rewardPoints = null!;

    /// <summary>Calls <see cref="OnRewardShown"/> when the card has appeared, and <see cref="OnAnimationFinished"/> at the end.</summary>
    [Plays(WaitingState), Plays(ShowingState, Awaits = nameof(OnAnimationFinished))] public StateAnimator animator = null!;

    public string animationName = ShowingState;

    private Action<RewardView>? completeHandler;
    private int points;

    public virtual void Show(Action<RewardView>? completed)
    {
        completeHandler = completed;
        animator.Play(animationName, 0);
    }

    public virtual void ConfigureCreditsReward(MissionStatus status) => Configure(0, status.GetCredits());

    public virtual void ConfigureTechpointsReward(MissionStatus status) => Configure(1, status.GetTechPoints());

    public virtual void ConfigureMysteryBoxesReward(MissionStatus status) => Configure(2, 0);

    public void ConfigureReward(int amount)
    {
        points = amount;
        icon.Get<Image>()!.SetNativeSize();
    }

    public virtual void OnRewardShown() => rewardPoints.ShowPoints(points);

    public virtual void OnAnimationFinished() => completeHandler?.Invoke(this);

    protected override void OnCreate() => animator.Play(WaitingState);

    private void Configure(int kind, int amount)
    {
        icon.Show(rewardIcons.GetItemOrLast(kind)!);
        if (nameText != null) nameText.SetLocalizedKey(rewardNames.GetItemOrLast(kind)!);
        ConfigureReward(amount);
        animator.Advance(FirstStep);
    }
}
