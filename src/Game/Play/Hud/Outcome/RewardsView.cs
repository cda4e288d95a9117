using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// The cards for everything that the player has earned in a stage, with the hero's card above the others. They start one after the other,
/// in real time.
/// </summary>
public sealed class RewardsView
{
    public Template heroRewardTemplate = null!, rewardTemplate = null!;
    public RectTransform rewardsContainer = null!;
    [NameOf("sound")] public string rewardSoundName = "";
    public bool showEmptyCredits, showEmptyTechpoints = true;

    private const float NextSeconds = 0.1f, Gap = 16;

    private static readonly float[] widths = [400, 400, 400, 550, 750, 850]; // indexed by the number of cards

    private readonly List<SceneObject> cards = [];
    private readonly Queue<RewardView> rewardViews = [];
    private Action<RewardsView>? completeHandler;
    private SceneObject? heroReward;

    public void CreateRewards(MissionStatus status, Action<RewardsView>? completed)
    {
        completeHandler = completed;
        ClearRewards();
        if (!string.IsNullOrEmpty(status.GetSelectedHero()))
        {
            heroReward = Create(heroRewardTemplate);
            Arrange();
            var hero = heroReward.Get<HeroRewardView>()!;
            hero.ShowReward(status);
            rewardViews.Enqueue(hero);
        }

        if (status.GetCredits() > 0 || showEmptyCredits) CreateCreditsReward(status);
        if (status.GetTechPoints() > 0 || showEmptyTechpoints) CreateTechPointsReward(status);
        ShowNextReward();
        PlayRewardSound();
    }

    public void CreateCreditsReward(MissionStatus status) => CreateGenericReward().ConfigureCreditsReward(status);

    public void CreateTechPointsReward(MissionStatus status) => CreateGenericReward().ConfigureTechpointsReward(status);

    public void CreateMysteryBoxesReward(MissionStatus status) => CreateGenericReward().ConfigureMysteryBoxesReward(status);

    /// <summary>For any other reward. Its card appears after those that <see cref="CreateRewards"/> has just made.</summary>
    public GenericRewardView CreateGenericReward()
    {
        var card = Create(rewardTemplate).Get<GenericRewardView>()!;
        rewardViews.Enqueue(card);
        Arrange();
        return card;
    }

    public void PlayRewardSound() => new AudioHandlerSoundGroup(rewardSoundName).Play();

    public void ClearRewards()
    {
        rewardViews.Clear();
        cards.Clear();
        heroReward = null;
        rewardsContainer.Object.DestroyAllChildren();
    }

    public void Destroy()
    {
        if (heroReward != null) heroReward.Destroy();
        heroReward = null;
    }

    private void ShowNextReward()
    {
        if (!rewardViews.TryDequeue(out var next))
        {
            completeHandler?.Invoke(this);
            return;
        }

        next.Show(null);
        Work.Call(rewardsContainer, NextSeconds, ShowNextReward, unscaled: true);
    }

    private SceneObject Create(Template template)
    {
        var card = template.Instantiate(rewardsContainer.Object);
        cards.Add(card);
        return card;
    }

    /// <summary>The hero's card uses the whole width, and the others share the space below it.</summary>
    private void Arrange()
    {
        rewardsContainer.Width = widths[Math.Min(cards.Count, widths.Length - 1)];
        var small = heroReward == null ? cards : cards[1..];
        var width = (rewardsContainer.Width - Gap * (small.Count - 1)) / Math.Max(small.Count, 1);
        for (var i = 0; i < small.Count; i++)
        {
            var card = small[i].Get<RectTransform>()!;
            card.Width = width;
            card.AnchoredPosition = new Vector2((i - (small.Count - 1) / 2f) * (width + Gap), card.AnchoredPosition.Y);
        }
    }
}
