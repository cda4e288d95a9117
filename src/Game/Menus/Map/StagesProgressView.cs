using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The way from stage to stage on one planet.</summary>
public interface StagesProgressView : IEngineObject
{
    void SetCurrentState(StagesManager stages, Planet planet);

    /// <summary>Leads the way on from a stage that has just been won.</summary>
    void CompleteStage(string stageId, Action<StagesProgressView>? completed);

    void CompletePreviouslyWonStage(string stageId, Action<StagesProgressView>? completed);

    /// <summary>Takes the way back to where it ended before that stage was won.</summary>
    void DisableStageForAnimation(string stageId);
}

/// <summary>Stands in where there is no planet. It has nothing to show, so it is done at once: the map waits for it.</summary>
public sealed class StagesProgressViewMock : StagesProgressView
{
    public bool Exists => true;

    public void SetCurrentState(StagesManager stages, Planet planet) { }
    public void CompleteStage(string stageId, Action<StagesProgressView>? completed) => completed?.Invoke(this);
    public void CompletePreviouslyWonStage(string stageId, Action<StagesProgressView>? completed) => completed?.Invoke(this);
    public void DisableStageForAnimation(string stageId) { }
}
