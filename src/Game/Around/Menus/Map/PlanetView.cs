using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The stages of one planet as seen by the rest of the map.</summary>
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

/// <summary>Used when there is no planet.</summary>
public sealed class PlanetViewMock : PlanetView
{
    public bool Exists => true;

    public void Configure(StagesManager stages) { }
    public void UpdateStages() { }
    public void SelectStage(StageDefinition stage) { }
    public void UnselectStage(bool withTween) { }
    public void BlockTouch() { }
    public void UnblockTouch() { }
    public StageSelectionButtonScript? GetStageButton(string stageId) => throw new NotImplementedException("Without a planet there are no stages.");
}
