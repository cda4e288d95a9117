using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The path between the stages of one planet.</summary>
public interface StagesProgressView : IEngineObject
{
    void SetCurrentState(StagesManager stages, Planet planet);

    /// <summary>Extends the path from a newly completed stage.</summary>
    void CompleteStage(string stageId, Action<StagesProgressView>? completed);

    void CompletePreviouslyWonStage(string stageId, Action<StagesProgressView>? completed);

    /// <summary>Resets the path to its end before that stage was completed.</summary>
    void DisableStageForAnimation(string stageId);
}

/// <summary>Used when there is no planet. It calls back immediately, because the map waits for it.</summary>
public sealed class StagesProgressViewMock : StagesProgressView
{
    public bool Exists => true;

    public void SetCurrentState(StagesManager stages, Planet planet) { }
    public void CompleteStage(string stageId, Action<StagesProgressView>? completed) => completed?.Invoke(this);
    public void CompletePreviouslyWonStage(string stageId, Action<StagesProgressView>? completed) => completed?.Invoke(this);
    public void DisableStageForAnimation(string stageId) { }
}
