using System.Reflection;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Stages;
using Quellmarch.Workshop.Puppets;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds cut-out figures that lack a move that the code plays, moves that don't end as expected, and moves that lack an event.</summary>
internal sealed class MoveCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<Component>(static (component, review) =>
        {
            foreach (var (field, message) in FindMistakes(component, PuppetBook.All)) review.Report(message, field);
        });
        rules.Add<PuppetAnimationController>(static (controller, review) =>
        {
            if (PuppetOf(controller, PuppetBook.All) is not { } puppet) return;
            foreach (var move in puppet.Moves.Where(static move => move.Next.Length > 0))
                if (move.Loops || !puppet.Moves.Any(next => next.Name == move.Next))
                    review.Report($"the move \"{move.Name}\" of {puppet.Name} can't go on with \"{move.Next}\"");
        });
        rules.Add<FigureMoment>(static (moment, review) =>
        {
            if (PuppetOf(moment.figure, PuppetBook.All) is { } puppet && !puppet.Moves.Any(move => move.Events.Values.Contains(moment.eventName)))
                review.Report($"no move of {puppet.Name} tells \"{moment.eventName}\"", nameof(moment.eventName));
        });
        rules.Add<Stage18BonesSpecialController>(static (bones, review) => // it waits for a falling skull until the first event
        {
            if (PuppetOf(bones.headAnimator, PuppetBook.All)?.Moves.FirstOrDefault(move => move.Name == bones.animationHeadState3Name) is { } fall
                && fall.Events.Count > 0 && fall.Events.MinBy(static told => told.Key).Value != Stage18BonesSpecialController.HitEvent)
                review.Report($"the first event of \"{fall.Name}\" must be \"{Stage18BonesSpecialController.HitEvent}\"",
                    nameof(bones.animationHeadState3Name));
        });
    }

    public static IEnumerable<(string Field, string Message)> FindMistakes(Component component, IReadOnlyList<Puppet> puppets)
    {
        foreach (var field in component.GetType().GetFields())
            foreach (var expected in field.GetCustomAttributes<MoveOfAttribute>())
                if (PuppetOf(Follow(component, expected.Animator), puppets) is { } puppet)
                    foreach (var name in NamesIn(field, component))
                        foreach (var message in FindMistakes(puppet, name, expected)) yield return (field.Name, message);
    }

    private static object? Follow(object? value, string path)
    {
        foreach (var name in path.Split('.')) value = value?.GetType().GetField(name)!.GetValue(value);
        return value;
    }

    private static IEnumerable<string> FindMistakes(Puppet puppet, string name, MoveOfAttribute expected)
    {
        if (name.Length == 0) yield break; // plays nothing
        if (puppet.Moves.FirstOrDefault(move => move.Name == name) is not { } found)
        {
            yield return $"the figure {puppet.Name} has no move \"{name}\"";
            yield break;
        }
        if (found.Loops && !expected.Loops) yield return $"the move \"{name}\" of {puppet.Name} never ends, and the code waits for its end";
        if (!found.Loops && expected.Loops) yield return $"the move \"{name}\" of {puppet.Name} ends, and the code counts on its going on";
        foreach (var text in expected.Tells)
            if (!found.Events.Values.Contains(text)) yield return $"the move \"{name}\" of {puppet.Name} never tells \"{text}\", for which the code waits";
    }

    private static Puppet? PuppetOf(object? animator, IReadOnlyList<Puppet> puppets)
    {
        var figure = animator switch
        {
            ExoSkeletonAnimator own => own,
            PuppetAnimationController controller => controller.figure,
            _ => null
        };
        if (figure == null || figure.data == null || figure.data.asset is not { } asset) return null;
        return puppets.FirstOrDefault(puppet => puppet.Document == asset.document);
    }

    private static IEnumerable<string> NamesIn(FieldInfo field, Component component) => field.GetValue(component) switch
    {
        string name => [name],
        IEnumerable<string> names => names,
        _ => []
    };
}
