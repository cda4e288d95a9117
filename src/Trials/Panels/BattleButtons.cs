using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The panel's buttons that affect the battle itself: its end, its fog, and what the player has.</summary>
internal static class BattleButtons
{
    private const string EndCinematic = "EndCinematic";
    private const float WholeMap = 10000;
    private const int MoreEnergy = 100;

    private static CinematicsController? Cinematics => UniqueGameObjects.GetCinematicsController();

    private static bool IsHudShown => UniqueGameObjects.GetGameHud() is { } hud && !hud.IsHidden;

    public static void AddTo(DebugPanelScript panel)
    {
        var hasDirector = TriggerLogic.Current != null;
        void ShowInStages(DebugPanelButton button) => button.SetActive(hasDirector);

        panel.AddBattleButton("Cinematic end", static _ => Cinematics!.PlayCinematic(EndCinematic),
            static button => button.SetActive(Cinematics is { Exists: true } films && films.GetCinematic(EndCinematic) != null));
        panel.AddBattleButton("Fog texture", static _ => FogUtils.ToggleFogTexture(), static button =>
        {
            button.SetActive(FogUtils.HasFogOfWar());
            button.Text.Text = DebugPanelScript.GetOnOffText("Fog texture", FogUtils.IsFogOfWarActive());
        });
        panel.AddBattleButton("HUD", SwitchHud, static button =>
        {
            button.SetActive(UniqueGameObjects.GetGameHud() != null);
            button.Text.Text = DebugPanelScript.GetOnOffText("HUD", IsHudShown);
        });
        panel.AddBattleButton("Victory", static _ => DebugUtils.ForceVictory(), ShowInStages);
        panel.AddBattleButton("Defeat", static _ => DebugUtils.ForceDefeat(), ShowInStages);
        panel.AddBattleButton("Let somebody play", static _ => SwitchPlayer(), static button =>
        {
            button.SetActive(StagePlayers.Stages.Contains(Scenes.ActiveName));
            button.Text.Text = SceneObject.FindFirst<StagePlayer>() == null ? "Let somebody play" : "Play on yourself";
        });
        panel.AddBattleButton("FPS", static _ => DebugUtils.ToggleShowFps(),
            static button => button.Text.Text = DebugPanelScript.GetOnOffText("FPS", DebugUtils.IsFpsOn()));
        panel.AddPanelLabel("Tweens: {0}", static label => label.Write(Work.Count));
        panel.AddBattleButton("Clear fog", ClearFog());
        panel.AddBattleButton("Toggle game", new GameSwitch().Toggle, ShowInStages);
        panel.AddBattleButton("RPG Sort", static _ => Layer.useThornvaleRPGSortingAlgorithm = !Layer.useThornvaleRPGSortingAlgorithm,
            static button => button.Text.Text = DebugPanelScript.GetOnOffText("RPG Sort", Layer.useThornvaleRPGSortingAlgorithm));
        panel.AddBattleButton("Print Pool", static _ => PoolManager.PrintPool());
        panel.AddBattleButton("Unlock Units", static _ => GenericLogic.EnableAllPlayerActions(UniqueGameObjects.GetMainPlayer() as ArmyPlayerController));
        panel.AddBattleButton("show notification", static _ => new SecondaryNotificationManager().ShowNotification("fellplague"));
        AddGifts(panel);
        panel.AddBattleButton("Unload unused assets", static _ => Utils.UnloadUnusedAssets());
    }

    /// <summary>With this, a test run can reach a late point, and the tester can then continue by hand.</summary>
    private static void SwitchPlayer()
    {
        if (SceneObject.FindFirst<StagePlayer>() is { } player) player.Object.Destroy();
        else StagePlayers.JoinWinner(Scenes.ActiveName);
    }

    private static void AddGifts(DebugPanelScript panel)
    {
        void Add(string title, Action<ArmyPlayerController> give) => panel.AddBattleButton(title, _ =>
        {
            if (SceneObject.FindFirst<ArmyPlayerController>() is { } player) give(player);
        });

        Add("Refill Energy", static player => player.Get<PlayerEnergyScript>()!.Fill());
        Add("More Energy", static player => player.Get<PlayerEnergyScript>()!.energy.total += MoreEnergy);
        Add("Command Points", static player => player.AddCommandPoints());
    }

    private static void SwitchHud(DebugPanelButton button)
    {
        var hud = UniqueGameObjects.GetGameHud()!;
        if (hud.IsHidden) hud.Show();
        else hud.Hide(animate: true);
    }

    private static Action<DebugPanelButton> ClearFog()
    {
        SceneObject? sight = null;
        return _ =>
        {
            if (sight != null)
            {
                sight.Destroy();
                return;
            }
            sight = new SceneObject("Sight of all");
            var vision = sight.Add<FixedUnitVisionScript>();
            (vision.visionRange, vision.playerName) = (WholeMap, Players.PLAYER_0);
        };
    }
}
