using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The stages of one planet, as the rest of the map knows them.</summary>
public interface PlanetView : IEngineObject
{
    void Configure(StagesManager stages);
    void UpdateStages();
    void SelectStage(StageDefinition stage);
    void UnselectStage(bool withTween);
    void BlockTouch();
    void UnblockTouch();
    StageSelectionButtonScript? GetStageButton(string stageId);
}
