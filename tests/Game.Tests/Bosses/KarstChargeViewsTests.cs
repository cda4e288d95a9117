using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Simple ways to show how ripe a charge is, for charges without a bowl.</summary>
public sealed class KarstChargeViewsTests : SceneTest
{
    public KarstChargeViewsTests()
    {
        Play("empty");
        GameLoop.Run(2);
    }

    [Fact]
    public void A_bar_glows_when_the_charge_is_nearly_ripe_and_then_goes_whatever_happens()
    {
        var bar = new SceneObject("Bar");
        bar.SetActive(false);
        var view = bar.Add<RaadBossPowerHandsChargeViewImplScript>();
        (view.fill, view.canvasGroup, view.glowCanvasGroup) = (Child("Fill").Add<Image>(), bar.Add<CanvasGroup>(), Child("Glow").Add<CanvasGroup>());
        bar.SetActive(true);
        Assert.False(bar.ActiveSelf);

        view.StartLoading();
        view.Fill(0.7f);
        GameLoop.RunSeconds(0.3);
        Assert.Equal((1f, 0f, 0.7f), (view.canvasGroup.Alpha, view.glowCanvasGroup.Alpha, view.fill.FillAmount));
        view.Fill(0.8f);
        GameLoop.RunSeconds(0.1);
        Assert.True(view.glowCanvasGroup.Alpha > 0);
        view.StopLoading();
        GameLoop.RunSeconds(0.8);
        Assert.Equal(1, view.canvasGroup.Alpha);
        GameLoop.RunSeconds(0.4);
        Assert.False(bar.ActiveSelf);
        Assert.Empty(complaints);

        SceneObject Child(string name)
        {
            var child = new SceneObject(name);
            child.Transform.SetParent(bar.Transform);
            return child;
        }
    }

    [Fact]
    public void A_ring_is_seen_while_the_charge_ripens()
    {
        var charge = new SceneObject("Charge");
        charge.SetActive(false);
        var view = charge.Add<RaadBossPowerChargeViewTestScript>();
        var ring = view.captureIndicatorView = Assets.LoadTemplate("hud/capture_ring")!.Instantiate().Get<CaptureIndicatorCanvasViewScript>()!;
        view.sprite = new SceneObject("Bowl").Add<Sprite>();
        charge.SetActive(true);
        Assert.False(view.sprite.Object.ActiveSelf);

        view.StartLoading();
        view.Fill(0.4f);
        Assert.Equal((true, true, 0.4f), (view.sprite.Object.ActiveSelf, ring.container.ActiveSelf, ring.indicator.FillAmount));
        view.SetHidden(true);
        GameLoop.RunSeconds(0.5);
        Assert.False(view.sprite.Object.ActiveSelf || ring.container.ActiveSelf);
        Assert.Empty(complaints);
    }
}
