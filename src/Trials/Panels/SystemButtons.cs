using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>The panel's buttons that affect the technical side of a battle: its speed, picture and sound, and its units.</summary>
internal static class SystemButtons
{
    private const string FogSystem = "FogOfWarTextureMeshSystem";
    private const float Slowest = 0.25f, Fastest = 10, TouchStep = 0.1f;
    private const int MoreUses = 10;

    public static void AddTo(DebugPanelScript panel)
    {
        if (SceneObject.Find(FogSystem) is { } fog)
            AddSwitch(panel, "Fog System", () => fog.ActiveSelf, () => fog.SetActive(!fog.ActiveSelf));
        var (render, update) = (new RenderSwitch(panel.MyCanvas), new UpdateSwitch(panel.Transform.Parent!.Object));
        AddSwitch(panel, "Render", () => render.IsOn, render.Toggle);
        AddSwitch(panel, "Update", () => update.IsOn, update.Toggle);
        panel.AddBattleButton("Standalone Input Module", static _ => SwitchHands(), static button =>
        {
            button.SetActive(SceneObject.FindFirst<PhoneTrial>() == null); // that scene has its own button
            button.Text.Text = DebugPanelScript.GetOnOffText("Standalone Input Module", PlatformInputConfiguration.IS_STANDALONE_VERSION);
        });
        AddSwitch(panel, "Particles", static () => ParticleSystem.SpawnParticlesEnabled,
            static () => ParticleSystem.SpawnParticlesEnabled = !ParticleSystem.SpawnParticlesEnabled);
        AddSwitch(panel, "Audio", static () => AudioHandlerSoundGroup.AudioPlaybackEnabled,
            static () => AudioHandlerSoundGroup.AudioPlaybackEnabled = !AudioHandlerSoundGroup.AudioPlaybackEnabled);
        panel.AddBattleButton("Kill Enemies", static _ => Kill(Players.PLAYER_1));
        panel.AddBattleButton("Kill Player", static _ => Kill(Players.PLAYER_0));
        panel.AddBattleButton("Speed++", static _ => DebugUtils.IncreaseTimeSpeed(Fastest));
        panel.AddBattleButton("Speed--", static _ => DebugUtils.DecreaseTimeSpeed(Slowest));
        panel.AddBattleButton("Invulnerable", static _ => CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0));
        panel.AddPanelLabel("running particles: {0}", static label => ParticleSystem.Instance is { Exists: true } all && label.Write(all.RunningParticles));
        if (panel.ReplayController is { Exists: true } replay)
            panel.AddBattleButton("Record replay", _ => Replay(replay),
                button => button.Text.Text = replay.Object.ActiveSelf ? "Replay" : "Record replay");
        panel.AddBattleButton("Max Units Warning", static _ => PlayerSpawnControlImpl.DebugControlPauseEditorOnMaxReached = true,
            static button => button.Text.Text = PlayerSpawnControlImpl.DebugControlPauseEditorOnMaxReached ? "Warning ON" : "Max Units Warning");
        panel.AddBattleButton("Touch bounds -10%", static _ => ChangeTouchBounds(-TouchStep));
        panel.AddBattleButton("Touch bounds +10%", static _ => ChangeTouchBounds(TouchStep));
        panel.AddBattleButton("Refill Powers", static _ => RefillPowers());
        panel.AddBattleButton("All upgrades", static _ => DebugStaticGeneralUtils.UnlockUpgradesToStage(DebugStaticGeneralUtils.AllStages));
        var sources = new List<EnergySourceScript>();
        SceneObject.FindAll(sources);
        foreach (var source in sources)
            panel.AddPanelLabel($"{source.Object.Name}: {{0}}", label => source != null && label.Write((int)MathF.Round(Math.Max(source.CurrentEnergy, 0))));
    }

    private static void AddSwitch(DebugPanelScript panel, string title, Func<bool> isOn, Action toggle) =>
        panel.AddBattleButton(title, _ => toggle(), button => button.Text.Text = DebugPanelScript.GetOnOffText(title, isOn()));

    private static void Kill(string player) => GenericLogic.KillPlayerUnits(player, GenericLogic.killUnitsDefaultDelay, GenericLogic.killUnitsDefaultDuration);

    /// <summary>The first press starts recording, and the next one shows the replay.</summary>
    private static void Replay(ReplayController replay)
    {
        if (!replay.Object.ActiveSelf) replay.Object.SetActive(true);
        else if (replay.IsRecording)
        {
            replay.OpenReplay();
            replay.StartReplay();
        }
    }

    /// <summary>Switches between mouse and touch controls. The battle restarts, because its controls are only chosen at the beginning.</summary>
    private static void SwitchHands()
    {
        PhoneTrial.Apply(phone: PlatformInputConfiguration.IS_STANDALONE_VERSION);
        Scenes.Load(Scenes.ActiveName);
    }

    private static void ChangeTouchBounds(float by)
    {
        DebugSettings.UNITS_TOUCH_BOUNDS_MULTIPLIER += by;
        DebugSettings.UNITS_TOUCH_BOUNDS_SHOW_RED_SQUARES = true;
    }

    private static void RefillPowers()
    {
        var powers = new List<PowerViewScript>();
        SceneObject.FindAll(powers);
        foreach (var power in powers) power.IncreaseCount(MoreUses);
    }
}
