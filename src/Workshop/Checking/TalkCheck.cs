using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Checks that each conversation with Clerk Zero has all the lines that the story calls by number, and that each of his doomed
/// minions has a place to fall.
/// </summary>
internal sealed class TalkCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<SpecialLastAscendiiController>((talk, review) =>
    {
        const string Document = nameof(talk.dialogsConfigurationTextAsset), Targets = nameof(talk.minionTargetPositions);
        if (talk.minions.Length != talk.minionTargetPositions.Length)
            review.Report($"{talk.minions.Length} minions have {talk.minionTargetPositions.Length} places to fall", Targets);
        var fallen = MostAsked(review, talk, nameof(talk.SacrificeMinion));
        if (fallen > talk.minions.Length)
            review.Report($"the story lets minion {fallen - 1} fall, and there are {talk.minions.Length}, from 0 on", nameof(talk.minions));
        if (talk.dialogsConfigurationTextAsset == null) return;
        SpecialStage14DialogSecuence[] talks;
        try { talks = SpecialStage14Configuration.Read(talk.dialogsConfigurationTextAsset).randomDialogs; }
        catch (InvalidDataException mistake)
        {
            review.Report(mistake.Message, Document);
            return;
        }
        var (hers, his) = (MostAsked(review, talk, nameof(talk.ShowAscendiiDialog)), MostAsked(review, talk, nameof(talk.ShowBossDialog)));
        for (var i = 0; i < talks.Length; i++)
        {
            var (she, he) = (talks[i].specialUnitDialogs, talks[i].bossDialogs);
            if (she.Length < hers) review.Report($"talk {i} has {she.Length} lines of hers, and the story asks for {hers}", Document);
            if (he.Length < his) review.Report($"talk {i} has {he.Length} lines of his, and the story asks for {his}", Document);
            foreach (var line in she.Concat(he))
                if (!content.Texts.Has(line.key)) review.Report($"there is no text \"{line.key}\"", Document);
        }
    });

    /// <summary>The highest number with which the scene calls this method.</summary>
    private static int MostAsked(ContentReview review, Component talk, string method)
    {
        var calls = new List<TriggerMethodAction>();
        var most = 0;
        foreach (var tree in review.Trees)
        {
            tree.GetAllInChildren(calls, includeInactive: true);
            foreach (var call in calls)
                if (call.methodData is { } asked && asked.Target == talk && asked.MethodName == method) most = Math.Max(most, (int)asked.NumberArgument + 1);
        }
        return most;
    }
}
