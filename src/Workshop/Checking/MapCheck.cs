using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds campaign map markers without a stage, without its texts or outside the stage order, roads that lead elsewhere, and
/// stages without windows.
/// </summary>
internal sealed class MapCheck(string content, ProgressCheck progress, Func<string, bool> hasText) : IComponentCheck
{
    private const float Nearby = 30; // from the end of a road to its marker

    private readonly SceneDrafts scenes = new(content);

    public static void AddTo(ContentRules rules, CheckedContent content) =>
        new MapCheck(content.Folder, content.Progress, content.Texts.Has).AddTo(rules);

    public void AddTo(ContentRules rules)
    {
        rules.Add<StageSelectionButtonScript>(CheckMarker);
        rules.Add<LevelSelectionProgressViewScript>(CheckCampaign);
    }

    private void CheckMarker(StageSelectionButtonScript marker, ContentReview review)
    {
        if (marker.stageId == "") review.Report("it names no stage");
        if (progress.FindStage(marker.stageId) is not { } stage || stage["hidden"]?.Flag == true) return; // already reported, or nobody sees it
        var texts = LevelsData.GetLevelData(stage.TextOf("localizationKey") ?? "");
        string[] needed = [texts.Title, texts.Briefing, texts.Objective, texts.DefeatCondition, .. stage["lockedby"] == null ? (string[])[] : [texts.WhatOpensIt]];
        foreach (var key in needed)
            if (!hasText(key)) review.Report($"there is no text \"{key}\"", "stageId");

        if (scenes.Names.Contains(marker.StageName) && !scenes.Read(marker.StageName).Any(HasWindows))
            review.Report($"the scene \"{marker.StageName}\" has no {nameof(GameSceneConfiguration)}, so nobody would see how it ends", "sceneName");
    }

    /// <summary>Each stage of the planet's campaign follows the previous one, and a road leads to it.</summary>
    private void CheckCampaign(LevelSelectionProgressViewScript view, ContentReview review)
    {
        var markers = new List<StageSelectionButtonScript>();
        var roads = new List<BezierPath>();
        view.Object.GetAllInChildren(markers, includeInactive: true);
        view.Object.GetAllInChildren(roads, includeInactive: true);
        markers.RemoveAll(marker => progress.FindStage(marker.stageId) is not { } stage || stage["specialMission"]?.Flag == true);
        for (var i = 1; i < markers.Count; i++)
        {
            var (from, to) = (markers[i - 1], markers[i]);
            if (progress.NextStage(from.stageId) is var next && next != to.stageId)
                review.Report($"after the marker of {from.stageId} comes that of {to.stageId}, but in the campaign {next ?? "nothing"}");
            else if (roads.Count < i || !Leads(roads[i - 1], from.Get<RectTransform>()!.AnchoredPosition, to.Get<RectTransform>()!.AnchoredPosition))
                review.Report($"road {i} doesn't lead from {from.stageId} to {to.stageId}");
        }
    }

    private static bool HasWindows(SceneObject tree) => tree.GetInChildren<GameSceneConfiguration>(includeInactive: true) != null;

    private static bool Leads(BezierPath road, Vector2 from, Vector2 to) => road.points.Count > 1
        && Vector2.Distance(road.points[0].position, from) < Nearby && Vector2.Distance(road.points[^1].position, to) < Nearby;
}
