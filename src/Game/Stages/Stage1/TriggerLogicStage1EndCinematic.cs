using Quellmarch.Controls;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The battle is over: for a moment nobody can be hurt or led any more.</summary>
public sealed class TriggerLogicStage1EndCinematic : TriggerLogicCinematic
{
    /// <summary>Seconds.</summary>
    public float delayForVictory = 2;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        Work.Start(this, StartEndingCinematic());
    }

    // The outcome takes over the screen, so the player's hands stay off.
    private IEnumerator<Wait> StartEndingCinematic()
    {
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        if (UniqueGameObjects.GetGameHud() is var hud && hud != null) hud.Hide(animate: true);
        CinematicHelperMethods.BlockInput();
        yield return Wait.Seconds(delayForVictory);
        OnCinematicCompleted();
    }
}
