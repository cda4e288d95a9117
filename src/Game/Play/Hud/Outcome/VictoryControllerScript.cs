using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The victory screen. It shows one thing after the other, in real time: the title, the medals, the rewards and then the buttons.</summary>
public sealed class VictoryControllerScript : Component
{
    private const string StartState = "Start";

    public MedalsViewScript victoryMedalsView = null!;
    public MissionOutcomeButtonsView buttonsView = new();
    public RewardsView rewardsView = new();

    /// <summary>Calls <see cref="OnAnimationCompleted"/> when the title is in place.</summary>
    [Plays(StartState, Awaits = nameof(OnAnimationCompleted))] public StateAnimator animator = null!;

    /// <summary>Contains the buttons.</summary>
    public SceneObject buttons = null!;

    public Image? greyBackground;
    [NameOf("sound")] public string medalImpactSoundName = "", victoryMusicSoundName = "";

    private MissionStatus missionStatus = null!; // only set while it is open

    public void Open(MissionStatus status, MissionOutcomeHandler handler)
    {
        Object.SetActive(true);
        buttons.SetActive(false);
        missionStatus = status;
        rewardsView.ClearRewards();
        buttonsView.Init(handler, status);
        victoryMedalsView.Object.SetActive(false);
        animator.Play(StartState, 0);
        // Without a position, because the medals aren't in the world and the camera's distance must not make them quieter.
        new AudioHandlerSoundGroup(medalImpactSoundName).Play();
        new AudioHandlerSoundGroup(victoryMusicSoundName).Play();
        FadeIn(greyBackground);
    }

    public void OnAnimationCompleted()
    {
        victoryMedalsView.Object.SetActive(true);
        victoryMedalsView.Show(missionStatus, OnMedalsComplete);
    }

    public void Close() => Object.SetActive(false);

    internal static void FadeIn(Image? background)
    {
        const float seconds = 0.25f;
        if (background == null) return;
        background.Alpha = 0;
        Tween.Alpha(background.Object, 1, seconds).From(0).Ease(Easing.QuadInOut).Unscaled();
    }

    protected override void OnDestroy() => rewardsView.Destroy();

    private void OnMedalsComplete(MedalsViewScript medals) => rewardsView.CreateRewards(missionStatus, OnRewardsComplete);

    private void OnRewardsComplete(RewardsView rewards) => buttons.SetActive(true);
}
