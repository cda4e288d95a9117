using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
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

    private int SeenSprites()
    {
        var sprites = new List<Sprite>();
        if (trial.Squad.GetHeroUnit()!.ActiveInScene) trial.Squad.GetHeroUnit()!.GetAllInChildren(sprites);
        return sprites.Count(sprite => sprite is { Visible: true, Alpha: > 0.1f });
    }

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
    public void He_goes_home_and_lands_where_the_player_clicks()
    {
        trial.Squad.GetHeroUnit()!.GetHealthComponent()!.SetFactor(0.5f);
        Click(panel.recallButton);
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false, 0), (panel.IsDeployEnabled(), panel.IsRecallEnabled(), SeenSprites()));

        Click(Portrait.deployButton!);
        ClickGround(1250, 300); // into the dark
        GameLoop.RunSeconds(1);
        Assert.Equal((true, 0), (panel.IsDeploySelected(), SeenSprites()));
        ClickGround(620, 300);
        GameLoop.RunSeconds(0.9);
        Assert.Equal((false, 0), (panel.IsDeploySelected(), SeenSprites())); // in his pod
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true, false), (panel.IsDeployEnabled(), trial.Squad.IsSelectable(), panel.IsRecallEnabled()));
        Assert.InRange(trial.Squad.GetHeroUnit()!.GetHealthComponent()!.GetFactor(), 0.5f, 0.9f); // he keeps his wounds
        Assert.True(SeenSprites() > 0);
        Assert.True(Vector2.Distance(new Vector2(620, 300), trial.Squad.GetHeroUnit()!.Transform.Position.ToVector2()) < 30);
        GameLoop.RunSeconds(5);
        Assert.True(panel.IsRecallEnabled());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_fallen_hero_has_no_powers_until_he_is_back()
    {
        var health = trial.Squad.GetHeroUnit()!.GetHealthComponent()!;
        health.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true, false), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));
        GameLoop.RunSeconds(18);
        Assert.Equal((true, 1, 0), (panel.IsDeployEnabled(), health.GetFactor(), SeenSprites()));
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false, true), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));

        panel.DisableAllPowers();
        health.Kill();
        GameLoop.RunSeconds(19);
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(2);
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
