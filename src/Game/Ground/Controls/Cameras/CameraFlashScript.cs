using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Controls;

/// <summary>
/// A color that flashes over the view and returns to its pool. To keep the view dark for a while, call
/// <see cref="SetConfiguration"/>, <see cref="FadeIn"/> and later <see cref="FadeOut"/>.
/// </summary>
[Requires(typeof(ViewTint))]
public sealed class CameraFlashScript : Component
{
    // In front of everything on the layers.
    private const float FrontDepth = -10_000;

    private CameraFlashConfiguration cfg;
    private ViewTint tint = null!;
    private LayerBehaviour? layerBehaviour;
    private int defaultLayer;

    public void Flash(CameraFlashConfiguration configuration)
    {
        SetConfiguration(configuration);
        Start();
    }

    public void SetConfiguration(CameraFlashConfiguration configuration)
    {
        cfg = configuration;
        Object.Layer = string.IsNullOrEmpty(cfg.layerName) ? defaultLayer : Layers.Of(cfg.layerName);
        tint.Tint = cfg.color;
        Transform.Place(new(0, 0, FrontDepth));
        if (layerBehaviour != null) layerBehaviour.Enabled = cfg.underFog;
    }

    /// <summary>Fades in and stays at the peak.</summary>
    public void FadeIn()
    {
        Work.Cancel(Object);
        SetAlpha(0);
        Tween.Alpha(Object, cfg.color.A, cfg.fadeInTime).Ease(cfg.fadeInEase);
    }

    public void FadeOut()
    {
        SetAlpha(cfg.color.A);
        FadeOutFromHere();
    }

    /// <summary>Fades out, even if the peak hasn't been reached yet.</summary>
    public void FadeOutFromHere()
    {
        Work.Cancel(Object);
        Tween.Alpha(Object, 0, cfg.fadeOutTime).Delay(cfg.fadeOutDelay).Ease(cfg.fadeOutEase).OnComplete(FinishLoop);
    }

    public void SetAlpha(float alpha) => tint.Tint = tint.Tint.WithAlpha(alpha);

    protected override void OnCreate()
    {
        tint = Get<ViewTint>()!;
        layerBehaviour = Get<LayerBehaviour>();
        defaultLayer = Object.Layer;
    }

    private void Start()
    {
        if (cfg.startDelay > 0)
        {
            SetAlpha(0);
            Work.Call(Object, cfg.startDelay, Begin);
        }
        else Begin();
    }

    private void Begin()
    {
        if (cfg.fadeInTime <= 0)
        {
            FadeOut();
            return;
        }
        FadeIn();
        Work.Call(Object, cfg.fadeInTime, () =>
        {
            if (cfg.fadeOutTime > 0) FadeOut();
            else
            {
                SetAlpha(0);
                FinishLoop();
            }
        });
    }

    private void FinishLoop()
    {
        if (cfg.loopCount < 1)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        cfg.loopCount--;
        Start();
    }
}
