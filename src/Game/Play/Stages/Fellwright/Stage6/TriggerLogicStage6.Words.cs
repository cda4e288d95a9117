using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// What she says. The text is at her portrait, because the player may be looking elsewhere. She is slower than soldiers, and players who forget
// that lose her.
public sealed partial class TriggerLogicStage6
{
    [NameOf("text")] private const string TakeMeAlong = "STAGE_6_AMBASSADRESS_FREED", TooFast = "STAGE_6_AMBASSADRESS_LEFT", Attacked = "STAGE_6_AMBASSADRESS_ALONE";

    private const float AdviceTime = 10, CallTime = 4, Company = 260; // seconds, and the distance within which she isn't alone

    private static readonly Vector2 overPortrait = new(90, 339); // her portrait is above the hero's

    private readonly Accumulator silence = new() { total = 15 }; // the time between two calls
    private ContextPopupTextScript? words;

    private bool IsAlone => !UniqueGameObjects.GetWorld()!.GetSquads().Exists(other =>
        other != squad && Vector2.Distance(other.Transform.Position.ToVector2(), ambassadress.Transform.Position.ToVector2()) < Company);

    /// <summary>She calls when she is alone while moving or under attack. She doesn't mind being alone where she waits in peace.</summary>
    private void CallIfAlone()
    {
        if (!ambassadresLiberated || InCinematicMode || !silence.IsFull() || !IsAlone) return;
        Say(squad.IsMoving() ? TooFast : Attacked, CallTime);
    }

    private void Say(string text, float seconds)
    {
        silence.Reset();
        if (ambassadressPortrait == null) return;
        if (words != null && words.IsShownAt(ambassadressPortrait.Object)) words.Hide();
        words = ContextPopupManager.Instance.ShowContextPopup(
            Localization.GetLocalizedString(text), inWorld: false, ambassadressPortrait.Object, overPortrait, ignoreTimeScale: false, fadeIn: true);
        if (words != null) words.HideAfter(seconds);
    }
}
