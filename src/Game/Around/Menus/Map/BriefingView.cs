namespace Quellmarch.Menus;

public interface BriefingView : IEngineObject
{
    void Open(string sceneName, string stageId);
    void Close();
    void StartDisabled();
    bool IsOpen();

    /// <summary>False as soon as it closes.</summary>
    bool IsInputEnabled();
    DifficultySelectionView? DifficultySelectionView { get; set; }
}
