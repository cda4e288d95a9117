using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A simple view of a charge, for testing the fight without its pictures: a ring that fills up.</summary>
public sealed class RaadBossPowerChargeViewTestScript : RaadBossPowerChargeView
{
    public CaptureIndicatorCanvasViewScript captureIndicatorView = null!;
    public Sprite? sprite;
    public Sprite? shadow;

    public override void StartLoading()
    {
        captureIndicatorView.Show();
        captureIndicatorView.Fill(0);
        ShowSprites(true);
    }

    public override void StopLoading()
    {
        captureIndicatorView.Hide();
        ShowSprites(false);
    }

    public override void Fill(float amount) => captureIndicatorView.Fill(amount);

    public override void SetHidden(bool hidden)
    {
        if (hidden) StopLoading();
        else StartLoading();
    }

    protected override void OnCreate() => ShowSprites(false);

    private void ShowSprites(bool visible)
    {
        if (sprite != null) sprite.Object.SetActive(visible);
        if (shadow != null) shadow.Alpha = visible ? 1 : 0;
    }
}
