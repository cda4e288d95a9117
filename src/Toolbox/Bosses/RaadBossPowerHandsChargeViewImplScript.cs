using Quellmarch.Bosses;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A bar that fills up, glows when the charge is nearly full, and disappears.</summary>
public sealed class RaadBossPowerHandsChargeViewImplScript : RaadBossPowerChargeView
{
    private const int Glows = 5;

    public Image fill = null!;

    /// <summary>Contains the whole bar.</summary>
    public CanvasGroup canvasGroup = null!;

    public CanvasGroup glowCanvasGroup = null!;
    public float fadeTime = 0.2f;
    public float glowAnimationTime = 0.1f;
    public Easing glowEasing = Easing.SineIn;

    /// <summary>From 0 to 1.</summary>
    public float minFillToStartGlow = 0.8f;

    private int glowTweenId = -1, fadeTweenId;

    private bool IsGlowing => glowTweenId >= 0;

    public override void StartLoading()
    {
        Object.SetActive(true);
        CancelGlow();
        canvasGroup.Alpha = glowCanvasGroup.Alpha = 0;
        FadeTo(1);
    }

    /// <summary>If the glow has begun, it is played to its end.</summary>
    public override void StopLoading()
    {
        if (!IsGlowing && canvasGroup.Alpha > 0) FadeTo(0);
    }

    public override void Fill(float amount)
    {
        fill.FillAmount = amount;
        if (amount >= minFillToStartGlow && !IsGlowing) DoGlowAnimation();
    }

    public override void SetHidden(bool hidden)
    {
        Object.SetActive(!hidden);
        CancelGlow();
    }

    protected override void OnCreate()
    {
        canvasGroup.Alpha = glowCanvasGroup.Alpha = 0;
        Object.SetActive(false);
    }

    private void DoGlowAnimation() =>
        glowTweenId = Tween.Value(Object, 0, 1, glowAnimationTime, ShowGlow).Ease(glowEasing).PingPong(Glows).OnComplete(EndGlow);

    private void ShowGlow(float alpha) => glowCanvasGroup.Alpha = alpha;

    private void EndGlow()
    {
        glowTweenId = -1;
        FadeTo(0);
    }

    private void FadeTo(float alpha)
    {
        Work.Cancel(fadeTweenId);
        fadeTweenId = Tween.Value(Object, canvasGroup.Alpha, alpha, fadeTime, ShowBar).OnComplete(HideFaded);
    }

    private void ShowBar(float alpha) => canvasGroup.Alpha = alpha;

    private void HideFaded()
    {
        if (canvasGroup.Alpha <= 0) Object.SetActive(false);
    }

    private void CancelGlow()
    {
        if (IsGlowing) Work.Cancel(glowTweenId);
        glowTweenId = -1;
    }
}
