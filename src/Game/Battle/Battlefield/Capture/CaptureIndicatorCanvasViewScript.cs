using Quellmarch.Engine.Interface;

namespace Quellmarch.Battlefield;

/// <summary>A ring that fills up. It fades in and out, and is switched off while it is hidden.</summary>
public sealed class CaptureIndicatorCanvasViewScript : Component
{
    private const float FadeTime = 0.25f, GrowTime = 0.2f, ShrinkTime = 0.15f, OffTime = 0.3f; // seconds

    public Image background = null!;
    public Image pulse = null!;
    public Image indicator = null!;

    /// <summary>Contains the images.</summary>
    public SceneObject container = null!;

    public Vector3 smallScale = new(0.75f);
    public Vector3 normalScale = Vector3.One;

    private Image[] images = [];
    private bool visible;

    public void Show()
    {
        if (visible) return;
        visible = true;
        container.SetActive(true);
        foreach (var image in images) Change(image, 1, smallScale, normalScale, GrowTime);
        Tween.Alpha(pulse.Object, 0.5f, 0.75f).From(1).Delay(FadeTime).Ease(Easing.QuadIn).PingPong();
        Work.Cancel(Object); // an earlier call may have scheduled a switch-off
    }

    public void Hide()
    {
        if (!visible) return;
        visible = false;
        foreach (var image in images) Change(image, 0, normalScale, smallScale, ShrinkTime);
        Work.Call(Object, OffTime, DeactivateObjects);
    }

    /// <summary>From 0 to 1.</summary>
    public void Fill(float amount) => indicator.FillAmount = amount;

    public void DeactivateObjects()
    {
        if (!visible) container.SetActive(false);
    }

    protected override void OnCreate()
    {
        images = [background, pulse, indicator];
        foreach (var image in images) image.Color = image.Color.WithAlpha(0);
        container.SetActive(false);
    }

    protected override void OnDisable()
    {
        if (!visible) return;
        visible = false;
        foreach (var image in images) Work.Cancel(image.Object);
        container.SetActive(false);
    }

    private static void Change(Image image, float alpha, Vector3 from, Vector3 to, float seconds)
    {
        Work.Cancel(image.Object);
        Tween.Alpha(image.Object, alpha, FadeTime);
        Tween.Scale(image.Object, to, seconds).From(from);
    }
}
