using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The hero's card. His experience bar fills up from the old value to the new one, level by level.</summary>
public class HeroRewardView : Component, RewardView
{
    [NameOf("text")] private const string GainText = "MISSION_OUTCOME_EXPERIENCE", LevelUpText = "MISSION_OUTCOME_EXPERIENCE_LEVEL_UP";
    private const string LevelUpState = "LevelUp";
    private const float FirstStep = 0.01f;

    /// <summary>The first one belongs to the card itself.</summary>
    [NameOf("sprite")] public string[] backgrounds = [];

    public NamedImage background = null!, portrait = null!;

    /// <summary>Its fill amount goes from 0 to 1.</summary>
    public Image xpBar = null!;

    public LocalizedUITextScript level = null!;

    /// <summary>His name, the experience gained, and his progress in the current level.</summary>
    public LocalizedUITextScript? nameText, gainedText, progressText;

    /// <summary>Shows the card, and calls <see cref="OnAnimationFinished"/> when it is in place.</summary>
    [Plays(LevelUpState)] public StateAnimator animator = null!;

    /// <summary>Seconds to fill a whole bar.</summary>
    public float levelUpTime = 0.4f;

    /// <summary>How many seconds before the bar is full the level's own animation begins, and how long it lasts.</summary>
    public float levelUpAnimationAnticipationTime = 0.11f, levelUpAnimationTime = 0.5f;

    [NameOf("sound")] public string levelUpSoundName = "", xpBarStartSoundName = "", xpBarLoopSoundName = "";
    public Easing fillBarEase = Easing.Linear;

    /// <summary>Appears at the level when it goes up.</summary>
    public Template? particlesEffectTemplate;

    public RectTransform particlesPosition = null!;

    private Action<RewardView>? completeHandler;
    private List<HeroXpGainedInfo> steps = [];
    private int initialLevel, currentLevel, gained;
    private float xpFinalGainedPercent;
    private bool succeeded, playingLevelUpAnimation;
    private AudioHandlerSoundGroup levelUpSound = null!, xpBarStartSound = null!, xpBarLoopSound = null!; // set when it first shows a reward

    /// <summary>Has to be called before the card is shown.</summary>
    public virtual void ShowReward(MissionStatus status)
    {
        steps = status.GetHeroXpGainedInfo();
        var (first, last, hero) = (steps[0], steps[^1], status.GetSelectedHero()!);
        (succeeded, initialLevel, currentLevel, gained) = (status.Successful, first.level, last.level, status.GetHeroXPGained());
        xpFinalGainedPercent = Share(last, last.finalXP);
        ShowLevel();
        ShowFill(Share(first, first.initialXP));

        background.Show(backgrounds[0]);
        if (Utils.GetHeroConfiguration(hero) is { } look) portrait.Show(look.spriteAlive);
        if (nameText != null) nameText.SetLocalizedKey($"{hero.ToUpperInvariant()}_NAME");
        (levelUpSound, xpBarStartSound, xpBarLoopSound) = (new(levelUpSoundName), new(xpBarStartSoundName), new(xpBarLoopSoundName));
    }

    public virtual void Show(Action<RewardView>? completed)
    {
        completeHandler = completed;
        animator.Advance(FirstStep);
    }

    public virtual void OnAnimationFinished() => NextLevelUp();

    public void CreateParticles()
    {
        if (succeeded) GenericParticleEffect.Burst(particlesEffectTemplate, particlesPosition.Transform);
    }

    protected override void OnDestroy() => xpBarLoopSound?.Stop();

    /// <summary>A defeat after a few seconds brings nothing.</summary>
    private string DescribeGain()
    {
        var text = Localization.GetLocalizedString(succeeded && initialLevel > steps[0].level ? LevelUpText : GainText);
        return gained == 0 ? "" : string.Format(CultureInfo.InvariantCulture, text, gained, initialLevel);
    }

    private static bool IsHighest(HeroXpGainedInfo step) => step.level >= GameManager.GetInstance().GetHeroesManager().GetMaxHeroLevel();

    /// <summary>At the highest level, the bar is full.</summary>
    private static float Share(HeroXpGainedInfo step, int xp) => IsHighest(step) ? 1 : Math.Min((float)xp / step.maxLevelXP, 1);

    private void NextLevelUp()
    {
        if (currentLevel < initialLevel)
        {
            var completed = completeHandler;
            completeHandler = null;
            completed?.Invoke(this);
            return;
        }

        ShowLevel();
        IncreaseXpBar(xpBar.FillAmount, initialLevel == currentLevel ? xpFinalGainedPercent : 1);
    }

    private void IncreaseXpBar(float from, float to)
    {
        var fillTime = (to - from) * levelUpTime;
        if (fillTime > 0)
        {
            xpBarStartSound.Play();
            xpBarLoopSound.Play();
        }

        var delay = playingLevelUpAnimation ? levelUpAnimationTime - levelUpAnimationAnticipationTime : 0;
        Tween.Value(Object, from, to, Math.Max(fillTime, 0), ShowFill).Delay(delay).Ease(fillBarEase).Unscaled().OnComplete(OnLevelUp);
        if (succeeded && currentLevel > initialLevel)
            Work.Call(Object, Math.Max(delay + fillTime - levelUpAnimationAnticipationTime, 0), PlayLevelUp, unscaled: true);
    }

    private void PlayLevelUp()
    {
        playingLevelUpAnimation = true;
        animator.Play(LevelUpState, 0);
        levelUpSound.Play();
        xpBarLoopSound.Stop();
    }

    private void OnLevelUp()
    {
        xpBarLoopSound.Stop();
        initialLevel++;
        if (currentLevel >= initialLevel) ShowFill(0);
        NextLevelUp();
    }

    private void ShowLevel()
    {
        level.SetText($"{initialLevel}");
        if (gainedText != null) gainedText.SetText(DescribeGain());
    }

    private void ShowFill(float fill)
    {
        xpBar.FillAmount = fill;
        if (progressText == null || steps.Find(step => step.level == initialLevel) is not { } step) return;
        progressText.SetText(ExperienceText.Of(step.level, fill * step.maxLevelXP, step.maxLevelXP));
    }
}
