using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Describes the planet in the center and shows its progress.</summary>
[Requires(typeof(StateAnimator))]
[Requires(typeof(CanvasGroup))]
public sealed class PlanetSelectionPlanetInfoView : Component
{
    [NameOf("text")] private const string LockedInfo = "PLANET_SELECT_LOCKED_PLANET_INFO";
    [NameOf("sound")] private const string ShowSound = "GuiMenuSelectUpgradeSound";
    private const string ShowState = "Show", HideState = "Hide";
    private const float ChangeTime = 0.5f, BackgroundTime = 0.25f, FirstStep = 0.01f;

    public LocalizedUITextScript nameText = null!, infoText = null!, percentageText = null!, stagesNumText = null!, missionsNumText = null!;
    public CanvasHueScript hueScript = null!;
    public Color defaultTextColor = Color.White, lockedTextColor = Color.White, outlineColor = Color.Black;
    public float redHueValue = 0.52f;
    public CanvasGroup planetBackground = null!;

    /// <summary>Hidden if the planet has no special missions.</summary>
    public SceneObject missions = null!;

    /// <summary>Shown if the player can land on the planet.</summary>
    public Button goButton = null!;

    [Plays(ShowState, HideState)] private StateAnimator animator = null!;
    private CanvasGroup canvasGroup = null!;
    private IAudiable soundShowInfo = new NullAudiable();
    private Tween background;
    private int next; // the delayed call that shows the latest planet
    private bool isVisible;

    /// <summary>Hides the current information first, and then only shows the latest planet.</summary>
    public void ShowInfo(PlanetInfo info)
    {
        var waits = isVisible || Work.IsRunning(next);
        Hide(animate: true);
        if (waits) next = Work.Call(this, ChangeTime, () => Show(info));
        else Show(info);
    }

    public void Hide(bool animate)
    {
        Work.Cancel(next);
        if (!isVisible) return;
        (isVisible, canvasGroup.BlocksPointer) = (false, false);
        if (animate) PlayAnimation(HideState);
        else SetCanvasAlpha(0);
    }

    protected override void OnCreate()
    {
        (animator, canvasGroup) = (Get<StateAnimator>()!, Get<CanvasGroup>()!);
        soundShowInfo = new AudioHandlerSoundGroup(ShowSound);
        canvasGroup.BlocksPointer = false;
        SetCanvasAlpha(0);
    }

    private void Show(PlanetInfo info)
    {
        if (info.readyToUnlock) return; // its lock has to open first
        soundShowInfo.Play();
        var isOpen = !info.locked && !info.comingSoon;
        nameText.SetLocalizedKey(info.nameLocalizationKey);
        infoText.SetLocalizedKey(info.locked ? LockedInfo : info.infoLocalizationKey);
        percentageText.SetText(isOpen ? string.Create(CultureInfo.InvariantCulture, $"{(int)info.percentage}%") : "?");
        stagesNumText.SetText(isOpen ? $"{info.stagesCompleted}/{info.stageCount}" : "?/?");
        missionsNumText.SetText(isOpen ? $"{info.missionsCompleted}/{info.missionCount}" : "?/?");
        missions.SetActive(info.missionCount > 0);
        goButton.Object.SetActive(isOpen);
        hueScript.Configure(isOpen ? 0 : redHueValue, isOpen ? defaultTextColor : lockedTextColor, outlineColor);
        SetCanvasAlpha(0);
        PlayAnimation(ShowState);
        (isVisible, canvasGroup.BlocksPointer) = (true, true);
    }

    private void SetCanvasAlpha(float alpha)
    {
        animator.Enabled = false;
        (canvasGroup.Alpha, planetBackground.Alpha) = (alpha, 0);
    }

    private void PlayAnimation(string state)
    {
        animator.Enabled = true;
        animator.Play(state, 0);
        animator.Advance(FirstStep);
        var (from, to) = state == ShowState ? (0, 1) : (1, 0);
        Work.Cancel(background);
        background = Tween.Value(Object, from, to, BackgroundTime, alpha => planetBackground.Alpha = alpha);
    }
}
