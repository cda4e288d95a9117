namespace Quellmarch.Game.Tests.Menus;

/// <summary>A savegame in which the campaign has progressed this far. The battles gave no rewards.</summary>
internal static class Victories
{
    /// <summary>After this many, the map has all its rooms.</summary>
    public const int ForAllRooms = 4;

    /// <param name="justNow">The map hasn't shown the last one yet.</param>
    public static void Win(int count, bool justNow = false)
    {
        var stages = GameManager.GetInstance().GetStagesManager();
        for (var number = 1; number <= count; number++)
        {
            var stage = stages.GetCampaignDefinition().GetStageDefinitionByNumber(number);
            stages.CompleteStage(stage);
            if (number < count || !justNow) stages.MarkStageCompletedAnimationAsShown(stage.stageId);
        }
    }
}
