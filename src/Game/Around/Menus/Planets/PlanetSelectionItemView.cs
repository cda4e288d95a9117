using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>One planet in the selection: large and bright in the center, small and dark at the side. Its lock opens in front of the player.</summary>
public sealed class PlanetSelectionItemView : Component
{
    private const string Unlock = "Planet Unlock";
    private const float MinScale = 0.65f, MaxScale = 1, ScaleAnimationTime = 0.75f;

    /// <summary>The second one covers the first and disappears with the lock.</summary>
    public NamedImage planetImage = null!, planetAnimationImage = null!;

    public SceneObject lockContainer = null!, animationParticles = null!;

    /// <summary>Shows that the planet can be unlocked.</summary>
    public SceneObject lockedText = null!;

    /// <summary>Shown for planets that are still to come.</summary>
    public SceneObject? comingSoonContainer;

    /// <summary>Used far from the center.</summary>
    public Color unselectedColor = Color.FromHex(0x6a7290);

    public CanvasGroup? canvasGroup;
    [Plays(Unlock, Awaits = nameof(OnUnlockedAnimationEnd))] public StateAnimator animator = null!;
    public Template? particleEffectTemplate;

    private readonly List<Image> images = [];
    private PlanetSelectionItem description = new();
    private string planetSpriteUnlocked = "";
    private Action? onUnlockAnimationEnd;
    private Tween scaling, colouring;
    private float currentColorFactor;

    public Event<PlanetSelectionItemView> EventOnClick { get; } = new();

    /// <summary>As last displayed.</summary>
    public PlanetInfo PlanetInfo { get; private set; }

    public Button Button { get; private set; } = null!;

    /// <summary>Its position in the row.</summary>
    public float Place => Get<RectTransform>()!.AnchoredPosition.X;

    public void Configure(PlanetInfo info, PlanetSelectionItem item)
    {
        description = item;
        Refresh(info);
        planetSpriteUnlocked = info.IsWon && item.wonSprite.Length > 0 ? item.wonSprite : item.sprite;
        var isLocked = info is { locked: true, comingSoon: false };
        planetImage.Show(isLocked ? item.lockedSprite : planetSpriteUnlocked);
        if (isLocked) planetAnimationImage.Show(item.lockedSprite);
        planetAnimationImage.Object.SetActive(isLocked);
        lockedText.SetActive(isLocked && info.readyToUnlock);
        Button.Interactable = !info.comingSoon;
        UpdateScaleByFactor(0, animate: false, Easing.Linear);
    }

    public void Refresh(PlanetInfo info)
    {
        if (info.IsWon && description.wonInfo.Length > 0) info.infoLocalizationKey = description.wonInfo;
        PlanetInfo = info;
        ShowBadges();
    }

    public void SetHighlighted(bool highlighted, bool animate) => UpdateScaleByFactor(highlighted ? 1 : 0, animate, Easing.QuadInOut);

    /// <summary>0 is far from the center, 1 is exactly there.</summary>
    public void UpdateScaleByFactor(float factor, bool animate, Easing ease)
    {
        var (from, to) = (Transform.LocalScale.X, MinScale + (MaxScale - MinScale) * factor);
        if (from == to) return;
        Work.Cancel(scaling);
        Work.Cancel(colouring);
        if (!animate)
        {
            Transform.LocalScale = new(to);
            UpdateImagesColors(factor);
            return;
        }

        var time = ScaleAnimationTime * Math.Min(1, MathF.Abs(to - from) / (MaxScale - MinScale));
        scaling = Tween.Scale(Object, to, time).Ease(ease);
        colouring = Tween.Value(Object, currentColorFactor, factor, time, UpdateImagesColors).Ease(ease);
    }

    public void Show() => SetSeen(true);

    public void Hide() => SetSeen(false);

    public void PlayUnlockAnimation(Action completed)
    {
        lockedText.SetActive(false);
        onUnlockAnimationEnd = completed;
        animator.Enabled = true;
        animator.Play(Unlock, 0);
    }

    public void MakeParticles() => GenericParticleEffect.Burst(particleEffectTemplate, Transform);

    public void SetUnlockedSprite() => planetImage.Show(planetSpriteUnlocked);

    public void OnUnlockedAnimationEnd()
    {
        animator.Enabled = false;
        planetAnimationImage.Object.SetActive(false);
        animationParticles.SetActive(false);
        lockContainer.SetActive(false);
        var completed = onUnlockAnimationEnd;
        onUnlockAnimationEnd = null;
        completed?.Invoke();
    }

    protected override void OnCreate()
    {
        Button = GetInChildren<Button>()!;
        Button.Clicked.Add(OnClick);
        Object.GetAllInChildren(images, includeInactive: true);
    }

    private void OnClick()
    {
        if (!scaling.IsRunning) EventOnClick.Raise(this);
    }

    private void ShowBadges()
    {
        lockContainer.SetActive(PlanetInfo is { locked: true, comingSoon: false });
        if (comingSoonContainer != null) comingSoonContainer.SetActive(PlanetInfo.comingSoon);
    }

    private void UpdateImagesColors(float factor)
    {
        currentColorFactor = factor;
        var tint = Color.Lerp(unselectedColor, Color.White, factor);
        foreach (var image in images) image.Color = tint.WithAlpha(image.Color.A);
    }

    private void SetSeen(bool seen)
    {
        if (canvasGroup != null) (canvasGroup.Alpha, canvasGroup.BlocksPointer) = (seen ? 1 : 0, seen);
    }
}
