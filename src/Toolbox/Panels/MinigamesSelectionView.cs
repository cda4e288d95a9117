using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Starts missions by their scene names, regardless of the player's progress.</summary>
public sealed class MinigamesSelectionView : WindowViewAnimated
{
    public Button buttonClose = null!;
    public List<string> minigameNames = [];
    public RectTransform buttonsParent = null!;

    /// <summary>Has a <see cref="Button"/>, and a <see cref="Label"/> for the name.</summary>
    public Template buttonTemplate = null!;

    public void Show() => OpenWindow();

    public void StartMinigame(string name) => LoadingSceneScript.LoadScene(name);

    protected override void OnStart()
    {
        buttonClose.Clicked.Add(HandleBackButton);
        foreach (var name in minigameNames)
        {
            var button = buttonTemplate.Instantiate(buttonsParent.Object);
            button.GetInChildren<Label>()!.Text = name;
            button.Get<Button>()!.Clicked.Add(() => StartMinigame(name));
        }
    }
}
