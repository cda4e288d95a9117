using Quellmarch.Controls;
using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>The call gets through: the dish sends its signal, guns fall from the sky, and the swarm collapses.</summary>
public sealed class TriggerLogicStage2EndCinematic : TriggerLogicCinematic
{
    /// <summary>Seconds.</summary>
    public float hideHudTime = 0.5f, moveCameraToSatcomTime = 2, timeToSignal = 0.5f, delayToVictoryAfterSignal = 1, delayBewteenTowers = 0.1f;

    public ArmyStructureSatcomScript satcom = null!;

    public ReinforcementGuns? dropgunsReferenceParent;

    private bool isSignalOut;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        CinematicHelperMethods.BlockInput();
        Work.Start(this, StartCinematicLogic());
    }

    private IEnumerator<Wait> StartCinematicLogic()
    {
        CinematicHelperMethods.HideHud(hideHudTime);
        UniqueGameObjects.GetScrollManager()?.TweenCameraPositionAndZoom(satcom.Transform.Position.ToVector2(), 1, moveCameraToSatcomTime);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        CinematicHelperMethods.UnselectAllObjects();
        yield return Wait.Seconds(timeToSignal);

        satcom.EventSignal.Add(() => isSignalOut = true);
        satcom.MakeSignal();
        yield return CinematicPatience.Until(() => isSignalOut);
        if (dropgunsReferenceParent != null) dropgunsReferenceParent.SpawnReinforceTowers(delayBewteenTowers);
        else Log.Error($"{nameof(dropgunsReferenceParent)} isn't set, so no guns fall", this);
        yield return Wait.Seconds(delayToVictoryAfterSignal);
        GenericLogic.KillAllLeftoverEnemies();
        CinematicHelperMethods.UnblockInput();
        OnCinematicCompleted();
    }
}
