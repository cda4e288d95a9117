using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Three squads, none of which can be lost before the glass breaks.</summary>
public sealed class TriggerLogicMinigame12 : TriggerLogicMinigame
{
    // Seconds.
    private const float HudFade = 0.5f, PowerFails = 0.3f, AllDown = 1.5f;

    private const float ScrollSpeed = 700;

    /// <summary>Without him, the mission is won when the glass breaks.</summary>
    public AscendiiSpecialControllerScript? thinker;

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat2Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat2Peripherals");

    /// <summary>Nothing can be lost anymore. The mission is won when he is home.</summary>
    public void FreeThinker()
    {
        if (!SecureVictory()) return;
        CinematicHelperMethods.HideHud(HudFade);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, PowerFails, AllDown);
        if (thinker == null)
        {
            Log.Error("Nobody is in the jar", this);
            GenericLogic.Victory();
            return;
        }
        CinematicHelperMethods.BlockInput();
        thinker.EventHome.Add(() =>
        {
            CinematicHelperMethods.UnblockInput();
            GenericLogic.Victory();
        });
        GenericLogic.MoveCameraToPosition(thinker.Transform.Position.ToVector2(), thinker.StartEnd, ScrollSpeed);
    }

    protected override void AddDefeatConditions() => LoseWithFirstSquad();

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_FAST_12, new AchievementLogicCompleteBeforeTime());
    }
}
