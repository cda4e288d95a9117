using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds numbers in a story's settings that no table has, and squads and towers that aren't available to the player.</summary>
internal sealed class StageSettingsCheck(SettingsCheck settings) : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<TriggerLogicCampaign>(new StageSettingsCheck(content.Settings).Check);

    private void Check(TriggerLogicCampaign director, ContentReview review)
    {
        for (var i = 0; i < director.numbers.Count; i++)
            if (FindMistake(director.numbers[i]) is { } mistake) review.Report(mistake, $"numbers[{i}]");

        if (new StageParts(review.Trees).All<CheckpointsPlayerEnabledActionsScript>().FirstOrDefault()?.playerConfigData is not { } own) return;
        for (var i = 0; i < director.enabledActions.Count; i++)
            foreach (var name in GenericLogic.GetPlayerActions(director.enabledActions[i]))
                if (!own.TemplateActions.Exists(template => template.Name == name)) review.Report($"the player has no \"{name}\"", $"enabledActions[{i}]");
        for (var i = 0; i < director.firstTowers.Count; i++)
            foreach (var name in director.firstTowers[i].towers)
                if (own.GetTemplate(name)?.Get<TowerScript>() == null) review.Report($"the player has no tower \"{name}\"", $"firstTowers[{i}].towers");
        for (var i = 0; i < director.firstSquads.Count; i++)
        {
            var squad = director.firstSquads[i];
            if (squad.squad != FirstSquad.Hero && !own.squadsTemplates.Exists(template => template?.Name == squad.squad))
                review.Report($"the player has no squad \"{squad.squad}\"", $"firstSquads[{i}]");
            if (squad.to != null && (squad.lands != null || squad.squad == FirstSquad.Hero)) review.Report("who lands stays there", $"firstSquads[{i}].to");
        }
    }

    private string? FindMistake(StageNumber number)
    {
        if (!settings.Knows(number.path)) return $"the settings have no number \"{number.path}\"";
        if (number.value < 0) return $"{number.value} is below 0";
        if (number.isFactor && !settings.HasNumber(number.path)) return $"the tables have no single number \"{number.path}\" to multiply";
        return SettingsValueCheck.FindMistake(number.path[(number.path.LastIndexOf('.') + 1)..], number);
    }
}
