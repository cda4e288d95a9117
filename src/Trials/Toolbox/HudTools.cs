using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The tools for the HUD, for upgrades and for messages.</summary>
internal sealed class HudTools : PanelShow
{
    protected override void SetUp()
    {
        SetUpLines();
        SetUpBattle();
        SetUpMessages();
    }

    private void SetUpLines()
    {
        Add<DependenciesScript>(cell =>
        {
            for (var i = 0; i < 2; i++)
            {
                var line = Widgets.Box(cell, $"{i}0_{i + 1}0", i * 90 - 45, 0, 80, 14).Object.Add<DependencyScript>();
                line.enabledImages = [Widgets.Sliced(line, Skin.Bar(Tone.Gold), 0, 0, 80, 14)];
                line.disabledImages = [Widgets.Sliced(line, Skin.Groove, 0, 0, 80, 14)];
            }
            var tree = cell.Object.Add<DependenciesScript>();
            Work.Call(tree, 0.1f, () => tree.UpdateAllDependencies([new UpgradeInfo { level = 1, dependants = ["00_10"] }, new UpgradeInfo { dependants = ["10_20"] }]));
        });
        Add<DependencyColumn>(cell =>
        {
            var (left, right) = (AddColumn(cell, -90), AddColumn(cell, 90));
            var between = Widgets.Box(cell, "Between", 0, 0, 10, 10).Object.Add<DependencyColumn>();
            between.scalableLineTemplate = Template.Build("Line", static o =>
            {
                o.Add<RectTransform>().SizeDelta = new Vector2(10, 6);
                o.Add<Image>().Sprite = Skin.Bar(Tone.Gold);
                o.Add<DependencyScalableLineScript>();
            });
            Work.Call(between, 0.2f, () =>
            {
                between.Configure(left, right);
                between.AddDependency(0, 1);
            });
        });
        Add<StandaloneScrollbarsScript>(cell =>
        {
            var list = Widgets.List(cell, 0, 0, 200, 42, 90);
            Widgets.Label(list.Content, "a list with a scrollbar", 14, 0, 27, 180, 20);
            Widgets.Label(list.Content, "for mice, not for fingers", 14, 0, -27, 180, 20);
            cell.Object.Add<StandaloneScrollbarsScript>().scrolls = [list.Transform.Parent!.Object.GetInChildren<ScrollBar>()!];
        });
        Add<UIInverseMaskScript>(cell =>
        {
            var image = Widgets.Image(cell, Skin.Disc(Tone.Gold), -60, 0, 36, 36);
            image.Material = new Material("Hole");
            image.Object.Add<UIInverseMaskScript>();
            var note = Widgets.Label(cell, "", 14, 40, 0, 160, 20);
            Work.Call(image, 0.1f, () => note.Text = $"a hole of {image.Material.GetFloat("_Width")} x {image.Material.GetFloat("_Height")}");
        });
    }

    private void SetUpBattle()
    {
        Add<MissionViewNewImplScript>(cell =>
        {
            var view = cell.Object.Add<MissionViewNewImplScript>();
            view.missionText = Widgets.Label(cell, "", 15, 0, 0, 260, 24).Object.Add<LocalizedUITextScript>();
            var mission = new Mission();
            mission.AddObjective(new Objective("Find the refinery"));
            mission.AddObjective(new Objective("Hold the refinery"));
            mission.SetCurrentObjective(0);
            view.Configure(mission);
            Work.Call(this, 4, () =>
            {
                mission.MarkObjectiveDone(0);
                view.Configure(mission);
            });
        });
        Add<MissionOutcomeViewScript>(cell =>
        {
            var view = cell.Object.Add<MissionOutcomeViewScript>();
            var window = Widgets.Panel(Widgets.Canvas("Outcome", order: 10), "", 0, 0, 420, 330);
            (view.container, view.titleText) = (window.Object, Widgets.Label(window, "", 24, 0, 130, 380, 34));
            (view.heroXpText, view.heroXpGainedText, view.heroLevelText, view.techPointsText, view.creditsText, view.mysteryBoxesRewardText) =
                (AddLine(80), AddLine(50), AddLine(20), AddLine(-10), AddLine(-40), AddLine(-70));
            (view.buttonContinue, view.buttonSurrender, view.buttonTryAgain) = (AddChoice("Continue", 0), AddChoice("Surrender", -90), AddChoice("Try again", 90));
            var won = false;
            Widgets.Button(cell, "End a battle", Tone.Gold, 0, 0, ButtonWidth, ButtonHeight).Clicked.Add(() =>
            {
                won = !won;
                view.Show(new MissionStatusImplementation { successful = won, credits = 40, techPoints = 12, heroXPGained = 80 }, new Closer(view));
            });

            Label AddLine(float y) => Widgets.Label(window, "", 17, 0, y, 380, 26);
            Button AddChoice(string text, float x) => Widgets.Button(window, text, Tone.Blue, x, -120, 160, 44);
        });
        Add<RaadBossPowerHandsChargeViewImplScript>(cell =>
        {
            var bar = Widgets.Box(cell, "Charge", 0, 0, 200, 20);
            Widgets.Sliced(bar, Skin.Groove, 0, 0, 200, 20);
            var view = bar.Object.Add<RaadBossPowerHandsChargeViewImplScript>();
            (view.canvasGroup, view.fill) = (bar.Object.Add<CanvasGroup>(), Widgets.Image(bar, Skin.Bar(Tone.Violet), 0, 0, 194, 14));
            view.fill.Kind = ImageKind.Filled;
            view.glowCanvasGroup = Widgets.Image(bar, Skin.Bar(Tone.Gold), 0, 0, 194, 14).Object.Add<CanvasGroup>();
            Work.Start(this, Charge(view));
        });
    }

    private void SetUpMessages()
    {
        Add<MemoryWarningManager>(cell =>
        {
            var note = Widgets.Button(cell, "", Tone.Red, 60, 0, 150, ButtonHeight);
            var toast = cell.Object.Add<Toast>();
            (toast.button, toast.text, toast.canvasGroup) = (note, note.Object.GetInChildren<Label>()!, note.Object.Add<CanvasGroup>());
            var warnings = new SceneObject("Memory", Object).Add<MemoryWarningManager>();
            var count = 0;
            warnings.EventMemoryWarning.Add(() => toast.ShowMessage($"warnings: {++count}"));
            Widgets.Button(cell, "Little memory", Tone.Gold, -80, 0, ButtonWidth, ButtonHeight).Clicked.Add(warnings.ReceivedMemoryWarning);
        });
        Add<LoadingSceneEmptyTransitionView>(cell =>
        {
            var change = cell.Object.Add<LoadingSceneEmptyTransitionView>();
            var note = Widgets.Label(cell, "", 14, 80, 0, 120, 30);
            var changes = 0;
            AddButton(cell, "Next scene").Clicked.Add(() => change.OutTransition(shown => shown.InTransition(_ => note.Text = $"{++changes} at once")));
        });
    }

    private static UpgradesColumn AddColumn(RectTransform cell, float x)
    {
        var column = Widgets.Box(cell, "Column", x, 0, 20, 40);
        column.Object.Add<LayoutGroup>();
        var rows = column.Object.Add<UpgradesColumn>();
        rows.gridElementTemplate = Template.Build("Row", static o =>
        {
            o.Add<RectTransform>().SizeDelta = new Vector2(16, 16);
            o.Add<Image>().Sprite = Skin.Disc(Tone.Blue);
        });
        Work.Call(column, 0.1f, () =>
        {
            rows.Init(2);
            rows.Arrange();
        });
        return rows;
    }

    private static IEnumerator<Wait> Charge(RaadBossPowerHandsChargeViewImplScript view)
    {
        while (true)
        {
            yield return Wait.Seconds(0.5f); // the first time, it doesn't exist yet
            view.StartLoading();
            for (var share = 0f; share < 1; share += Time.Delta / 3)
            {
                view.Fill(share);
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(1.5f);
        }
    }

    /// <summary>Whatever the player chooses closes the window.</summary>
    private sealed class Closer(MissionOutcome window) : MissionOutcomeHandler
    {
        public void Continue() => window.Close();
        public void TryAgain() => window.Close();
        public void Surrender() => window.Close();
    }
}
