namespace Quellmarch.Scripting;

/// <summary>A step of a film that needs no timeline.</summary>
public sealed class TriggerCinematicAction : TriggerAction
{
    // Films have fades of their own, which disappear together with them.
    private const string FadesObject = "~CinematicFades";

    public ActionType actionType;

    /// <summary>Replaces the usual duration.</summary>
    public bool overrideDuration;

    /// <summary>Seconds.</summary>
    public float duration;

    public override string ActionName => actionType switch
    {
        ActionType.ShowHud => "Show Hud",
        ActionType.HideHud => "Hide Hud",
        ActionType.FadeOut => "Fade Out",
        ActionType.FadeIn => "Fade In",
        ActionType.ClearSelection => "Unselect current selection",
        ActionType.StopUnitsMovement => "Stop all units movement",
        ActionType.CinematicModeOn => "Turn On Cinematic Mode",
        ActionType.CinematicModeOff => "Turn Off Cinematic Mode",
        ActionType.ClosePowerTowerHud => "Close Power Tower Hud",
        ActionType.HideHeroHud => "Hide Hero Hud",
        ActionType.ShowHeroHud => "Show Hero Hud",
        ActionType.HidePowersHud => "Hide Powers Hud",
        ActionType.OpenPowerTowerHud => "Open Power Tower Hud",
        ActionType.DisableAllSpawners => "Disable All Spawners",
        ActionType.DisableAllTriggers => "Disable All Triggers",
        ActionType.CancelDrags => "Cancel Drags",
        _ => "Cinematic action not configured.",
    };

    public override bool Perform()
    {
        switch (actionType)
        {
            case ActionType.ShowHud: CinematicHelperMethods.ShowHud(); break;
            case ActionType.HideHud: CinematicHelperMethods.HideHud(GetDuration(Utils.HUD_HIDE_DURATION)); break;
            case ActionType.FadeOut: Fades.FadeOut(GetDuration(Utils.DEFAULT_CINEMATIC_FADE_TIME)); break;
            case ActionType.FadeIn: Fades.FadeIn(GetDuration(Utils.DEFAULT_CINEMATIC_FADE_TIME)); break;
            case ActionType.ClearSelection: CinematicHelperMethods.UnselectAllObjects(); break;
            case ActionType.StopUnitsMovement: CinematicHelperMethods.StopPlayerMovingSquads(); break;
            case ActionType.CinematicModeOn: CinematicHelperMethods.SetCinematicMode(true); break;
            case ActionType.CinematicModeOff: CinematicHelperMethods.SetCinematicMode(false); break;
            case ActionType.ClosePowerTowerHud: CinematicHelperMethods.ClosePowerTowerHud(); break;
            case ActionType.HideHeroHud: CinematicHelperMethods.HideHeroHud(); break;
            case ActionType.ShowHeroHud: CinematicHelperMethods.ShowHeroHud(); break;
            case ActionType.HidePowersHud: CinematicHelperMethods.HidePowersHud(); break;
            case ActionType.OpenPowerTowerHud: CinematicHelperMethods.OpenPowerTowerHud(); break;
            case ActionType.DisableAllSpawners: GenericLogic.DisableAllSpawners(deactivate: true); break;
            case ActionType.DisableAllTriggers: GenericLogic.DisableAllTriggers(); break;
            case ActionType.CancelDrags: CinematicHelperMethods.CancelDrags(); break;
        }
        return true;
    }

    private static CinematicAnimatorScript Fades => GameObjectExtensions.GetSceneSingleton<CinematicAnimatorScript>(FadesObject);

    private float GetDuration(float usual) => overrideDuration ? duration : usual;

    public enum ActionType
    {
        ShowHud,
        HideHud,
        FadeOut,
        FadeIn,
        ClearSelection,
        StopUnitsMovement,
        CinematicModeOn,
        CinematicModeOff,
        ClosePowerTowerHud,
        HideHeroHud,
        ShowHeroHud,
        HidePowersHud,
        OpenPowerTowerHud,
        DisableAllSpawners,
        DisableAllTriggers,
        CancelDrags,
    }
}
