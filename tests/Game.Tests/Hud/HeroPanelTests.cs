using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Units;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Uses the hero's corner by mouse.</summary>
public sealed class HeroPanelTests : HudTest
{
    private readonly HeroPortraitUIScript panel;
    private readonly HeroTrial trial;

    public HeroPanelTests() => (panel, trial) = ((HeroPortraitUIScript)UniqueGameObjects.GetMainHeroPortrait()!, SceneObject.FindFirst<HeroTrial>()!);

    private HeroPortraitUIPortraitScript Portrait => panel.GetInChildren<HeroPortraitUIPortraitScript>()!;

    [Fact]
    public void The_portrait_selects_him()
    {
        Click(Portrait);
        Assert.Equal((true, true), (trial.Squad.isSelected, Portrait.selectedIndicator.ActiveSelf));
        UniqueGameObjects.GetGameBackgroundTouch()!.UnselectObject();
        GameLoop.Run(2);
        Assert.Equal((false, false), (trial.Squad.isSelected, Portrait.selectedIndicator.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_fallen_hero_has_no_powers_until_he_is_back()
    {
        trial.Squad.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true, false), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));
        GameLoop.RunSeconds(trial.pause + 4);
        Assert.Equal((true, false, true), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));

        panel.DisableAllPowers();
        trial.Squad.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(trial.pause + 4);
        Assert.False(panel.GetPower(0)!.CanInvoke());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_power_that_a_second_press_ends_has_a_button_for_that()
    {
        var taunt = panel.GetPower(1)!;
        Click(taunt);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (taunt.CanInvoke(), taunt.subButtonScript!.IsVisible));
        Click(taunt.subButtonScript);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, false), (taunt.CanInvoke(), taunt.subButtonScript.IsVisible));
        GameLoop.RunSeconds(7);
        Assert.True(taunt.CanInvoke());
    }
}
