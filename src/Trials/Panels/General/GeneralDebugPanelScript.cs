using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Everything beyond a single battle: the player's progress, and how the game works. It opens in any scene.</summary>
public sealed class GeneralDebugPanelScript : Component
{
    private const int FirstPlanet = 8, MoreTechpoints = 100, MoreCredits = 10000; // the first number is a stage
    private const float TimeToConfirm = 4;
    private const string Clear = "Clear savegame";

    /// <summary>The scenes with their own buttons.</summary>
    internal static readonly (string Text, string Scene)[] Places =
    [
        ("All trials", TrialsMenu.Name), ("Painted ground", "trials/screens/painted_ground"),
        ("Many sprites", "trials/measuring/many_sprites"), ("Many weapons", "trials/measuring/many_weapons"),
        ("Banners", "trials/stages/banners"), ("News cards", "trials/stages/news_cards"), ("Lessons", "trials/stages/lessons"),
    ];

    private GeneralPanelSheet sheet = null!;
    private Button winStage = null!, clear = null!;
    private bool mayClear;

    private static GameManager Game => GameManager.GetInstance();

    protected override void OnCreate()
    {
        var canvas = Object.Add<Canvas>();
        canvas.Order = 450;
        Object.Add<CanvasRaycaster>();
        sheet = new GeneralPanelSheet(canvas);
        Object.Add<DebugVersionNumberScript>().versionText = sheet.Version;
        AddProgressButtons();
        AddMachineButtons();
        AddSwitches();
        AddSliders();
        Object.Add<SettingsOptionPanelScript>().AddTo(sheet);
        Object.Add<EscapeTaker>().Taken.Add(() => Object.SetActive(false));
    }

    protected override void OnFrame() => winStage.Interactable = CanWinCurrentStage();

    protected override void OnDisable() => DontClear();

    private static void ReloadScene() => LoadingSceneScript.LoadScene(Scenes.ActiveName);

    /// <summary>False after the last stage of a planet, where the map has nothing left to show.</summary>
    private static bool CanWinCurrentStage()
    {
        var stage = Game.GetStagesManager().GetCurrentStageDefinition();
        return stage.planet == Game.GetCurrentSavegame().GetSelectedPlanet() && !Game.GetStagesManager().GetStagesProgress().IsCompleted(stage.stageId);
    }

    /// <summary>An open map is loaded again, because only then the new stages and heroes are there. A battle continues.</summary>
    private static void UnlockWithUpgrades(int stage)
    {
        DebugStaticGeneralUtils.UnlockAllUpgradesForDebug(stage);
        if (Scenes.ActiveName == LoadingSceneScript.MAP_SCENE_NAME) ReloadScene();
    }

    private static void WinCurrentStage()
    {
        var stages = Game.GetStagesManager();
        var stage = stages.GetCurrentStageDefinition();
        stages.CompleteStage(stage);
        if (stages.GetStageProgress(stage.stageId, createIfNotExists: false) is not { } progress) return;
        progress.completedAnimationShown = false;
        stages.UpdateStageProgress(progress);
    }

    private static void ResetAchievements()
    {
        Game.GetAchievements().ResetProgress();
        if (Game.GetSocialManager().CanResetAchievements()) Game.GetSocialManager().ResetAchievements();
    }

    private static void ClearSavegame()
    {
        Game.GetSavegames().DeleteSavegame();
        var messages = SceneObject.Find(AchievementsDefinitionsDataAsset.Load().achievementsViewName);
        if (messages != null) messages.DestroyNow(); // the next manager creates its own
        Game.Object.DestroyNow();
        ReloadScene();
        new UserSettingsPrefs().Clear();
        AnalyticsLog.Follow(Game);
    }

    /// <summary>Also works before the map has the button.</summary>
    private static void ShowPlanetSelection()
    {
        SceneObject.FindFirst<HudViewScript>()?.planetSelectionButton.Clicked.Raise();
    }

    private void AddProgressButtons()
    {
        Button Add(string text, Action change, bool reloads = false) => sheet.AddButton(text, Tone.Blue, () =>
        {
            change();
            GameManager.SaveProgress();
            if (reloads) ReloadScene();
        });

        Add("Unlock all stages", DebugStaticGeneralUtils.UnlockAllStages, reloads: true);
        Add("Unlock planet", DebugStaticGeneralUtils.UnlockPlanetStages, reloads: true);
        Add("Reset planet", DebugStaticGeneralUtils.ResetCurrentPlanetStages, reloads: true);
        winStage = Add("Win current stage", WinCurrentStage, reloads: true);
        Add("Stages + first upgrades", static () => UnlockWithUpgrades(FirstPlanet));
        Add("Stages + all upgrades", static () => UnlockWithUpgrades(DebugStaticGeneralUtils.AllStages));
        Add("All heroes", DebugStaticGeneralUtils.UnlockAllHeroes);
        Add("Reset achievements", ResetAchievements, reloads: true);
        Add($"Techpoints +{MoreTechpoints}", static () => Game.GetCurrency().AddTechpoints(MoreTechpoints, gained: true));
        Add($"Credits +{MoreCredits}", static () => Game.GetCurrency().AddCredits(MoreCredits));
        Add("Forget ratings", RateDialog.ClearStatistics);
        clear = sheet.AddButton(Clear, Tone.Grey, AskToClear);
    }

    private void AddMachineButtons()
    {
        foreach (var (text, scene) in Places) sheet.AddButton(text, Tone.Gold, () => LoadingSceneScript.LoadScene(scene));
        sheet.AddButton("Choose a planet", Tone.Gold, ShowPlanetSelection);
        sheet.AddButton("Texture memory", Tone.Grey, TextureMemoryDebugger.Toggle);
        sheet.AddButton("Unload unused assets", Tone.Grey, Utils.UnloadUnusedAssets);
        sheet.AddButton("Clear sprite cache", Tone.Grey, static () =>
        {
            SpriteCache.Instance.UnloadEverything();
            ReloadScene(); // this loads them again
        });
        sheet.AddButton("Report an error", Tone.Grey, static () => Log.Exception(new InvalidOperationException("Generated error")));
    }

    private void AddSwitches()
    {
        sheet.AddToggle("Counters in battles", static () => DebugStaticGeneralConfiguration.ShowFastDebugPanelIngame,
            static on => DebugStaticGeneralConfiguration.ShowFastDebugPanelIngame = on);
        sheet.AddToggle("Record battles from their start", static () => DebugStaticGeneralConfiguration.ReplaySystemStartsRecording,
            static on => DebugStaticGeneralConfiguration.ReplaySystemStartsRecording = on);
        sheet.AddToggle("Cards only for what is new", static () => SecondaryNotificationManager.CHECK_SAVEGAME,
            static on => SecondaryNotificationManager.CHECK_SAVEGAME = on);
        sheet.AddToggle("Groups form up around the first squad", static () => DebugStaticGeneralConfiguration.DistributeMultipleSelectionFormation,
            static on => DebugStaticGeneralConfiguration.DistributeMultipleSelectionFormation = on);
        sheet.AddToggle("Fingers let a sent group go", static () => DebugStaticGeneralConfiguration.LoseMultipleSelectionOnMove,
            static on => DebugStaticGeneralConfiguration.LoseMultipleSelectionOnMove = on);
        sheet.AddToggle("View beyond the ground", static () => DebugStaticGeneralConfiguration.UseScrollExtraBounds,
            static on => DebugStaticGeneralConfiguration.UseScrollExtraBounds = on);
        sheet.AddToggle("The hero's portrait never lets him go", static () => DebugStaticGeneralConfiguration.HeroPortraitAlwaysSelect,
            static on => DebugStaticGeneralConfiguration.HeroPortraitAlwaysSelect = on);
        sheet.AddToggle("Health bars flash", static () => DebugStaticGeneralConfiguration.ShowHealthbarDamageFeedbackTweens,
            static on => DebugStaticGeneralConfiguration.ShowHealthbarDamageFeedbackTweens = on);
        sheet.AddToggle("Animate what is out of sight", static () => UpdateVisibleAnimatorsOptimizationScript.ForceUpdateSpritesNotVisible,
            static on => UpdateVisibleAnimatorsOptimizationScript.ForceUpdateSpritesNotVisible = on);
        sheet.AddToggle("Pools", static () => PoolManager.poolingEnabled, static on => PoolManager.poolingEnabled = on);
        sheet.AddToggle("Fill pools before a battle", static () => PrepoolScript.prePoolActive, static on => PrepoolScript.prePoolActive = on);
    }

    private void AddSliders()
    {
        sheet.AddSlider("Copies in a new pool", 20, static () => PoolManager.defaultPoolCount, static value => PoolManager.defaultPoolCount = (int)value);
        sheet.AddSlider("Room for returning objects", 256, static () => PoolManager.OBJECTS_TO_POOL_PER_FRAME_COUNT,
            static value => PoolManager.OBJECTS_TO_POOL_PER_FRAME_COUNT = (int)value);
        sheet.AddSlider("Search for targets each (s)", 2, static () => Utils.RATE_FIND_TARGETS_TIME, static value => Utils.RATE_FIND_TARGETS_TIME = value);
        sheet.AddSlider("Most units of a player", 200, static () => PlayerSpawnControlImpl.MaxPerformanceCostPerPlayer,
            static value => PlayerSpawnControlImpl.MaxPerformanceCostPerPlayer = MathF.Round(value));
    }

    /// <summary>Only the second press clears the data.</summary>
    private void AskToClear()
    {
        if (mayClear)
        {
            ClearSavegame();
            return;
        }
        mayClear = true;
        Widgets.Dress(clear, Tone.Red);
        clear.GetInChildren<Label>()!.Text = "Really wipe all?";
        Work.Call(this, TimeToConfirm, DontClear, unscaled: true);
    }

    private void DontClear()
    {
        if (!mayClear) return;
        mayClear = false;
        Widgets.Dress(clear, Tone.Grey);
        clear.GetInChildren<Label>()!.Text = Clear;
    }
}
