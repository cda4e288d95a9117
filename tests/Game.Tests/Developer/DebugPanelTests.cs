using Quellmarch.Developer;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>The battle panel over a stage, used as a developer does.</summary>
public sealed class DebugPanelTests : SceneTest
{
    private static DebugPanelScript Panel => UniqueGameObjects.GetDebugPanel()!;

    public override void Dispose()
    {
        Scenes.Loaded.Remove(DeveloperTools.AddTo);
        base.Dispose();
    }

    private static int Enemies =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Count(static unit => unit.health != null && unit.health.IsAlive());

    [Fact]
    public void All_enemies_fall()
    {
        OpenOutpost();
        Assert.NotEqual(0, Enemies);
        Press("Kill Enemies");
        GameLoop.RunSeconds(3);
        Assert.Equal(0, Enemies);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_stopped_stage_goes_on_also_without_enemies()
    {
        OpenOutpost();
        Press("Kill Enemies");
        GameLoop.RunSeconds(3);
        var events = Count<TriggerEvent>();
        Press("Toggle game");
        Assert.Equal(0, Count<TriggerEvent>());
        Press("Toggle game");
        Assert.Equal(events, Count<TriggerEvent>());
    }

    [Fact]
    public void What_stood_still_before_the_update_was_stopped_stands_still_after_it()
    {
        OpenOutpost();
        var sight = new SceneObject("Off before").Add<FixedUnitVisionScript>();
        sight.Enabled = false;
        var world = UniqueGameObjects.GetWorld()!;
        Press("Update");
        Assert.False(world.Enabled);
        Press("Update");
        Assert.True(world.Enabled);
        Assert.False(sight.Enabled);
    }

    [Theory]
    [InlineData(0.25f, 8, 1)]
    [InlineData(1, 9, 10)]
    [InlineData(10, 1, 10)]
    [InlineData(0, 1, 0.1f)]
    [InlineData(1, -9, 0.25f)]
    [InlineData(2.5f, -2, 1)]
    public void Speed_goes_by_tenths_up_to_the_usual_one(float from, int presses, float to)
    {
        Time.Scale = from;
        for (var i = 0; i < Math.Abs(presses); i++)
        {
            if (presses > 0) DebugUtils.IncreaseTimeSpeed(10);
            else DebugUtils.DecreaseTimeSpeed(0.25f);
        }
        Assert.Equal(to, Time.Scale, 4);
    }

    [Fact]
    public void A_scene_of_developers_has_its_buttons_first()
    {
        GameLoop.Reset();
        Scenes.Register("trial", static () => new SceneObject("Scene").Add<TrialScene>());
        Scenes.Loaded.Add(DeveloperTools.AddTo);
        Scenes.Load("trial");
        GameLoop.Run(2);
        Assert.Equal(2, Time.Scale);
        Assert.Equal(["Own"], Captions());
    }

    [Fact]
    public void The_savegame_is_wiped_by_the_second_press_only()
    {
        OpenOutpost();
        GameManager.GetInstance().GetCurrency().AddCredits(7);
        GameManager.SaveProgress();
        var copies = new SceneObject("Second copy").Add<RemoteSaveSynchronizerBehaviour>();
        var panel = new SceneObject("General").Add<GeneralDebugPanelScript>();
        Click(panel, "Clear savegame");
        Assert.Equal(7, GameManager.GetInstance().GetCurrency().GetCurrencyValue(CurrencyType.Credits));
        Click(panel, "Really");
        Assert.Equal(0, GameManager.GetInstance().GetCurrency().GetCurrencyValue(CurrencyType.Credits));
        GameLoop.Run(1);
        Assert.Same(copies, GameManager.GetInstance().RemoteSaveSynchronizer); // it continues
    }

    [Fact]
    public void Upgrades_are_given_up_to_a_stage()
    {
        OpenOutpost();
        DebugStaticGeneralUtils.UnlockAllUpgradesForDebug(8);
        var game = GameManager.GetInstance();
        Assert.True(game.GetStagesManager().IsMainCampaignCompleted());
        Assert.All(game.GetUpgradesManager().GetUpgradesSortedByDependencies(), static upgrade => Assert.Equal(upgrade.unlockStage < 8 ? 1 : 0, upgrade.level));
    }

    private void OpenOutpost()
    {
        Scenes.Loaded.Add(DeveloperTools.AddTo);
        Play("outpost");
        GameLoop.RunSeconds(1);
        Panel.ToggleDebugPanel();
    }

    private static void Press(string caption) => Click(Panel, caption);

    private static void Click(Component panel, string caption)
    {
        Buttons(panel).First(button => Caption(button).StartsWith(caption, StringComparison.Ordinal)).Click();
        GameLoop.Run(1);
    }

    private static List<string> Captions() => Buttons(Panel).ConvertAll(Caption);

    private static string Caption(Button button) => button.GetInChildren<Label>()!.Text;

    private static List<Button> Buttons(Component panel)
    {
        var all = new List<Button>();
        panel.Object.GetAllInChildren(all);
        return all;
    }

    private static int Count<T>() where T : class
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        return all.Count;
    }

    internal sealed class TrialScene : BaseTestSceneScript
    {
        public TrialScene() => (defaultTimeScale, debugPanelStartVisible) = (2, true);

        protected override void AddTo(DebugPanelScript panel) => panel.AddButton("Own", static _ => { });
    }
}
