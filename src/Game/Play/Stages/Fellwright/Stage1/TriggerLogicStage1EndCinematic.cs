using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The battle is over. For a moment, no one can be hurt or given orders.</summary>
public sealed class TriggerLogicStage1EndCinematic : TriggerLogicCinematic
{
    /// <summary>Seconds.</summary>
    public float delayForVictory = 2;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        Work.Start(this, StartEndingCinematic());
    }

    // The player's input stays blocked, because the outcome screen follows.
    private IEnumerator<Wait> StartEndingCinematic()
    {
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        CinematicHelperMethods.BlockInput();
        yield return Wait.Seconds(delayForVictory);
        OnCinematicCompleted();
    }
}
