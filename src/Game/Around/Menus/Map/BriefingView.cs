namespace Quellmarch.Menus;

public interface BriefingView : IEngineObject
{
    void Open(string sceneName, string stageId);
    void Close();
    void StartDisabled();
    bool IsOpen();
    DifficultySelectionView? DifficultySelectionView { get; set; }
}
