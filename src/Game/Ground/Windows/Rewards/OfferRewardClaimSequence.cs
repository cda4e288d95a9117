using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>Presents the player's new rewards, one card after the other. It doesn't grant them. Further requests are added to the end.</summary>
public sealed class OfferRewardClaimSequence : Component
{
    private const float BlockSeconds = 0.15f, MusicVolume = 0.2f, QuietSeconds = 1, LoudSeconds = 0.5f;

    /// <summary>The time between two rewards.</summary>
    public float nextRewardTime = 0.75f;

    [Carries(typeof(OfferRewardBlock))] public Template offerRewardBlockTemplate = null!;

    private readonly Queue<Reward> waiting = [];
    private OfferRewardClaim offerRewardClaim = null!;
    private GameManager gameManager = null!; // set in Configure
    private bool isRunning;

    /// <summary>Whether everything requested has been shown.</summary>
    public bool IsCompleted { get; private set; }

    public void Configure(GameManager gameManager) => this.gameManager = gameManager;

    /// <summary>Skips rewards that have no card.</summary>
    public void ShowClaimOfferRewards(IEnumerable<Reward> rewards)
    {
        var single = rewards.ToList();
        gameManager.RewardsProvider.PreprocessRewards(single);
        foreach (var reward in single)
            if (offerRewardClaim.CanShow(reward)) waiting.Enqueue(reward);
        IsCompleted = !isRunning && waiting.Count == 0;
        if (!isRunning && !IsCompleted) Start();
    }

    protected override void OnCreate() => offerRewardClaim = GetInChildren<OfferRewardClaim>(includeInactive: true)!;

    protected override void OnDestroy()
    {
        if (isRunning) AudioSystem.Instance.ResetMusicVolume(LoudSeconds);
    }

    private void Start()
    {
        isRunning = true;
        Work.Start(this, Claim());
    }

    // In real time, because a reward can come while the game is paused.
    private IEnumerator<Wait> Claim()
    {
        AudioSystem.Instance.FadeMusicVolume(MusicVolume, QuietSeconds);
        var block = offerRewardBlockTemplate.Instantiate().Get<OfferRewardBlock>()!;
        block.Get<EscapeTaker>()!.Taken.Add(offerRewardClaim.ClaimReward);
        block.Show();
        yield return Wait.RealSeconds(BlockSeconds);

        while (waiting.TryDequeue(out var reward))
        {
            offerRewardClaim.StartOfferClaim(reward);
            yield return Wait.Until(() => offerRewardClaim.IsCompleted);
            yield return Wait.RealSeconds(nextRewardTime);
        }

        block.Hide();
        AudioSystem.Instance.ResetMusicVolume(LoudSeconds);
        yield return Wait.RealSeconds(BlockSeconds);
        block.Object.Destroy();
        if (waiting.Count > 0) Start(); // requested at the last moment
        else (isRunning, IsCompleted) = (false, true);
    }
}
