/*
 * Checks boss health displays by the sizes, fills and positions they end up with on screen. Most
 * tests instantiate a template, add it to the game HUD, feed it health and run the game loop long
 * enough for animations to settle before reading the result. The bar test steps its bar by hand,
 * and the forecast test reads a computed factor without any panel. Several tests also require that
 * complaints stays empty.
 */
using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Shows the bosses' panels on the HUD.</summary>
public sealed class BossPanelTests : HudTest
{
    /// <summary>
    /// Width of the raid panels' life bar at full health, so half health is 161. It has to match
    /// the groove in the templates.
    /// </summary>
    private const float FullBar = 322;

    /// <summary>
    /// The share runs linearly from min to max: 0.1 + 0.8 * 0.5 = 0.5. Zero health gives exactly
    /// min, while a sliver such as 0.001 is held at 0.04, or 16 of 400 units, so a living boss
    /// keeps a visible bar.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.5f, 0.5f)]
    [InlineData(0.1f, 0.9f, 0.5f, 0.5f)]
    [InlineData(0.1f, 0.9f, 0, 0.1f)]
    [InlineData(0, 1, 0.001f, 0.04f)] // he still stands
    [InlineData(0, 1, 0, 0)]
    public void A_bar_comes_to_its_share_of_the_picture(float min, float max, float health, float share)
    {
        var image = new SceneObject("Bar").Add<Image>();
        RectTransform.Of(image.Object).Size = new Vector2(400, 20);
        var bar = new BossHealthBar(image) { MinFactor = min, MaxFactor = max };
        bar.SetFactor(health);
        // The bar moves towards its factor over time; 300 steps of 0.02 make six seconds, enough
        // to come to rest.
        for (var i = 0; i < 300; i++) bar.Update(0.02f, 6);
        Assert.Equal(400 * share, RectTransform.Of(image.Object).Width, 0.1f);
    }

    [Theory]
    [InlineData("hud/FellwrightBossFight")]
    [InlineData("hud/PeripheralBossFight")]
    [InlineData("hud/RaadBossFight")]
    public void A_panel_follows_the_boss_s_life_and_leaves_room_for_banners(string template)
    {
        var banners = SceneObject.Find("NotificationsView")!.Get<RectTransform>()!;
        // Taken before the panel exists, because the banners must return to exactly this place
        // once it is destroyed.
        var before = banners.AnchoredPosition;
        var panel = Assets.LoadTemplate(template)!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(panel);
        panel.Get<BossFightView>()!.SetCurrentHealth(0.5f);
        GameLoop.RunSeconds(3);
        Assert.Equal(FullBar / 2, panel.Child("Model/Plate/Groove/Life")!.Get<RectTransform>()!.Width, 1f);
        Assert.False(AreaOf(panel.Child("Model/Plate")!.Get<RectTransform>()!).Overlaps(AreaOf(banners.Object.Child("Model/Banner")!.Get<RectTransform>()!)));
        panel.Destroy();
        // The banners move back only while the loop runs, so it must turn after Destroy.
        GameLoop.Run(2);
        Assert.Equal(before, banners.AnchoredPosition);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_click_on_his_face_shows_him()
    {
        var boss = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<HealthBehaviour>()!;
        boss.Transform.Place(new Vector3(780, 330, 0));
        var panel = Assets.LoadTemplate("hud/FellwrightBossFight")!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(panel);
        panel.Get<BossFightView>()!.SetBoss(boss);
        GameLoop.RunSeconds(1);
        Click(panel.Child("Model/Plate/Portrait")!.Get<Button>()!);
        GameLoop.RunSeconds(1);
        // Compared in the plane only, since the camera's depth differs from the boss's.
        Assert.InRange(Vector2.Distance(UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2(), boss.Transform.Position.ToVector2()), 0, 60);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Karst_lights_up_what_he_wins_back_where_his_life_is()
    {
        var panel = Assets.LoadTemplate("hud/RaadBossFight")!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(panel);
        GameLoop.Run(1);
        var (view, next) = (panel.Get<RaadBossFightView>()!, panel.Child("Model/Plate/Groove/Next")!.Get<Image>()!);
        view.SetCurrentHealth(0.5f);
        view.StartRegeneration();
        // Read before the loop runs again: StartRegeneration itself must set the width to the
        // current life.
        Assert.Equal(FullBar / 2, next.Get<RectTransform>()!.Width, 0.1f);
        GameLoop.RunSeconds(0.3f);
        Assert.Equal((true, 1), (next.Enabled, next.Alpha));
        view.StopRegeneration();
        // Restarted with no loop run in between, so the hiding begun by the stop must not switch
        // the image off later.
        view.StartRegeneration();
        GameLoop.RunSeconds(0.3f);
        Assert.True(next.Enabled);
        view.StopRegeneration();
        GameLoop.RunSeconds(0.3f);
        Assert.False(next.Enabled);
    }

    /// <summary>
    /// Bar i shows health - (5 - i), clamped to 0..1. With 3.5, bar 2 gets 0.5, bars 3 to 5 are
    /// full and bar 1 is empty.
    /// </summary>
    [Theory]
    [InlineData(5, "1 1 1 1 1")]
    [InlineData(3.5f, "0 0.5 1 1 1")]
    [InlineData(3, "0 0 1 1 1")]
    [InlineData(0.25f, "0 0 0 0 0.25")]
    [InlineData(0, "0 0 0 0 0")]
    public void A_duel_counts_health_in_bars_from_the_right(float health, string bars)
    {
        var body = new SceneObject("Duellist").Add<HealthBehaviour>();
        (body.initHealth, body.currentHealth) = (5, 5);
        var view = Assets.LoadTemplate("developer/hud/duel")!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(view);
        view.Get<BossFightViewFirstVersion>()!.Init(body, body);
        foreach (var step in new[] { health, 5, health }) // lost health comes back completely
        {
            body.currentHealth = step;
            GameLoop.RunSeconds(0.8f);
        }
        var row = Enumerable.Range(1, 5).Select(i => view.Child($"His/{i}")!.Get<Image>()!);
        // An inactive bar counts as 0 whatever its fill, and the invariant culture keeps the
        // decimal point on every machine.
        Assert.Equal(bars, string.Join(' ', row.Select(static bar => (bar.IsActiveAndEnabled ? bar.FillAmount : 0).ToString(CultureInfo.InvariantCulture))));
        Assert.Empty(complaints);
    }

    /// <summary>
    /// The expected factors fit min(max(health, 400) + 200, appeared, limit) / 1000. In the last
    /// case 300 is raised to 400, regeneration makes it 600, and the limit cuts it to 550.
    /// </summary>
    [Theory]
    [InlineData(500, 800, 700, 0.7f)] // the part that he wins back
    [InlineData(750, 800, 900, 0.8f)] // never more than he came with
    [InlineData(300, 800, 550, 0.55f)] // nor more than the limit; below the minimum he leaves
    public void The_forecast_tells_what_grumble_will_have_when_he_comes_back(float health, float appeared, float limit, float factor)
    {
        var body = new SceneObject("Grumble").Add<HealthBehaviour>();
        (body.initHealth, body.currentHealth) = (1000, health);
        var forecast = body.Object.Add<FellwrightBossHealthBarHelperScript>();
        (forecast.healthRegeneration, forecast.healthMaxRegeneration, forecast.healthWhenAppeared, forecast.minHealth) = (200, limit, appeared, 400);
        forecast.Configure(body);
        GameLoop.Run(1);
        Assert.Equal(factor, forecast.regenerationFactor, 0.001f);
    }
}
