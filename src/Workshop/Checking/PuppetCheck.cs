using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Workshop.Puppets;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds views that count on their puppet in vain: they play a move that it lacks, wait for the end of one that begins again and again,
/// or for an event that never comes.
/// </summary>
internal static class PuppetCheck
{
    private const string Folder = "skeletons/";

    public static void AddTo(ContentRules rules)
    {
        rules.Add<PuppetAnimationController>(static (controller, review) =>
        {
            if (PuppetOf(controller) is not { } puppet) return;
            foreach (var move in puppet.Moves.Where(move => move.Next.Length > 0))
                if (move.Loops || Find(puppet, move.Next) == null) review.Report($"\"{move.Name}\" of {puppet.Name} can't go on with \"{move.Next}\"");
        });
        rules.Add<FellwrightBossModelViewImpl>(static (view, review) =>
        {
            if (PuppetOf(view.animator) is not { } puppet) return;
            Plays(view.leftHandChargeAnimationStateName, nameof(view.leftHandChargeAnimationStateName));
            Plays(view.rightHandChargeAnimationStateName, nameof(view.rightHandChargeAnimationStateName));
            Plays(view.blastChargeAnimationStateName, nameof(view.blastChargeAnimationStateName));
            Plays(view.deathAnimationStateName, nameof(view.deathAnimationStateName));
            Plays(FellwrightBossModelViewImpl.HiddenStateName, "");
            Awaits(view.hidingAnimationStateName, nameof(view.hidingAnimationStateName));
            Awaits(view.hidingAndDeactivateAnimationStateName, nameof(view.hidingAndDeactivateAnimationStateName));
            Awaits(view.showingAnimationStateName, nameof(view.showingAnimationStateName));
            Awaits(view.firingBombAnimationStateName, nameof(view.firingBombAnimationStateName), "bomb_spawn");
            Awaits(view.firingBombHiddenAnimationStateName, nameof(view.firingBombHiddenAnimationStateName), "hidden_bomb_spawn");
            Awaits(view.leftHandStompAnimationStateName, nameof(view.leftHandStompAnimationStateName), "left_hand_attack");
            Awaits(view.rightHandStompAnimationStateName, nameof(view.rightHandStompAnimationStateName), "right_hand_attack");
            Awaits(view.blastAttackAnimationStateName, nameof(view.blastAttackAnimationStateName), "blast_attack");

            void Plays(string move, string field) => Review(puppet, move, field, isAwaited: false, "", review);
            void Awaits(string move, string field, string happens = "") => Review(puppet, move, field, isAwaited: true, happens, review);
        });
    }

    /// <summary>Null for a figure that is no puppet of the workshop.</summary>
    public static Puppet? PuppetOf(AnimationController? controller)
    {
        if (controller is not PuppetAnimationController { figure: { data: { asset: { } asset } } }) return null;
        return PuppetBook.All.FirstOrDefault(puppet => Folder + puppet.Name == asset.document);
    }

    /// <param name="happens">The event for which the view waits; none if empty.</param>
    public static void Review(Puppet puppet, string name, string field, bool isAwaited, string happens, ContentReview review)
    {
        var move = Find(puppet, name);
        if (move == null) review.Report($"{puppet.Name} has no move \"{name}\"", field);
        else if (isAwaited && move.Loops) review.Report($"the move \"{name}\" never ends, but its end is awaited", field);
        else if (happens.Length > 0 && !move.Events.Values.Contains(happens)) review.Report($"the move \"{name}\" lacks the event \"{happens}\"", field);
    }

    private static PuppetMove? Find(Puppet puppet, string name) => puppet.Moves.FirstOrDefault(move => move.Name == name);
}
